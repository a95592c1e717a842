import { useEffect, useRef } from 'react';
import { currentVisit } from '@/core/store/store';
import { useIsOpen } from '@/core/useIsOpen';
import { type Outcome, run } from './run';
import type { Arguments, Request } from './table';

type Rhythm<Reply> = {
  /** Milliseconds between two questions; one is skipped while the last is unanswered. */
  every: number;
  /** Hears each reply and each error, and says whether that was the last. */
  until: (outcome: Outcome<Reply>) => boolean;
};

/**
 * Gives a function that asks at once and then again and again, also under another page. It gives the
 * last outcome; or an empty one, when the screen closed, the session ended or it was called anew.
 */
export function usePoll<Body, Reply>(row: Request<Body, Reply>) {
  const isOpen = useIsOpen();
  const stop = useRef<() => void>(undefined);
  useEffect(() => () => stop.current?.(), []);

  return ({ every, until }: Rhythm<Reply>, ...body: Arguments<Body>) =>
    new Promise<Outcome<Reply>>((resolve) => {
      const visit = currentVisit();
      let state: 'idle' | 'asking' | 'over' = 'idle';

      function end(outcome: Outcome<Reply> = {}) {
        state = 'over';
        clearInterval(timer);
        resolve(outcome);
      }
      function hear(outcome: Outcome<Reply>) {
        if (state === 'over') return;
        state = 'idle';
        if ((outcome.reply || outcome.error) && until(outcome)) end(outcome);
      }
      function tick() {
        if (!isOpen() || visit !== currentVisit()) return end();
        if (state !== 'idle') return;
        state = 'asking';
        run(row, ...body).then(hear);
      }

      const timer = setInterval(tick, every);
      stop.current?.();
      stop.current = end;
      tick();
    });
}
