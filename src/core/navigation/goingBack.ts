import { navigationRef } from './untypedNavigation';

let opened: { route: string; at: number; tell: () => void } | undefined;

/**
 * Call this when a screen opens by itself: `tell` runs if the member leaves it within a second, by
 * the back key or the header's arrow.
 */
export function ifLeftAtOnce(route: string, tell: () => void) {
  opened = { route, at: Date.now(), tell };
}

/** Called before each press of the back key or of the header's arrow takes effect. */
export async function noteGoingBack() {
  const last = opened;
  const isOpen = () => navigationRef.getCurrentRoute()?.name === last?.route;
  if (!last || !isOpen() || Date.now() - last.at >= 1000) return;
  await undefined;
  // Some screens ask a question first, and stay.
  if (!isOpen()) last.tell();
}
