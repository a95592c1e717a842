import { serverError } from '@/core/api/http';
import type { JsonReply } from '@/core/api/jsonApi';
import { errorText } from '@/core/errors';
import type { Amount } from '@/core/money';
import type { Sender } from '@/core/requests/table';
import type { ApprovedId, IdHolder } from '@/shared/remittance/idServices';
import { joinTrimmed } from '@/shared/remittance/people';

type PersonName = Partial<Record<'firstName' | 'middleName' | 'lastName', string | null>>;

export type MayaSender = PersonName & {
  customerId?: string | number;
  birthDate?: string | null;
  mobileNumber?: string | null;
  occupation?: string | null;
};

export type MayaBeneficiary = PersonName & { beneficiaryId?: string | number };

export type MayaParties = { sender: MayaSender; beneficiary: MayaBeneficiary };

export type Order = MayaParties & {
  idTypeSelected: ApprovedId;
  amount: string;
  smartmoneynumber: string;
  charge?: Amount;
};

/** Maya's searches and transfers nest their results one level deeper than other replies. */
type MayaReply<Result> = JsonReply<{ data?: Result }>;

export type TransferLogReply = {
  smartpaymayaLog?: { status?: string; trackingNumber?: string; remarks?: string };
};

export const nameOf = ({ firstName, lastName }: PersonName) => joinTrimmed(firstName, lastName);

export const holderOf = (sender: MayaSender): IdHolder => ({
  fname: sender.firstName,
  lname: sender.lastName,
  mname: sender.middleName ?? '',
  birthdate: sender.birthDate,
});

/**
 * `id` identifies the sender, and `senderId` the sender's identity document. `totalAmount` does not
 * include the charge.
 */
export const transferBody = ({
  sender,
  beneficiary,
  idTypeSelected: document,
  ...values
}: Order) => ({
  id: sender.customerId,
  beneficiaryId: beneficiary.beneficiaryId,
  senderId: document.id,
  type: document.description,
  idNumber: document.number,
  idExpiry: document.expiry,
  accountNumber: values.smartmoneynumber,
  totalAmount: values.amount,
});

/** `onHold` is the tracking number of a transfer that waits for its OTP. */
export type TransferOutcome = { message: string; onHold?: string };

export const logOf = (reply: MayaReply<TransferLogReply>) => reply.data?.data?.smartpaymayaLog;

export function outcomeOf(reply: MayaReply<TransferLogReply>): TransferOutcome {
  const { status, remarks, trackingNumber } = logOf(reply) ?? {};
  return {
    message: remarks || status || reply.message || '',
    onHold: status === 'OTP' ? trackingNumber : undefined,
  };
}

/**
 * The transfer's status is only in the reply's log. An unknown status does not count as a success.
 */
export const checkTransferLog = <Body>(
  sender: Sender<Body, MayaReply<TransferLogReply>>,
): Sender<Body, MayaReply<TransferLogReply>> => ({
  ...sender,
  requiredInReply: (reply) => outcomeOf(reply).onHold || logOf(reply)?.status === 'APPROVED',
  refusal(reply) {
    const { status, remarks = '' } = logOf(reply) ?? {};
    const isKnown = !status || ['OTP', 'APPROVED'].includes(status);
    return isKnown ? undefined : { ...serverError, mayHaveActed: remarks };
  },
});

/**
 * The message for a member who has left the page: the outcome, or the tracking number of a transfer
 * on hold.
 */
export function messageOf(reply: MayaReply<TransferLogReply>) {
  const { message, onHold } = outcomeOf(reply);
  return onHold ? `This transaction is currently on hold. Tracking Number: ${onHold}` : message;
}

/** Maya has no error code for a wrong OTP, so only the text shows it. */
export function isWrongCode(error: unknown) {
  const text = errorText(error);
  return (
    /\b(verification|otp)\b|^(incorrect|invalid|wrong) code|^code /i.test(text) &&
    /incorrect|invalid|wrong|not match/i.test(text)
  );
}
