import {
  type ApiError,
  gatewayError,
  isRecord,
  noAnswer,
  serverError,
  unreadable,
} from '@/core/api/http';
import { currentVisit, dispatch } from '@/core/store/store';
import { type Request, typeOf } from './table';

/** Either a reply or an error; neither when a later question or a logout overtook the answer. */
export type Outcome<Reply> = { reply?: Reply; error?: ApiError };

const turns = new Map<string, number>();

/** Not every reply under HTTP 200 says that something was done. */
function problemOf({ judged, unsure }: Request<never, unknown>, reply: unknown) {
  if (!reply) return unsure ?? serverError;
  if (!isRecord(reply) || reply === unreadable) return unsure;
  return Number(reply.code) >= 400 && !judged ? (reply as ApiError) : undefined;
}

function errorOf({ unsure }: Request<never, unknown>, failure: unknown): ApiError {
  const error = failure instanceof Error ? { message: failure.message } : (failure as ApiError);
  const isUnknown = error === noAnswer || error === gatewayError || error.message === '';
  if (unsure && isUnknown) return unsure;
  // Without a word or a code there is nothing to show of it.
  return error.message === '' && !error.code ? serverError : error;
}

async function ask<Body, Reply>(row: Request<Body, Reply>, body: Body) {
  try {
    const kept = await row.send.send(body);
    const reply = row.send.read(kept);
    const error = problemOf(row, reply);
    return error ? { error } : { kept, reply };
  } catch (error) {
    return { error: errorOf(row, error) };
  }
}

/** Sends a request from anywhere and keeps its state in the slice. Never throws. */
export async function run<Body, Reply>(
  row: Request<Body, Reply>,
  ...[body]: [Body] extends [undefined] ? [] : [body: Body]
): Promise<Outcome<Reply>> {
  const place = `${row.slice}/${row.key}`;
  const turn = (turns.get(place) ?? 0) + 1;
  const visit = currentVisit();
  turns.set(place, turn);
  dispatch({ type: typeOf(row, 'start') });

  const { kept, ...outcome } = { kept: undefined, ...(await ask(row, body as Body)) };

  if (visit !== currentVisit()) return {};
  if (turn === turns.get(place)) {
    dispatch(
      outcome.error
        ? { type: typeOf(row, 'FAILED'), error: outcome.error }
        : { data: kept, ...row.tells?.(kept as never), type: typeOf(row, 'SUCCESS') },
    );
  } else if (row.isQuery) {
    return {};
  }
  return outcome;
}
