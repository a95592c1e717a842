import { isAppActive, onAppForeground } from './appState';

/** Waits until the member returns from another app. */
export const untilNextForeground = () =>
  new Promise<void>((resolve) => {
    const stop = onAppForeground(() => {
      stop();
      resolve();
    });
  });

export async function untilAppActive() {
  if (!isAppActive()) await untilNextForeground();
}
