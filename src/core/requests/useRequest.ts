import { useEffect, useEffectEvent, useState } from 'react';
import { useSelector } from 'react-redux';
import { showError } from '@/core/errors';
import type { AppState } from '@/core/store/store';
import { useIsOpen } from '@/core/useIsOpen';
import { type Outcome, run } from './run';
import type { Arguments, Request, RequestState } from './table';

/**
 * A request for a screen that awaits its own call.
 * `send` shows a failure itself and then gives nothing; `attempt` leaves the error to the caller.
 */
export function useRequest<Body, Reply>(row: Request<Body, Reply>) {
  const [running, setRunning] = useState(0);
  const isOpen = useIsOpen();

  async function attempt(...body: Arguments<Body>): Promise<Outcome<Reply>> {
    setRunning((count) => count + 1);
    const outcome = await run(row, ...body);
    setRunning((count) => count - 1);
    return row.isQuery && !isOpen() ? {} : outcome;
  }

  async function send(...body: Arguments<Body>): Promise<Reply | undefined> {
    const { reply, error } = await attempt(...body);
    if (error) showError(error);
    return reply;
  }

  return { busy: running > 0, send, attempt };
}

/**
 * The reply to a question that is asked as the screen opens, and again with `ask`.
 * Until it is settled there is none; a `silent` one fails without a message.
 */
export function useReply<Reply>(row: Request<undefined, Reply>, { silent = false } = {}) {
  const [outcome, setOutcome] = useState<Outcome<Reply>>();
  const { attempt } = useRequest(row);

  async function ask() {
    setOutcome(undefined);
    const next = await attempt();
    const isOvertaken = Object.keys(next).length === 0;
    if (isOvertaken) return;
    setOutcome(next);
    if (next.error && !silent) showError(next.error);
  }

  const open = useEffectEvent(ask);
  useEffect(() => void open(), []);

  return { ...outcome, busy: !outcome, ask };
}

/** What the store holds of a request, for screens that did not send it themselves. */
export function useRequestState<Body, Reply>(row: Request<Body, Reply>) {
  const state = useSelector((store: AppState) => store[row.slice][row.key]) as RequestState;
  const hasReply = Object.keys(state.data ?? {}).length > 0;
  return { ...state, reply: hasReply ? row.send.read(state.data) : undefined };
}
