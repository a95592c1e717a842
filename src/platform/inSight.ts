import { isInSight, whenBack } from './appState';

/** Waits until the member comes back from another app. */
export const nextReturn = () =>
  new Promise<void>((resolve) => {
    const stop = whenBack(() => {
      stop();
      resolve();
    });
  });

/** Waits until the member can see the app. */
export async function inSight() {
  if (!isInSight()) await nextReturn();
}
