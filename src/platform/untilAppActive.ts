import { isAppActive, onAppForeground } from './appState';

export const untilNextForeground = () =>
  new Promise<void>((resolve) => {
    const unsubscribe = onAppForeground(() => {
      unsubscribe();
      resolve();
    });
  });

export async function untilAppActive() {
  if (!isAppActive()) await untilNextForeground();
}
