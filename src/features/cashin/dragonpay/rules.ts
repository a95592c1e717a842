import type { Rule } from '@/components/form/useForm';
import { ApiConfig } from '@/core/api/config';
import { sha1 } from '@/core/api/digest';
import { isRecord } from '@/core/api/http';
import { groupBy } from '@/core/groupBy';
import { sumAmounts, toCentavos, toFixedAmount } from '@/core/money';
import { settings } from '@/core/settings.generated';
import { capitalized, messageOr } from '@/core/text';
import type { DragonpayChannel, DragonpayTransaction, HistoryPage, Inquiry } from '../requests';

const categories = [
  'ONLINE BANKING',
  'OVER-THE-COUNTER',
  'BILLS PAYMENT(E-WALLET ONLINE BANKING)',
  'OTHERS',
];

/** Unknown categories come first. */
export const channelGroups = (channels: readonly DragonpayChannel[]) =>
  groupBy(channels, ({ category }) => category || 'OTHERS')
    .sort((a, b) => categories.indexOf(a.title) - categories.indexOf(b.title))
    .map(({ title, items }) => ({ title: capitalized(title), items }));

/** The address of the channel's own logo, if there is a usable one. */
export const logoOf = ({ logo, procId }: DragonpayChannel = {}) =>
  procId !== 'TAYO' && logo?.startsWith('http') ? logo : undefined;

export const notesOf = ({ remarks = '' }: DragonpayChannel) => remarks.replace(/<.*?>/g, '');

const limit = (amount?: string | number) =>
  amount === undefined || amount === '' ? Number.NaN : toCentavos(amount);

/** A limit that is not a number is ignored. */
export const withinLimits =
  ({ minAmount = '', maxAmount = '' }: DragonpayChannel): Rule<string> =>
  (amount) => {
    const centavos = toCentavos(amount);
    const isOutside =
      Number.isNaN(centavos) || centavos < limit(minAmount) || centavos > limit(maxAmount);
    return isOutside && `Amount should be ₱${minAmount} - ₱${maxAmount}`;
  };

type Order = { txnid: string; amount: string; email: string; procId?: string };

function signOrder({ txnid, amount, email }: Order) {
  const fields = { merchantid: 'DRLT', txnid, amount, ccy: 'PHP', description: 'PAYMENT', email };
  const digest = sha1([...Object.values(fields), settings.dragonpayPassKey].join(':'));
  return { ...fields, digest };
}

/**
 * The digest must be made from the amount as typed, although `amount` is sent with two decimals.
 */
export function fundRequestOf(order: Order) {
  const { ccy, digest, txnid, email } = signOrder(order);
  return { procId: order.procId, ccy, digest, txnid, email, amount: toFixedAmount(order.amount) };
}

/** Only characters that would change the address are encoded. */
export function paymentPageOf(order: Order, charge?: string | number) {
  const amount = toFixedAmount(sumAmounts(order.amount, toFixedAmount(charge)));
  const query = Object.entries({
    ...signOrder({ ...order, amount }),
    procId: order.procId ?? '',
  }).map(([name, value]) => `${name}=${String(value).replace(/[ +&#%]/g, encodeURIComponent)}`);
  return `${ApiConfig.dragonpayPayPage}/Pay.aspx?${query.join('&')}`;
}

export const paymentsOf = (page: HistoryPage) =>
  Object.values(page).filter((field) => isRecord(field) && field.amount) as DragonpayTransaction[];

export const statusOf = ({ status }: DragonpayTransaction) =>
  status === 'S' ? 'Sucess' : status === 'P' ? 'Pending' : status;

/** Shows the transaction number, unless the server explains why it found nothing. */
export function inquiryMessage({ S, M, TxnId, Msg }: Inquiry, txnid = '') {
  const isFound = Number(S) === 201;
  const text = messageOr(isFound ? Msg : M, '');
  return text && !isFound ? text : `Txn ID: ${TxnId || txnid}\n${text}`.trim();
}
