// The web pages of payment companies, where a member pays with money from outside the wallet.
import { createHash, randomUUID } from 'node:crypto';
import { formatPesos } from '../core/formats.ts';
import { pageReply } from '../core/rawReply.ts';
import { refuse } from '../core/refusal.ts';
import { webGet } from '../core/routes.ts';
import { money, text } from '../core/validators.ts';

/**
 * The keys serve as the last part of the answer URLs, as CSS classes and as final states. A new
 * outcome also needs an entry in `outcomeMessages` and `cardStatuses`.
 */
const outcomes = { paid: 'Pay', failed: 'Fail', cancelled: 'Cancel' };
const outcomeMessages = {
  paid: 'Payment received.',
  failed: 'Payment failed.',
  cancelled: 'Payment cancelled.',
};

type Order = {
  gateway: string;
  total: number;
  /** Called only once, even if the page is opened again. */
  onPaid: () => void;
};

/**
 * `state` starts as "open" and changes once, when an answer page is opened.
 */
export type OutsidePayment = Order & { id: string; state: 'open' | keyof typeof outcomes };

/**
 * A cancelled payment reports the same status as an open one, so a reader of this status can't
 * tell them apart.
 */
export const cardStatuses = {
  open: 'REQUIRES_ACTION',
  cancelled: 'REQUIRES_ACTION',
  paid: 'SUCCEEDED',
  failed: 'FAILED',
};

/**
 * Held in memory by id, so payments end with the process.
 */
const payments = new Map<string, OutsidePayment>();

/**
 * The order is copied, so later changes to the caller's order don't alter the amount. The returned
 * object is the stored one, so the caller can watch its `state`.
 */
export function openPayment(order: Order): OutsidePayment {
  const payment: OutsidePayment = { ...order, id: randomUUID(), state: 'open' };
  payments.set(payment.id, payment);
  return payment;
}

/**
 * Made anew at each start, so digests from an earlier run no longer match.
 */
const key = randomUUID();

/**
 * Covers the id and the total but not the answer, so the payment page and its answer links carry
 * the same digest.
 */
const digestOf = ({ id, total }: OutsidePayment) =>
  createHash('sha1').update(`${id}:${total}:${key}`).digest('hex');

/** The payment page's path. Replies need a full URL, so put the request's `origin` before it. */
export const pathOf = (payment: OutsidePayment, answer = '') =>
  `/pay/${payment.id}${answer && `/${answer}`}?amount=${formatPesos(payment.total)}&digest=${digestOf(payment)}`;

/**
 * Shows the answer links while the payment is open, and the outcome after that. The answer route
 * returns this page too, so it must see the new state.
 */
export function pageOf(payment: OutsidePayment) {
  const { gateway, total, state } = payment;
  const choices = Object.entries(outcomes).map(
    ([answer, label]) => `<a class="${answer}" href="${pathOf(payment, answer)}">${label}</a>`,
  );
  return pageReply(`<title>${gateway}</title>
<style>
body { font: 16px/1.5 sans-serif; color: #1f354f; margin: 56px auto; max-width: 360px; padding: 0 24px; text-align: center }
a { display: block; margin: 12px 0; padding: 14px; border: 1px solid #1f354f; border-radius: 12px; color: inherit; text-decoration: none }
.paid { background: #1f354f; color: #fff }
</style>
<h2>${gateway}</h2><p>This page is part of the sandbox: no real money moves.</p><h1>PHP ${formatPesos(total)}</h1>
${state === 'open' ? choices.join('') : `<h3>${outcomeMessages[state]}</h3><p>You can return to the app.</p>`}`);
}

/**
 * `money` has to read the text that `formatPesos` wrote in `pathOf` back into the unit of `total`,
 * or `findPayment` refuses the page's own links.
 */
const signedRoute = { isPublic: true, schema: { amount: money, digest: text } } as const;

function findPayment(id: string, given: { amount: number; digest: string }) {
  const payment = payments.get(id) ?? refuse('Payment not found.');
  if (given.amount !== payment.total) refuse('amount does not match the payment.');
  if (given.digest !== digestOf(payment)) refuse('digest does not match the payment.');
  return payment;
}

export default [
  webGet('/pay/:id', signedRoute, ({ params, body }) => pageOf(findPayment(params.id, body))),
  webGet('/pay/:id/:answer', signedRoute, ({ params: { id, answer }, body }) => {
    const payment = findPayment(id, body);
    // `Object.hasOwn` ignores inherited names such as "toString", so the cast to an outcome below
    // holds.
    if (!Object.hasOwn(outcomes, answer)) refuse('Answer not found.');
    // The first answer is final. Opening "paid" after "failed" just shows the failed page again
    // and doesn't call `onPaid`.
    if (payment.state === 'open') {
      // Runs before the state changes, so if it throws, the payment stays open and can be answered
      // again.
      if (answer === 'paid') payment.onPaid();
      payment.state = answer as keyof typeof outcomes;
    }
    return pageOf(payment);
  }),
];
