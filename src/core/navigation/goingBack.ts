let opened: { at: number; tell: () => void } | undefined;

/** Calls back if the member goes back within a second, by the back key or the header's arrow. */
export function ifLeftAtOnce(tell: () => void) {
  opened = { at: Date.now(), tell };
}

/** Called for each press of the back key or of the header's arrow, but not for a page's own buttons. */
export function noteGoingBack() {
  const last = opened;
  opened = undefined;
  if (last && Date.now() - last.at < 1000) last.tell();
}
