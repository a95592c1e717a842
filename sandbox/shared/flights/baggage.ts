import { refuse } from '../../core/refusal.ts';

export const baggage = [
  'Select baggage',
  'No check-in baggage',
  '15;350.50',
  '20;520.75',
  '32;1150',
];

export function bagPrice(index: number, isAllowed: boolean) {
  if (isAllowed ? index < 1 || index >= baggage.length : index !== 0) refuse('Invalid baggage.');
  return index > 1 ? Math.round(Number(baggage[index].split(';')[1]) * 100) : 0;
}
