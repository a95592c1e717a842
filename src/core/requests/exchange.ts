import { type ApiError, isUndecided, noAnswer, patience, serverError } from '@/core/api/http';
import { withoutNulls } from '@/core/api/withoutNulls';
import { currentVisit, dispatch } from '@/core/store/store';
import { words } from '@/core/text';
import type { Outcome } from './run';
import { type Request, typeOf } from './table';
import { problemIn } from './verdict';

const unknown = 'E_UNKNOWN';

/** Nobody knows whether the payment or registration was done, so it must not be repeated blindly. */
export const isUnknown = (error?: ApiError) => error?.code === unknown;

type Answer<Reply> = Outcome<Reply> & {
  /** What the success action carries. */
  news?: { data: unknown };
};

function failed({ unsure }: Request<never, unknown>, failure: unknown): Answer<never> {
  // What broke on its way says nothing of what the server has done.
  const error =
    failure instanceof Error ? { message: failure.message, undecided: '' } : (failure as ApiError);
  if (unsure && isUndecided(error))
    return { error: { ...error, code: unknown, message: words(unsure, error.undecided) } };
  // Without a word or a code there is nothing to show of it.
  return { error: withoutNulls(error.message === '' && !error.code ? serverError : error) };
}

async function answerTo<Body, Reply>(
  row: Request<Body, Reply>,
  body: Body,
): Promise<Answer<Reply>> {
  let given: unknown;
  try {
    given = await row.send.send(body);
  } catch (failure) {
    return failed(row, failure);
  }
  try {
    const kept = row.keepsNulls ? given : withoutNulls(given);
    const reply = row.send.read(kept);
    const problem = problemIn(reply, row.send, row.kind);
    if (problem) return failed(row, problem);
    return { reply, news: { data: kept, ...row.tells?.(kept as never, body) } };
  } catch {
    // The server has answered, in a shape that nobody expected.
    return failed(row, serverError);
  }
}

const turns = new Map<string, number>();

/**
 * One request with its state in the slice, which takes the newest answer of the present member alone.
 * A payment that was given up goes on: `late` hears how it ended all the same.
 */
export async function exchange<Body, Reply>(
  row: Request<Body, Reply>,
  body: Body,
  late?: (outcome: Outcome<Reply>) => void,
): Promise<Outcome<Reply>> {
  const place = `${row.slice}/${row.key}`;
  const turn = (turns.get(place) ?? 0) + 1;
  const visit = currentVisit();
  turns.set(place, turn);
  dispatch({ type: typeOf(row, 'start') });

  function settle({ news, ...outcome }: Answer<Reply>): Outcome<Reply> {
    // Lists of what was paid count on every payment, also on one that another overtook.
    const isPaid = row.kind === 'payment' && !outcome.error;
    if ((isPaid || turn === turns.get(place)) && visit === currentVisit()) {
      dispatch(
        outcome.error
          ? { type: typeOf(row, 'FAILED'), error: outcome.error }
          : { ...news, type: typeOf(row, 'SUCCESS') },
      );
    }
    return outcome;
  }

  return new Promise((resolve) => {
    let isGivenUp = false;
    const giveUp = setTimeout(() => {
      isGivenUp = true;
      resolve(settle(failed(row, noAnswer)));
    }, patience);
    answerTo(row, body).then((answer) => {
      clearTimeout(giveUp);
      if (!isGivenUp) resolve(settle(answer));
      else if (row.kind === 'payment') late?.(settle(answer));
    });
  });
}
