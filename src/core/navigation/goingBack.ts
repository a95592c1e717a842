import { untilAppActive } from '@/platform/untilAppActive';
import { navigationRef } from './untypedNavigation';

const currentKey = () => navigationRef.getCurrentRoute()?.key;

/** The last screen that opened by itself, such as a receipt. */
let newScreen: { key?: string; seenSince: number; onLeft: () => void } | undefined;

/** Calls back if the member goes back within a second, too soon to have read the current screen. */
export async function ifLeftUnread(onLeft: () => void) {
  const key = currentKey();
  await untilAppActive();
  newScreen = { key, seenSince: Date.now(), onLeft };
}

/**
 * Use this for the back key and the header's arrow, so that the callback of `ifLeftUnread` can run.
 */
export function runBackAction(goBack: () => void) {
  const screen = newScreen;
  const isUnread = screen && screen.key === currentKey() && Date.now() - screen.seenSince < 1000;
  goBack();
  // Some screens only ask a question when the member goes back, and stay open.
  if (isUnread && screen.key !== currentKey()) screen.onLeft();
}
