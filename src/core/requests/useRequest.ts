import { useEffect, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import { useErrorHandler } from '@/core/errors';
import type { AppState } from '@/core/store/store';
import { type Outcome, run } from './run';
import type { Request, RequestState } from './table';

type Arguments<Body> = [Body] extends [undefined] ? [] : [body: Body];

/**
 * A request for a screen that awaits its own call.
 * `send` shows a failure itself and then gives nothing; `attempt` leaves the error to the caller.
 */
export function useRequest<Body, Reply>(row: Request<Body, Reply>) {
  const [running, setRunning] = useState(0);
  const showError = useErrorHandler();
  const open = useRef(true);
  useEffect(() => {
    open.current = true;
    return () => {
      open.current = false;
    };
  }, []);

  async function attempt(...body: Arguments<Body>): Promise<Outcome<Reply>> {
    setRunning((count) => count + 1);
    const outcome = await run(row, ...body);
    setRunning((count) => count - 1);
    return row.isQuery && !open.current ? {} : outcome;
  }

  async function send(...body: Arguments<Body>): Promise<Reply | undefined> {
    const { reply, error } = await attempt(...body);
    if (error) showError(error);
    return reply;
  }

  return { busy: running > 0, send, attempt };
}

/** What the store holds of a request, for screens that did not send it themselves. */
export function useRequestState<Body, Reply>(row: Request<Body, Reply>) {
  const state = useSelector((store: AppState) => store[row.slice][row.key]) as RequestState;
  const hasReply = Object.keys(state.data ?? {}).length > 0;
  return { ...state, reply: hasReply ? row.send.read(state.data) : undefined };
}
