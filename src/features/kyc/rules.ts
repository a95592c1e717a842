import { utcMidnight } from '@/core/dates';
import type { FaceCentre } from '@/platform/recognisers';

const levelNames: Record<string, string> = {
  1: 'PINOY DEALER',
  2: 'SUB DEALER',
  3: 'FREE ACCOUNT',
  4: 'VISA RETAILER',
  5: 'FREE ACCOUNT',
  6: 'GLOBAL DEALER',
  7: 'HUB/RCBC/CORPO',
  14: 'TANGIBLE DEALER(PINOY)',
  15: 'TANGIBLE GLOBAL',
  16: 'CORVANE PAYMENT CENTER',
};

export const userLevelName = (level: string | number = '') => levelNames[level] ?? '';

/** An ID whose text contains all `names` gives "SEMI", a higher level than "BASIC". */
export function kycLevelOf(text: string, ...names: (string | undefined)[]) {
  const found = names.every((name) => name && text.toLowerCase().includes(name.toLowerCase()));
  return found ? 'SEMI' : 'BASIC';
}

const manilaOffset = 8 * 60 * 60 * 1000;
const day = 24 * 60 * 60 * 1000;

/**
 * The day of a saved birth date. This app saves midnight UTC of that day; other records have the
 * time at which the date was picked in the Philippines.
 */
export function birthDay(saved = ''): string {
  const time = Date.parse(saved);
  if (Number.isNaN(time)) return '';
  return new Date(time % day === 0 ? time : time + manilaOffset).toISOString().slice(0, 10);
}

/** An unchanged birth date is sent exactly as it was saved. */
export const birthDate = (picked: string, saved?: string): string =>
  saved && picked === birthDay(saved) ? saved : utcMidnight(picked);

type Size = { width: number; height: number };

export function isInOval(face: FaceCentre | undefined, { width, height }: Size): boolean {
  if (!face) return false;
  const x = face.boundingCenterX / width;
  const y = face.boundingCenterY / height;
  return x >= 0.35 && x <= 0.71 && y >= 0.3 && y <= 0.45;
}

export const countdownSeconds = 5;

/** Seconds until the selfie is taken. The countdown restarts if the face leaves the oval. */
export const nextCount = (left: number, isInPlace: boolean) =>
  isInPlace ? Math.max(left - 1, 0) : countdownSeconds;
