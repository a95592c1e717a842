import {
  type ApiError,
  mayHaveActed,
  networkError,
  requestTimeout,
  serverError,
} from '@/core/api/http';
import { withoutNulls } from '@/core/api/withoutNulls';
import { dispatch, sessionNumber } from '@/core/store/store';
import { joinWords } from '@/core/text';
import { errorIn } from './checkReply';
import type { Outcome } from './run';
import { actionTypeOf, type RequestDefinition } from './table';

const unknownCode = 'E_UNKNOWN';

/**
 * Whether a payment, or another request with an `unknownOutcomeMessage`, may have succeeded despite
 * the error. Then it must not be repeated blindly.
 */
export const isOutcomeUnknown = (error?: ApiError) => error?.code === unknownCode;

type StoredOutcome<Reply> = Outcome<Reply> & {
  action?: { data: unknown };
};

function toFailure(
  { unknownOutcomeMessage }: RequestDefinition<never, unknown>,
  failure: unknown,
): StoredOutcome<never> {
  // After an exception, the server may have acted or not.
  const error =
    failure instanceof Error
      ? { message: failure.message, mayHaveActed: '' }
      : (failure as ApiError);
  if (unknownOutcomeMessage && mayHaveActed(error))
    return {
      error: {
        ...error,
        code: unknownCode,
        message: joinWords(
          unknownOutcomeMessage,
          error.mayHaveActed && `The server replied: "${error.mayHaveActed}"`,
        ),
      },
    };
  return { error: withoutNulls(error) };
}

async function fetchOutcome<Body, Reply>(
  definition: RequestDefinition<Body, Reply>,
  body: Body,
): Promise<StoredOutcome<Reply>> {
  let rawReply: unknown;
  try {
    rawReply = await definition.send.send(body);
  } catch (failure) {
    return toFailure(definition, failure);
  }
  try {
    const data = definition.keepNulls ? rawReply : withoutNulls(rawReply);
    const reply = definition.send.read(data);
    const error = errorIn(reply, definition.send, definition.kind);
    if (error) return toFailure(definition, error);
    return { reply, action: { data, ...definition.successAction?.(data as never, body) } };
  } catch {
    // The server has replied, but in an unexpected format.
    return toFailure(definition, serverError);
  }
}

const latestRequestNumbers = new Map<string, number>();

/**
 * Stores the request's state in the slice. After a logout, the reply is not stored; after a newer
 * request, only a successful payment is. If a payment has timed out, `onLateOutcome` receives its
 * later outcome.
 */
export async function sendRequest<Body, Reply>(
  definition: RequestDefinition<Body, Reply>,
  body: Body,
  onLateOutcome?: (outcome: Outcome<Reply>) => void,
): Promise<Outcome<Reply>> {
  const stateKey = `${definition.slice}/${definition.key}`;
  const requestNumber = (latestRequestNumbers.get(stateKey) ?? 0) + 1;
  const session = sessionNumber();
  latestRequestNumbers.set(stateKey, requestNumber);
  dispatch({ type: actionTypeOf(definition, 'start') });

  function settle({ action, ...outcome }: StoredOutcome<Reply>): Outcome<Reply> {
    // Store a successful payment even after a newer one: the list of recent bills needs both.
    const isPaid = definition.kind === 'payment' && !outcome.error;
    if (
      (isPaid || requestNumber === latestRequestNumbers.get(stateKey)) &&
      session === sessionNumber()
    ) {
      dispatch(
        outcome.error
          ? { type: actionTypeOf(definition, 'FAILED'), error: outcome.error }
          : { ...action, type: actionTypeOf(definition, 'SUCCESS') },
      );
    }
    return outcome;
  }

  return new Promise((resolve) => {
    let hasTimedOut = false;
    const timeout = setTimeout(() => {
      hasTimedOut = true;
      resolve(settle(toFailure(definition, networkError)));
    }, requestTimeout);
    fetchOutcome(definition, body).then((outcome) => {
      clearTimeout(timeout);
      if (!hasTimedOut) resolve(settle(outcome));
      else if (definition.kind === 'payment') onLateOutcome?.(settle(outcome));
    });
  });
}
