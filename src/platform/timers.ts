import { isAppActive } from './appState';

/** Android runs no timers while the app is in the background, although replies still arrive. */
export const areTimersRunning = isAppActive;

/** Runs `work` at once: only browsers have pages that close. */
export const unlessPageCloses = (work: () => void) => work();
