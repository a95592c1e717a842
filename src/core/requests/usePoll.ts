import { useEffect, useRef } from 'react';
import { sessionNumber } from '@/core/store/store';
import { useIsMounted } from '@/core/useIsMounted';
import { type Outcome, run } from './run';
import type { Arguments, RequestDefinition } from './table';

type PollOptions<Reply> = {
  /** Milliseconds from a reply to the next request. */
  every: number;
  isDone: (outcome: Outcome<Reply>) => boolean;
};

/**
 * Returns a function that sends a query at once and repeats it, even while another page covers the
 * screen. It returns the last outcome, or an empty one if the screen closes, the session ends or
 * the function is called again.
 */
export function usePoll<Body, Reply>(definition: RequestDefinition<Body, Reply>) {
  const isMounted = useIsMounted();
  const stop = useRef<() => void>(undefined);
  useEffect(() => () => stop.current?.(), []);

  return ({ every, isDone }: PollOptions<Reply>, ...body: Arguments<Body>) =>
    new Promise<Outcome<Reply>>((resolve) => {
      const session = sessionNumber();
      let isFinished = false;
      let timer: ReturnType<typeof setTimeout>;

      function finish(outcome: Outcome<Reply> = {}) {
        isFinished = true;
        clearTimeout(timer);
        resolve(outcome);
      }
      async function sendNext() {
        if (!isMounted() || session !== sessionNumber()) return finish();
        const outcome = await run(definition, ...body);
        if (isFinished) return;
        if ((outcome.reply || outcome.error) && isDone(outcome)) return finish(outcome);
        timer = setTimeout(sendNext, every);
      }

      stop.current?.();
      stop.current = finish;
      sendNext();
    });
}
