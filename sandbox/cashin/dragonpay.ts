/*
 * Follows an online cash-in from tracking number to history. A member first gets a number, then
 * sends a fund request with a digest over it, which opens the payment; the pay page finds that
 * order by the same number and checks a digest of its own. All routes share trackingNumbers, where
 * an entry has no order until a fund request succeeds. Statuses are read from the payment at the
 * time of asking, not stored with the order.
 */
import { createHash } from 'node:crypto';
import { settings } from '../../src/core/settings.generated.ts';
import { formatPesos } from '../core/formats.ts';
import { checkLimits } from '../core/ledger.ts';
import type { Member } from '../core/members.ts';
import { consumeOtp } from '../core/otp.ts';
import { refuse } from '../core/refusal.ts';
import { action, testControl, webGet } from '../core/routes.ts';
import { ipAddress as ip, membersOwn, number, oneOf, text, transpass } from '../core/validators.ts';
import { type OutsidePayment, pageOf } from '../shared/payPages.ts';
import { channels } from './channels.ts';
import { openCashInPayment, requireFlag, twoDecimals } from './common.ts';

const charge = 15_00;
const perPage = 5;

type Order = { procId: string; amount: number; payment: OutsidePayment };

/**
 * The orders, by tracking number, oldest first. The app gets the number before it sends the order.
 */
const trackingNumbers = new Map<string, { member: Member; order?: Order }>();

/**
 * The number comes from the size of the map, so it stays unique only as long as entries are never
 * deleted. The entry made here has no order yet, which marks the number as issued but unused.
 */
function newNumber(member: Member) {
  const txnid = `DP${String(trackingNumbers.size + 1).padStart(8, '0')}`;
  trackingNumbers.set(txnid, { member });
  return txnid;
}

/**
 * Replaces the entry made by newNumber. Setting an existing key keeps its place in the map, so
 * history follows the order in which numbers were issued.
 */
function addOrder(txnid: string, member: Member, procId: string, amount: number) {
  const payment = openCashInPayment('Dragonpay', member, amount, charge);
  trackingNumbers.set(txnid, { member, order: { procId, amount, payment } });
}

/**
 * The amount goes in as text, so "100" and "100.00" give different digests. The order of the parts
 * matters too, as the sender must have joined them in the same way.
 */
const digestOf = (txnid: string, amount: string, email: string) =>
  createHash('sha1')
    .update(['DRLT', txnid, amount, 'PHP', 'PAYMENT', email, settings.dragonpayPassKey].join(':'))
    .digest('hex');

/**
 * Texts that a member may have typed for this amount, because the app's digest contains the typed
 * text: "100", "100.", "100.0", "0100" …
 */
function spellings(amount: number) {
  const [whole = '', cents = ''] = formatPesos(amount).split('.');
  const ends = ['', '.', `.${cents[0]}`, `.${cents}`];
  // Covers 0 to 39 leading zeros. A leading 0 in the whole part is dropped first, so that 0.50 can
  // also match when typed as ".50".
  const starts = Array.from(
    { length: 40 },
    (_, zeros) => '0'.repeat(zeros) + whole.replace(/^0/, ''),
  );
  // Some combinations cut off cents that matter, and the filter removes them: for 100.50 the
  // candidate "100" is worth 10000 centavos, not 10050, while "100.5" stays.
  return starts
    .flatMap((start) => ends.map((end) => start + end))
    .filter((typed) => Math.round(Number(typed) * 100) === amount);
}

const statuses = {
  open: ['P', 'Waiting for your payment.'],
  paid: ['S', ''],
  failed: ['F', 'The payment has failed.'],
  cancelled: ['V', 'The payment was cancelled.'],
} as const;

/**
 * Gives the newest first. flatMap drops an entry when it gets an empty array, which leaves out
 * other members' numbers and those without an order.
 */
const historyOf = (member: Member) =>
  [...trackingNumbers].reverse().flatMap(([txnid, { member: owner, order }]) => {
    if (owner !== member || !order) return [];
    const [status, message] = statuses[order.payment.state];
    const refno = order.payment.id.slice(0, 8).toUpperCase();
    const amounts = { amount: formatPesos(order.amount), charge: formatPesos(charge), ccy: 'PHP' };
    return { txnid, refno, ...amounts, status, message };
  });

const addresses = { ip, ip_address: ip };

export default [
  action(
    'kzr_funding_service/generate_tracking_online_reload_DP',
    { sign: 'session', schema: addresses },
    ({ member }) => ({ TN: newNumber(member) }),
  ),

  action(
    'kzr_funding_service/fundrequestdp',
    {
      sign: 'session',
      schema: {
        ...addresses,
        procId: text,
        ccy: oneOf('PHP'),
        digest: text,
        txnid: text,
        email: membersOwn('email'),
        amount: twoDecimals,
        transpass,
      },
    },
    ({ member, body: { procId, digest, txnid, email, amount } }) => {
      const number = trackingNumbers.get(txnid);
      // An unknown number and one issued to another member get the same refusal.
      if (number?.member !== member) refuse('Tracking number not found.');
      if (number.order) refuse('This tracking number has already been used.');
      const channel =
        channels.find((each) => each.procId === procId) ?? refuse('Channel not found.');
      if (procId === 'ABQR') requireFlag(member, 'wenzo_reload_thru_dragonpay');
      // The table holds limits as text in pesos, so "50.00" becomes 5000 centavos.
      checkLimits(amount, Number(channel.minAmount) * 100, Number(channel.maxAmount) * 100);
      // The request's amount always has two decimals, but its digest was made from the text as
      // typed, so each possible spelling is tried.
      if (!spellings(amount).some((typed) => digestOf(txnid, typed, email) === digest))
        refuse('digest does not match the fund request.');
      // Comes after every check, so a refused request does not use up the OTP.
      consumeOtp(member.regcode, 'bills payment');
      addOrder(txnid, member, procId, amount);
      return { charge: formatPesos(charge) };
    },
  ),

  webGet(
    '/dragonpay/Pay.aspx',
    {
      isPublic: true,
      schema: {
        merchantid: oneOf('DRLT'),
        txnid: text,
        amount: twoDecimals,
        ccy: oneOf('PHP'),
        description: oneOf('PAYMENT'),
        email: text,
        digest: text,
        procId: text,
      },
    },
    ({ body: { txnid, amount, email, digest, procId } }) => {
      const order = trackingNumbers.get(txnid)?.order ?? refuse('Payment not found.');
      // Here the digest must be over the formatted amount, with no other spellings.
      if (digest !== digestOf(txnid, formatPesos(amount), email))
        refuse('digest does not match the payment.');
      // This amount includes the charge, unlike the one in the fund request: an order of 100.00 is
      // paid as 115.00.
      if (amount !== order.payment.total || procId !== order.procId)
        refuse('amount and procId must match the payment.');
      return pageOf(order.payment);
    },
  ),

  action(
    'kzr_fundtransferhistory/fetchHistory',
    { schema: { type: oneOf('dragonpay'), page: number } },
    ({ member, body: { page } }) => {
      const all = historyOf(member);
      if (all.length === 0) return { message: 'No Existing Transaction' };
      const rows = page < 1 ? [] : all.slice((page - 1) * perPage, page * perPage);
      // Spreading the array into an object gives the rows the keys 0, 1 and so on, beside
      // total_pages. With seven orders, page 2 holds the last two under 0 and 1, and total_pages
      // is 2. A page past the end has only total_pages.
      return { ...rows, total_pages: Math.ceil(all.length / perPage) };
    },
  ),

  action(
    'kzr_fundtransferhistory/dragonpayInquiry',
    { schema: { txnid: text } },
    ({ member, body }) => {
      const row =
        historyOf(member).find(({ txnid }) => txnid === body.txnid) ??
        refuse('Transaction not found.');
      if (row.status === 'P') return { M: 'This transaction is still pending.' };
      // The message of a paid order is blank, so the fallback text applies to it alone; failed and
      // cancelled orders give their own message.
      return { S: 201, TxnId: row.txnid, Msg: row.message || 'The payment was received.' };
    },
  ),

  testControl('dragonpay', { schema: { pending: number } }, ({ member, body }) => {
    // Opens orders of PHP 500.00 directly, without the digest, limit and OTP checks of a fund
    // request.
    for (let count = 0; count < body.pending; count += 1)
      addOrder(newNumber(member), member, 'ISLA', 500_00);
  }),
];
