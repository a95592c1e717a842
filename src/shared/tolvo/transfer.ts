import { isRecord } from '@/core/api/http';
import { type Amount, areOptionalAmounts, isPositiveAmount } from '@/core/money';
import { action } from '@/core/requests/senders';
import { requireInReply } from '@/core/requests/wrapSender';
import { joinWords } from '@/core/text';

/**
 * A cash-in or cash-out that a Tolvo customer has ordered, as Tolvo sends it. Keep `null` values,
 * because they must be sent back as empty fields.
 */
export type Transfer = {
  objectId: string;
  user?: { firstName?: string; lastName?: string; mobileNumber?: string };
  roleType?: string;
  amount?: Amount;
  transactionFee?: Amount;
  channelFee?: Amount;
  total?: Amount;
  transactionNumber?: string;
};

export type TransferReply = { code?: Amount; error?: unknown; result?: Transfer };

/** A transfer that was found must have an amount and a total; fees may be missing. */
const hasValidAmounts = ({ result }: TransferReply) =>
  !result?.objectId ||
  (isPositiveAmount(result.amount) &&
    isPositiveAmount(result.total) &&
    areOptionalAmounts(result.transactionFee, result.channelFee));

export const checkReference = (method: string) =>
  requireInReply<{ DATA: TransferReply }, { referenceID: string }>(
    action(method),
    ({ DATA }) => isRecord(DATA) && hasValidAmounts(DATA),
  );

export const toTransferOrder = ({ user, ...transfer }: Transfer) => ({
  referenceID: transfer.objectId,
  accname: joinWords(user?.firstName, user?.lastName),
  mobile: user?.mobileNumber,
  amount: transfer.amount,
  charge: transfer.transactionFee,
  channelfee: transfer.channelFee,
  trackno: transfer.transactionNumber,
});

export type TransferOrder = ReturnType<typeof toTransferOrder> & { transpass: string };
