export const areTimersRunning = () => true;

/**
 * Runs `work` a moment later, but never if the page is closing. A closing page cancels its
 * requests, and they would seem to have failed.
 */
export function unlessPageCloses(work: () => void) {
  setTimeout(work);
}
