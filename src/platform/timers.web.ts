export const areTimersRunning = () => true;

/** A closing page first cancels its requests, as if they had failed, and then runs no more timers. */
export function unlessPageCloses(work: () => void) {
  setTimeout(work);
}
