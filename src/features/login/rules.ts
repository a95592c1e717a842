const minute = 60;

/** A new code may be asked for a minute after the last; a phone whose clock is wrong waits no longer. */
export function secondsToResend(sentAt: string | undefined, now: number): number {
  const left = Math.ceil((Date.parse(sentAt ?? '') - now) / 1000) + minute;
  return Number.isNaN(left) ? minute : Math.min(minute, Math.max(0, left));
}
