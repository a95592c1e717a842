const minute = 60;

/** Seconds until a new OTP can be requested: at most 60, even if the phone's clock is wrong. */
export function secondsToResend(sentAt: string | undefined, now: number): number {
  const left = Math.ceil((Date.parse(sentAt ?? '') - now) / 1000) + minute;
  return Number.isNaN(left) ? minute : Math.min(minute, Math.max(0, left));
}
