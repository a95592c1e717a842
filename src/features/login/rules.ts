const minute = 60;

/** A new OTP can be requested after a minute, and no later even if the phone's clock is wrong. */
export function secondsToResend(sentAt: string | undefined, now: number): number {
  const left = Math.ceil((Date.parse(sentAt ?? '') - now) / 1000) + minute;
  return Number.isNaN(left) ? minute : Math.min(minute, Math.max(0, left));
}
