import { isAppActive } from './appState';

/** Android runs no timers while the app is in the background, although replies still arrive. */
export const areTimersRunning = isAppActive;

/** Only browsers wait: when a page closes, its cancelled requests would seem to have failed. */
export const unlessPageCloses = (work: () => void) => work();
