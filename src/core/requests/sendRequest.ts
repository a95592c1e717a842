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

/** The payment or registration may have been done, so it must not be repeated blindly. */
export const isOutcomeUnknown = (error?: ApiError) => error?.code === unknownCode;

type Answer<Reply> = Outcome<Reply> & {
  action?: { data: unknown };
};

function failed(
  { unknownOutcomeMessage }: RequestDefinition<never, unknown>,
  failure: unknown,
): Answer<never> {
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
        message: joinWords(unknownOutcomeMessage, error.mayHaveActed),
      },
    };
  return { error: withoutNulls(error) };
}

async function answerTo<Body, Reply>(
  definition: RequestDefinition<Body, Reply>,
  body: Body,
): Promise<Answer<Reply>> {
  let given: unknown;
  try {
    given = await definition.send.send(body);
  } catch (failure) {
    return failed(definition, failure);
  }
  try {
    const kept = definition.keepsNulls ? given : withoutNulls(given);
    const reply = definition.send.read(kept);
    const problem = errorIn(reply, definition.send, definition.kind);
    if (problem) return failed(definition, problem);
    return { reply, action: { data: kept, ...definition.successAction?.(kept as never, body) } };
  } catch {
    // The server has replied, but in an unexpected format.
    return failed(definition, serverError);
  }
}

const turns = new Map<string, number>();

/**
 * Sends one request and stores its state in the slice, unless a newer request or a logout has
 * followed. A payment continues after its timeout: `late` receives the outcome.
 */
export async function sendRequest<Body, Reply>(
  definition: RequestDefinition<Body, Reply>,
  body: Body,
  late?: (outcome: Outcome<Reply>) => void,
): Promise<Outcome<Reply>> {
  const stateKey = `${definition.slice}/${definition.key}`;
  const turn = (turns.get(stateKey) ?? 0) + 1;
  const session = sessionNumber();
  turns.set(stateKey, turn);
  dispatch({ type: actionTypeOf(definition, 'start') });

  function settle({ action, ...outcome }: Answer<Reply>): Outcome<Reply> {
    // Store every successful payment, even after a newer one: lists of payments depend on it.
    const isPaid = definition.kind === 'payment' && !outcome.error;
    if ((isPaid || turn === turns.get(stateKey)) && session === sessionNumber()) {
      dispatch(
        outcome.error
          ? { type: actionTypeOf(definition, 'FAILED'), error: outcome.error }
          : { ...action, type: actionTypeOf(definition, 'SUCCESS') },
      );
    }
    return outcome;
  }

  return new Promise((resolve) => {
    let isGivenUp = false;
    const giveUp = setTimeout(() => {
      isGivenUp = true;
      resolve(settle(failed(definition, networkError)));
    }, requestTimeout);
    answerTo(definition, body).then((answer) => {
      clearTimeout(giveUp);
      if (!isGivenUp) resolve(settle(answer));
      else if (definition.kind === 'payment') late?.(settle(answer));
    });
  });
}
