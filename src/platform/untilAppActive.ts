import { isAppActive, onAppForeground } from './appState';

/** Waits until the member returns from another app. */
export const untilNextForeground = () =>
  new Promise<void>((resolve) => {
    const unsubscribe = onAppForeground(() => {
      unsubscribe();
      resolve();
    });
  });

/** Waits until the app is in the foreground. */
export async function untilAppActive() {
  if (!isAppActive()) await untilNextForeground();
}
