export const areTimersRunning = () => true;

/**
 * Runs `work` in a timer. A closing page cancels its requests, which looks like a failure, but it
 * runs no more timers.
 */
export function unlessPageCloses(work: () => void) {
  setTimeout(work);
}
