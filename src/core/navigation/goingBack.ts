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
 * Goes back for the back key or the header's arrow, and runs the callback of `ifLeftUnread` if the
 * member has left too soon.
 */
export function runBackAction(goBack: () => void) {
  const screen = newScreen;
  const isUnread = screen && screen.key === currentKey() && Date.now() - screen.seenSince < 1000;
  goBack();
  // Some screens only ask a question when the member goes back, and stay open.
  if (isUnread && screen.key !== currentKey()) screen.onLeft();
}
