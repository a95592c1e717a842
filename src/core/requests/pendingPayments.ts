import { isRecord, parseJson, requestTimeout } from '@/core/api/http';
import { selectCredentialsIfLoggedIn } from '@/core/session';
import { saveText } from '@/core/store/saving';
import { getState, subscribe } from '@/core/store/store';
import { alert, untilAlertsClosed } from '@/platform/alert';
import { pause } from '@/platform/pause';
import { readText } from '@/platform/storage';
import { unlessPageCloses } from '@/platform/timers';

/** A payment, from its first request until the member has read the outcome. */
export type PendingPayment = {
  member: string;
  /** Keys of the payment requests that are blocked until this payment has ended. */
  locks: string[];
  /** When the payment's last request was sent. */
  since: number;
  /** What the member reads at the next start if the app ends now. */
  text: string;
  state: 'open' | 'untold' | 'told';
};

const storageKey = 'corvane-payment';
let payments: PendingPayment[] = [];

let finishedCount = 0;

/** When this number changes, lists of payments are out of date. */
export const finishedPaymentCount = () => finishedCount;

export const currentRegcode = () => selectCredentialsIfLoggedIn(getState())?.regcode ?? '';

/** Ignores the payment `own`, which may hold the lock itself. */
export const isPending = (lock: string, own?: PendingPayment) =>
  payments.some(
    (pending) =>
      pending !== own && pending.member === currentRegcode() && pending.locks.includes(lock),
  );

function save() {
  payments = payments.filter((pending) => pending.state !== 'told' || pending.locks.length > 0);
  saveText(storageKey, JSON.stringify(payments));
}

export function addPending(member: string, text: string, locks: string[] = []): PendingPayment {
  const pending: PendingPayment = { member, locks, since: Date.now(), text, state: 'open' };
  payments.push(pending);
  save();
  return pending;
}

export function updatePending(pending: PendingPayment, changes: Partial<PendingPayment>) {
  Object.assign(pending, changes);
  // When a browser closes the page, it cancels the payment's request. The payment must stay locked
  // then, because it may have gone through.
  unlessPageCloses(save);
}

/**
 * Ends a payment. Set `isShown` if a screen shows the outcome; otherwise an alert does, now or
 * after the next login.
 */
export async function finishPending(
  pending: PendingPayment,
  isShown: boolean,
  untilShown: Promise<unknown> = pause(0),
) {
  finishedCount += 1;
  updatePending(pending, { locks: [], state: isShown ? 'open' : 'untold' });
  if (!isShown) return showUnreadOutcomes();
  // `finishPending` is called before the screen shows the outcome, so mark it as read later.
  await untilShown;
  await markAsRead([pending]);
}

/**
 * Call this before the member pays on a web page inside the app. If the app or the session ends
 * before they leave that page, they read the text later. Returns a function that discards it.
 */
export function warnIfInterrupted(text: string) {
  const pending = addPending(currentRegcode(), text);
  return () => {
    if (pending.state === 'open') updatePending(pending, { state: 'told' });
  };
}

/** Shows the outcome of a payment that had timed out, and replaces an unread message about it. */
export function showLateOutcome(timedOut: PendingPayment, text: string) {
  const isUnread = timedOut.state !== 'told' && timedOut.locks.length === 0;
  const pending = isUnread ? timedOut : addPending(timedOut.member, text);
  pending.text = text;
  finishPending(pending, false);
}

async function markAsRead(read: PendingPayment[]) {
  await untilAlertsClosed();
  // If a logout has closed the screen in the meantime, the outcome stays unread.
  for (const pending of read) if (pending.state === 'open') pending.state = 'told';
  save();
}

async function showUnreadOutcomes() {
  const member = currentRegcode();
  // A logout has closed the screens of these outcomes, so the member may not have read them.
  for (const pending of payments)
    if (pending.state === 'open' && pending.locks.length === 0 && pending.member !== member)
      pending.state = 'untold';
  const own = payments.filter((pending) => pending.state === 'untold' && pending.member === member);
  if (own.length === 0) return;
  for (const pending of own) pending.state = 'open';
  for (const { text } of own) alert('Your last transaction', text);
  await markAsRead(own);
}

/** Called when the app starts: shows missed outcomes, now or after the member's next login. */
export async function showMissedOutcomes() {
  const saved = parseJson((await readText(storageKey).catch(() => '')) ?? '');
  const savedPayments = (Array.isArray(saved) ? saved : []).filter(isRecord) as PendingPayment[];
  for (const { locks = [], state, ...kept } of savedPayments) {
    const pending: PendingPayment = { ...kept, locks, state: state === 'told' ? 'told' : 'untold' };
    payments.push(pending);
    // A wrong clock must not keep the payment locked for longer than the timeout.
    const remainingTime = Math.min(pending.since + requestTimeout - Date.now(), requestTimeout);
    setTimeout(() => updatePending(pending, { locks: [] }), remainingTime);
  }
  subscribe(showUnreadOutcomes);
  showUnreadOutcomes();
}
