import { Rows } from '@/components/lists/Rows';
import { serverError } from '@/core/api/http';
import { showError } from '@/core/errors';
import { LookupRow } from '@/shared/remittance/LookupRow';
import { joinWords } from '@/shared/remittance/people';
import type { Beneficiary, Remittance } from './records';
import { requests } from './requests';
import { birthDay } from './rules';

/** A send with the reference number by which it was found. */
export type PastSend = Required<Remittance> & { number: string };

export function SendLookup({ onFound }: { onFound: (send: PastSend | undefined) => void }) {
  return (
    <LookupRow
      row={requests.CebuanaAmendmentReference}
      body={(ctrl_no) => ({ ctrl_no })}
      onFound={(found) => {
        const { Sender = {}, Beneficiary = {}, Rates } = found?.reply.T_DATA ?? {};
        onFound(found && Rates && { number: found.number, Sender, Beneficiary, Rates });
        if (found && !Rates) showError(serverError);
      }}
    />
  );
}

export function NumberAndSender({ send, born }: { send: PastSend; born?: boolean }) {
  const { C_ID, C_FN, C_MN, C_LN, C_BD } = send.Sender;
  return (
    <>
      <Rows title="Search Result" rows={[['Reference Number', send.number]]} />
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
