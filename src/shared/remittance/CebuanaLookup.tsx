import { Txt } from '@/components/basics/Txt';
import { Rows } from '@/components/lists/Rows';
import type { Request } from '@/core/requests/table';
import { type Beneficiary, birthDay, type Remittance } from './cebuana';
import { LookupRow } from './LookupRow';
import { joinWords } from './people';

/** A send with the reference number by which it was found. */
export type PastSend = Required<Remittance> & { number: string };

type Props = {
  /** It takes no reply without `Rates`. */
  row: Request<{ ctrl_no: string }, { T_DATA?: Remittance }>;
  /** As for the `LookupRow`. */
  alerts?: boolean;
  onFound: (send: PastSend | undefined) => void;
};

export function CebuanaLookup({ onFound, ...lookup }: Props) {
  return (
    <LookupRow
      {...lookup}
      body={(ctrl_no) => ({ ctrl_no })}
      onFound={(found) => {
        const { F = '', Sender = {}, Beneficiary = {}, Rates } = found?.reply.T_DATA ?? {};
        onFound(found && Rates && { number: found.number, F, Sender, Beneficiary, Rates });
      }}
    />
  );
}

type Shown = { send: PastSend; remark?: string };

export function NumberAndSender({ send, remark, born }: Shown & { born?: boolean }) {
  const { C_ID, C_FN, C_MN, C_LN, C_BD } = send.Sender;
  return (
    <>
      <Rows title="Search Result" rows={[['Reference Number', send.number]]} />
      {remark ? (
        <Txt size={13} color="text9" center>
          {remark}
        </Txt>
      ) : null}
      <Rows
        title="Sender Details"
        rows={[
          ['Sender ID', C_ID],
          ['Sender Name', joinWords(C_FN, C_MN, C_LN)],
          born && ['Birth Date', birthDay(C_BD)],
        ]}
      />
    </>
  );
}

export const beneficiaryRows = ({ B_ID, B_FN, B_MN, B_LN }: Beneficiary) =>
  [
    ['Beneficiary ID', B_ID],
    ['Beneficiary Name', joinWords(B_FN, B_MN, B_LN)],
  ] as const;

/** The number and both people, with their birth dates. */
export function NumberAndParties(props: Shown) {
  const { Beneficiary } = props.send;
  return (
    <>
      <NumberAndSender {...props} born />
      <Rows
        title="Beneficiary Details"
        rows={[...beneficiaryRows(Beneficiary), ['Birth Date', birthDay(Beneficiary.B_BD)]]}
      />
    </>
  );
}
