/*
 * Looks up a remittance by its reference number and shows what was found. CebuanaLookup wraps the
 * general lookup and turns a reply with optional parts into a FoundRemittance, which the summaries
 * then read without checking for missing parts. RemittanceSummary builds on SenderSummary and adds
 * the beneficiary.
 */
import { Txt } from '@/components/basics/Txt';
import { DetailRows } from '@/components/lists/DetailRows';
import type { RequestDefinition } from '@/core/requests/table';
import { type Beneficiary, birthDay, type Remittance } from './cebuana';
import { joinTrimmed } from './people';
import { RemittanceLookup } from './RemittanceLookup';

/** `number` is the reference number that was searched for. */
export type FoundRemittance = {
  /**
   * Makes each part of the reply required and rules out null, which CebuanaLookup ensures by
   * filling the gaps. Fields inside a part, such as a name, may still be missing.
   */
  [Part in keyof Remittance]-?: NonNullable<Remittance[Part]>;
} & { number: string };

type Props = {
  /** This request must reject replies without `Rates`. */
  request: RequestDefinition<{ ctrl_no: string }, { T_DATA?: Remittance }>;
  /** If set, refusals are shown in an alert, like other errors, instead of below the field. */
  errorsAsAlert?: boolean;
  onFound: (send: FoundRemittance | undefined) => void;
};

export function CebuanaLookup({ onFound, ...lookup }: Props) {
  return (
    <RemittanceLookup
      {...lookup}
      clearErrors="own"
      body={(ctrl_no) => ({ ctrl_no })}
      onFound={(found) => {
        // When found is undefined, so are all four parts, and the caller's onFound gets undefined
        // too.
        const { F, Sender, Beneficiary, Rates } = found?.reply.T_DATA ?? {};
        // Only Rates has no substitute: without it the result is undefined, even if the reply
        // names a sender. A missing F becomes an empty string, and a missing sender or beneficiary
        // becomes an empty object.
        onFound(
          found &&
            Rates && {
              number: found.number,
              F: F ?? '',
              Sender: Sender ?? {},
              Beneficiary: Beneficiary ?? {},
              Rates,
            },
        );
      }}
    />
  );
}

type SummaryProps = { remittance: FoundRemittance; remark?: string };

/**
 * The birth date is opt-in: unless showBirthDate is set, its place in the rows holds a falsy value
 * instead of a row.
 */
export function SenderSummary({
  remittance,
  remark,
  showBirthDate,
}: SummaryProps & { showBirthDate?: boolean }) {
  const { C_ID, C_FN, C_MN, C_LN, C_BD } = remittance.Sender;
  return (
    <>
      <DetailRows title="Search Result" rows={[['Reference Number', remittance.number]]} />
      {remark ? (
        <Txt size={13} color="text9" center>
          {remark}
        </Txt>
      ) : null}
      <DetailRows
        title="Sender Details"
        rows={[
          ['Sender ID', C_ID],
          ['Sender Name', joinTrimmed(C_FN, C_MN, C_LN)],
          showBirthDate && ['Birth Date', birthDay(C_BD)],
        ]}
      />
    </>
  );
}

/**
 * Leaves out the birth date, which RemittanceSummary appends itself, so other callers can use the
 * two rows alone.
 */
export const beneficiaryRows = ({ B_ID, B_FN, B_MN, B_LN }: Beneficiary) =>
  [
    ['Beneficiary ID', B_ID],
    ['Beneficiary Name', joinTrimmed(B_FN, B_MN, B_LN)],
  ] as const;

export function RemittanceSummary(props: SummaryProps) {
  const { Beneficiary } = props.remittance;
  return (
    <>
      <SenderSummary {...props} showBirthDate />
      <DetailRows
        title="Beneficiary Details"
        rows={[...beneficiaryRows(Beneficiary), ['Birth Date', birthDay(Beneficiary.B_BD)]]}
      />
    </>
  );
}
