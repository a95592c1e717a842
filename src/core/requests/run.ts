import type { ApiError } from '@/core/api/http';
import { ErrorReporter } from '@/core/errorReporter';
import { errorText } from '@/core/errors';
import type { RemoveFlowOptions } from '@/core/navigation/screenFlow';
import { sessionNumber } from '@/core/store/store';
import { joinWords } from '@/core/text';
import { accountDetails } from '@/core/wallets';
import { alert } from '@/platform/alert';
import { receiptNumber } from './checkReply';
import {
  addPending,
  currentRegcode,
  finishPending,
  isPending,
  type PendingPayment,
  showLateOutcome,
  updatePending,
} from './pendingPayments';
import { isOutcomeUnknown, sendRequest } from './sendRequest';
import type { Arguments, RequestDefinition } from './table';

/**
 * Either a reply or an error. Neither if the request was not sent, or if its reply no longer
 * matters, such as after a logout.
 */
export type Outcome<Reply> = { reply?: Reply; error?: ApiError };

const lockFor = <Body>(definition: RequestDefinition<Body, never>, body: Body) =>
  joinWords(`${definition.slice}/${definition.name}`, JSON.stringify(definition.lockKey?.(body)));

/**
 * Locks of requests, other than payments, that must not run twice at once, such as a registration.
 */
const runningLocks = new Set<string>();

/** Returns errors instead of throwing them. */
export async function run<Body, Reply>(
  definition: RequestDefinition<Body, Reply>,
  ...args: Arguments<Body>
): Promise<Outcome<Reply>> {
  const body = args[0] as Body;
  if (definition.kind === 'payment') {
    const description = definition.description?.(body);
    return (await runPayment({ description }, (send) => send(definition, ...args))) ?? {};
  }
  const lock =
    definition.unknownOutcomeMessage && `${currentRegcode()} ${lockFor(definition as never, body)}`;
  if (lock && runningLocks.has(lock)) {
    alertStillRunning('request');
    return {};
  }
  if (lock) runningLocks.add(lock);
  const session = sessionNumber();
  const outcome = await sendRequest(definition, body);
  if (lock) runningLocks.delete(lock);
  return session === sessionNumber() ? outcome : {};
}

/**
 * Sends one request of a payment. If the payment must not go on, such as after a logout, it sends
 * nothing and returns an empty outcome.
 */
export type SendInPayment = typeof run;

type PaymentOptions = {
  pageId?: string;
  /**
   * Identifies an order that several pages can pay. When one of its payments starts, or may have
   * gone through, the others are cancelled if they have not sent money yet.
   */
  orderId?: string;
  /** Such as "GCash, PHP 500.00", for a member who reads the outcome on another screen. */
  description?: string;
  /** Removes the order's screens, if the page itself is closed or `evenIfOpen` is set. */
  removeFlow?: (options: RemoveFlowOptions) => void;
};

const running = new Set<{ page?: string; orderId?: string; cancelIfUnsent: () => void }>();

const alertStillRunning = (what = 'payment') =>
  alert(
    'Notice',
    `Your previous ${what} is still being processed. Please wait until it has finished.`,
  );

function outcomeMessage(
  definition: RequestDefinition<never, unknown>,
  { reply, error }: Outcome<unknown>,
) {
  if (isOutcomeUnknown(error)) return errorText(error);
  if (error) return `We could not complete this transaction. ${errorText(error)}`;
  const number = receiptNumber(reply);
  const accepted = `It was accepted.${number ? ` Transaction No. ${number}.` : ''}`;
  return definition.successMessage?.(reply) || `${accepted} Refresh "Reports" to see it.`;
}

/**
 * Runs one payment, which may need several requests: send each with `send`. While it runs, the
 * member can't start another payment on this page, nor send the same payment request from
 * elsewhere. Returns undefined if an earlier payment on this page is still running.
 */
export async function runPayment<Result>(
  { pageId, orderId, description, removeFlow }: PaymentOptions,
  steps: (
    send: SendInPayment,
    setOutcome: (outcome: string, until?: Promise<unknown>) => void,
  ) => Promise<Result>,
): Promise<Result | undefined> {
  const session = sessionNumber();
  const member = currentRegcode();
  const page = pageId && `${member} ${pageId}`;
  const hasLoggedOut = () => session !== sessionNumber();
  const withDescription = (text?: string) => [description, text].filter(Boolean).join(': ');
  let pending: PendingPayment | undefined;
  let isCancelled = false;
  /** The success message of an earlier request, which is also shown if the next one is refused. */
  let earlierSuccess = '';
  let untilShown: Promise<unknown> | undefined;

  if (page && [...running].some((other) => other.page === page)) return void alertStillRunning();

  function stopOthers(isSamePageToo = false) {
    for (const other of running) {
      const isSameOrder = orderId && other.orderId === orderId;
      const isSamePage = isSamePageToo && page && other.page === page;
      if (isSameOrder || isSamePage) other.cancelIfUnsent();
    }
  }

  /** Also true after the member has logged out and in again. */
  const isMemberLoggedIn = () => member === currentRegcode();

  function settle(
    definition: RequestDefinition<never, unknown>,
    outcome: Outcome<unknown>,
    isLate = false,
  ) {
    const isRefused = outcome.error && !isOutcomeUnknown(outcome.error);
    if (!isRefused) {
      stopOthers(isLate);
      if (isMemberLoggedIn()) removeFlow?.({ evenIfOpen: isLate });
    }
    if (member && isMemberLoggedIn()) run(accountDetails);
    const message = outcomeMessage(definition, outcome);
    if (!outcome.error) earlierSuccess = message;
    return withDescription(isRefused ? joinWords(earlierSuccess, message) : message);
  }

  const send: SendInPayment = async (definition, ...args) => {
    if (hasLoggedOut() || isCancelled) return {};
    if (definition.kind !== 'payment') {
      const outcome = await run(definition, ...args);
      return isCancelled ? {} : outcome;
    }
    const body = args[0] as never;
    const lock = lockFor(definition as never, body);
    if (isPending(lock, pending)) {
      alertStillRunning();
      return {};
    }
    const text = withDescription(definition.unknownOutcomeMessage);
    if (pending)
      updatePending(pending, { locks: [...pending.locks, lock], since: Date.now(), text });
    const current = pending ?? addPending(member, text, [lock]);
    pending = current;

    const outcome = await sendRequest(definition, body, (late) => {
      // The member was already told that the outcome is unknown, when the request timed out.
      if (isOutcomeUnknown(late.error)) return;
      showLateOutcome(current, settle(definition as never, late, true));
    });
    updatePending(current, { text: settle(definition as never, outcome) });
    return hasLoggedOut() ? {} : outcome;
  };

  const attempt = {
    page,
    orderId,
    cancelIfUnsent() {
      isCancelled = !pending;
    },
  };
  stopOthers();
  running.add(attempt);
  let isShown = false;
  try {
    const result = await steps(send, (text, until) => {
      untilShown = until;
      if (pending) updatePending(pending, { text: withDescription(text) });
    });
    isShown = !hasLoggedOut();
    return result;
  } catch (exception) {
    if (!pending) throw exception;
    // A bug has thrown an error after the payment's reply. An alert still shows the outcome, and
    // the payment's screens are removed, so that the member can't pay again.
    ErrorReporter(exception, { source: 'Payment' });
    if (isMemberLoggedIn()) removeFlow?.({ evenIfOpen: true });
  } finally {
    running.delete(attempt);
    if (pending) finishPending(pending, isShown, untilShown);
  }
}
