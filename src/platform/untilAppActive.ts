import { isAppActive, onAppForeground } from './appState';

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
