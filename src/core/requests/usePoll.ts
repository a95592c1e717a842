import { useEffect, useRef } from 'react';
import { sessionNumber } from '@/core/store/store';
import { useIsMounted } from '@/core/useIsMounted';
import { type Outcome, run } from './run';
import type { Arguments, RequestDefinition } from './table';

type PollOptions<Reply> = {
  /** Milliseconds from an answer to the next question. */
  every: number;
  /** Hears each reply and each error, and says whether that was the last. */
  isDone: (outcome: Outcome<Reply>) => boolean;
};

/**
 * Gives a function that asks at once and then again and again, also under another page. It gives the
 * last outcome; or an empty one, when the screen closed, the session ended or it was called anew.
 */
export function usePoll<Body, Reply>(definition: RequestDefinition<Body, Reply>) {
  const isMounted = useIsMounted();
  const stop = useRef<() => void>(undefined);
  useEffect(() => () => stop.current?.(), []);

  return ({ every, isDone }: PollOptions<Reply>, ...body: Arguments<Body>) =>
    new Promise<Outcome<Reply>>((resolve) => {
      const session = sessionNumber();
      let isOver = false;
      let next: ReturnType<typeof setTimeout>;

      function end(outcome: Outcome<Reply> = {}) {
        isOver = true;
        clearTimeout(next);
        resolve(outcome);
      }
      async function ask() {
        if (!isMounted() || session !== sessionNumber()) return end();
        const outcome = await run(definition, ...body);
        if (isOver) return;
        if ((outcome.reply || outcome.error) && isDone(outcome)) return end(outcome);
        next = setTimeout(ask, every);
      }

      stop.current?.();
      stop.current = end;
      ask();
    });
}
