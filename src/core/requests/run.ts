import type { ApiError } from '@/core/api/http';
import { errorText } from '@/core/errors';
import { currentVisit } from '@/core/store/store';
import { accountDetails } from '@/core/wallets';
import { exchange } from './exchange';
import { oncePerOrder } from './orderLock';
import { openNote, payer } from './paymentNotes';
import type { Arguments, Request } from './table';

/**
 * Either a reply or an error. Neither when there is nothing to do or to show: a logout or the
 * screen's own later question overtook the answer, or the same payment is on its way already.
 */
export type Outcome<Reply> = { reply?: Reply; error?: ApiError };

/** Sends a request from anywhere and keeps its state in the slice. Never throws. */
export async function run<Body, Reply>(
  row: Request<Body, Reply>,
  ...[given]: Arguments<Body>
): Promise<Outcome<Reply>> {
  const body = given as Body;
  if (row.order) return pay(row, body);
  const { outcome, hasLeft } = await exchange(row, body);
  return hasLeft ? {} : outcome;
}

const oncePerRow = async <Body, Reply>(
  row: Request<Body, Reply>,
  body: Body,
  send: () => Promise<Outcome<Reply>>,
) => (await oncePerOrder([row.slice, row.type, row.order?.(body)], send)) ?? {};

/** Opens the note; the function that it gives ends it and reads the payer's wallets anew. */
function begin({ unsure }: Request<never, unknown>) {
  const member = payer();
  const close = openNote(unsure?.message);
  return (news?: string) => {
    close(news);
    if (member && member === payer()) run(accountDetails);
  };
}

function newsOf(row: Request<never, unknown>, { reply, error }: Outcome<unknown>) {
  const { unsure, judged } = row;
  if (error === unsure || (judged && !error)) return unsure?.message;
  if (error) return `It was answered with an error: ${errorText(error)}`;
  return row.news?.(reply) ?? 'It was accepted. Open "Reports" and pull the list down to see it.';
}

const pay = <Body, Reply>(row: Request<Body, Reply>, body: Body) =>
  oncePerRow(row, body, async () => {
    const end = begin(row);
    const { outcome, hasLeft } = await exchange(row, body);
    end(hasLeft ? newsOf(row, outcome) : undefined);
    return hasLeft ? {} : outcome;
  });

/** Sends one request of a held payment; after a logout it sends nothing and gives nothing. */
export type Step = typeof run;

/**
 * Holds `order` from the first of its steps to the last: codes, uploads, requests. Gives nothing
 * where the same order is held already.
 * A payment of several requests sends each with `step` in place of `run`. One note then stands from
 * its first `payment` row to its end, and a member who leaves in between reads that row's `unsure`.
 */
export function holdPayment<Result>(order: unknown, steps: (step: Step) => Promise<Result>) {
  const visit = currentVisit();
  const hasLeft = () => visit !== currentVisit();
  let end: (() => void) | undefined;

  const step: Step = async (row, ...given) => {
    if (hasLeft()) return {};
    if (!row.order) return run(row, ...given);
    const body = given[0] as never;
    return oncePerRow(row, body, async () => {
      if (!end) {
        const close = begin(row);
        end = () => close(hasLeft() ? row.unsure?.message : undefined);
      }
      const { outcome } = await exchange(row, body);
      return hasLeft() ? {} : outcome;
    });
  };

  return oncePerOrder(['held', order], () => steps(step).finally(() => end?.()));
}
