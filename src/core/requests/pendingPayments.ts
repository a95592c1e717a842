import { isRecord, parseJson, requestTimeout } from '@/core/api/http';
import { selectSessionPair } from '@/core/session';
import { keepText } from '@/core/store/saving';
import { getState, subscribe } from '@/core/store/store';
import { alert, untilAlertsClosed } from '@/platform/alert';
import { pause } from '@/platform/pause';
import { readText } from '@/platform/storage';

/** A payment, from its first request until its member has read how it ended. */
export type PendingPayment = {
  member: string;
  /** The rows that take no further payment before its end. */
  locks: string[];
  /** When the last of them was sent. */
  since: number;
  /** What the member is told, should the app end now. */
  text: string;
  state: 'open' | 'untold' | 'told';
};

const place = 'corvane-payment';
let payments: PendingPayment[] = [];

let ended = 0;

/** Counts the payments that came to an end: a list of payments from before the last one is out of date. */
export const finishedPaymentCount = () => ended;

export const currentRegcode = () => selectSessionPair(getState())?.regcode ?? '';

/** Whether this member waits for the outcome of another payment of the row than their `own`. */
export const isPending = (lock: string, own?: PendingPayment) =>
  payments.some(
    (pending) =>
      pending !== own && pending.member === currentRegcode() && pending.locks.includes(lock),
  );

function save() {
  payments = payments.filter((pending) => pending.state !== 'told' || pending.locks.length > 0);
  keepText(place, JSON.stringify(payments));
}

export function addPending(member: string, text: string, locks: string[] = []): PendingPayment {
  const pending: PendingPayment = { member, locks, since: Date.now(), text, state: 'open' };
  payments.push(pending);
  save();
  return pending;
}

export function updatePending(pending: PendingPayment, changes: Partial<PendingPayment>) {
  Object.assign(pending, changes);
  // A page that is being closed breaks its requests off first, but gets no more time than that.
  pause(0).then(save);
}

/** `isFieldVisible`: a screen tells it, and it only waits to be read. Else its member is told, now or after the next login. */
export async function finishPending(
  pending: PendingPayment,
  isShown: boolean,
  until: Promise<unknown> = pause(0),
) {
  ended += 1;
  updatePending(pending, { locks: [], state: isShown ? 'open' : 'untold' });
  if (!isShown) return showUnreadOutcomes();
  // The screen shows it right after this.
  await until;
  await markAsRead([pending]);
}

/** While the member pays on a page inside the app: what they read should app or session end there. Gives its end. */
export function warnIfInterrupted(text: string) {
  const pending = addPending(currentRegcode(), text);
  return () => {
    if (pending.state === 'open') updatePending(pending, { state: 'told' });
  };
}

/** The end of a payment that was given up: it takes the place of what its member has not read yet. */
export function showLateOutcome(given: PendingPayment, text: string) {
  const isUnread = given.state !== 'told' && given.locks.length === 0;
  const pending = isUnread ? given : addPending(given.member, text);
  pending.text = text;
  finishPending(pending, false);
}

async function markAsRead(read: PendingPayment[]) {
  await untilAlertsClosed();
  // A logout meanwhile has taken the screen away.
  for (const pending of read) if (pending.state === 'open') pending.state = 'told';
  save();
}

async function showUnreadOutcomes() {
  const member = currentRegcode();
  // The page that was to tell of it has closed with its member's session.
  for (const pending of payments)
    if (pending.state === 'open' && pending.locks.length === 0 && pending.member !== member)
      pending.state = 'untold';
  const own = payments.filter((pending) => pending.state === 'untold' && pending.member === member);
  if (own.length === 0) return;
  for (const pending of own) pending.state = 'open';
  for (const { text } of own) alert('Your last payment', text);
  await markAsRead(own);
}

/** From the start on: a member who is logged in, or logs in, reads the notes that wait. */
export async function showMissedOutcomes() {
  const saved = parseJson((await readText(place).catch(() => '')) ?? '');
  const left = (Array.isArray(saved) ? saved : []).filter(isRecord) as PendingPayment[];
  for (const { locks = [], state, ...kept } of left) {
    const pending: PendingPayment = { ...kept, locks, state: state === 'told' ? 'told' : 'untold' };
    payments.push(pending);
    // The clock may have been moved meanwhile.
    const rest = Math.min(pending.since + requestTimeout - Date.now(), requestTimeout);
    setTimeout(() => updatePending(pending, { locks: [] }), rest);
  }
  subscribe(showUnreadOutcomes);
  showUnreadOutcomes();
}
