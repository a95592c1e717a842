import { isAppActive } from './appState';

/** Android runs no timers while the app is in the background, although replies still arrive. */
export const areTimersRunning = isAppActive;

/** Runs `work` at once. Only browsers delay it, because a closing page cancels its requests. */
export const unlessPageCloses = (work: () => void) => work();
