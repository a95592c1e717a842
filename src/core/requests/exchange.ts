import { type ApiError, isRecord, isUndecided, serverError, unreadable } from '@/core/api/http';
import { withoutNulls } from '@/core/api/withoutNulls';
import { currentVisit, dispatch } from '@/core/store/store';
import type { Outcome } from './run';
import { type Request, typeOf } from './table';

const turns = new Map<string, number>();

/** Not every reply under HTTP 200 says that something was done. */
function problemOf({ judged, unsure }: Request<never, unknown>, reply: unknown) {
  if (!reply) return unsure ?? serverError;
  if (!isRecord(reply) || reply === unreadable) return unsure;
  return Number(reply.code) >= 400 && !judged ? (reply as ApiError) : undefined;
}

function errorOf({ unsure }: Request<never, unknown>, failure: unknown): ApiError {
  const error = failure instanceof Error ? { message: failure.message } : (failure as ApiError);
  if (unsure && isUndecided(error)) return unsure;
  // Without a word or a code there is nothing to show of it.
  return error.message === '' && !error.code ? serverError : error;
}

async function ask<Body, Reply>(row: Request<Body, Reply>, body: Body) {
  try {
    const given = await row.send.send(body);
    const kept = row.keepsNulls ? given : withoutNulls(given);
    const reply = row.send.read(kept);
    const error = problemOf(row, reply);
    return error ? { error: withoutNulls(error) } : { kept, reply };
  } catch (error) {
    return { error: withoutNulls(errorOf(row, error)) };
  }
}

/** One request with its state in the slice, which takes the newest answer of the present member alone. */
export async function exchange<Body, Reply>(row: Request<Body, Reply>, body: Body) {
  const place = `${row.slice}/${row.key}`;
  const turn = (turns.get(place) ?? 0) + 1;
  const visit = currentVisit();
  turns.set(place, turn);
  dispatch({ type: typeOf(row, 'start') });

  const { kept, ...outcome } = { kept: undefined, ...(await ask(row, body)) };

  const hasLeft = visit !== currentVisit();
  // Lists of what was paid count on every payment, also on one that another overtook.
  const isPaid = row.order && !outcome.error;
  if ((isPaid || turn === turns.get(place)) && !hasLeft) {
    dispatch(
      outcome.error
        ? { type: typeOf(row, 'FAILED'), error: outcome.error }
        : { data: kept, ...row.tells?.(kept as never, body), type: typeOf(row, 'SUCCESS') },
    );
  }
  return { outcome: outcome as Outcome<Reply>, hasLeft };
}
