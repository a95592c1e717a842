import { isAppActive } from './appState';

/** Android runs no timers while the app is in the background, although replies still arrive. */
export const areTimersRunning = isAppActive;

/** A phone closes an app without cancelling its requests first, so there is no reason to wait. */
export const unlessPageCloses = (work: () => void) => work();
