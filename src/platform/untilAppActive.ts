import { isAppActive, onAppForeground } from './appState';

/** Waits until the member comes back from another app. */
export const untilNextForeground = () =>
  new Promise<void>((resolve) => {
    const stop = onAppForeground(() => {
      stop();
      resolve();
    });
  });

/** Waits until the member can see the app. */
export async function untilAppActive() {
  if (!isAppActive()) await untilNextForeground();
}
