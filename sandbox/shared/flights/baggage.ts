import { refuse } from '../../core/refusal.ts';

export const baggage = [
  'Select baggage',
  'No check-in baggage',
  '15;350.50',
  '20;520.75',
  '32;1150',
];

export function bagPrice(place: number, isDue: boolean) {
  if (isDue ? place < 1 || place >= baggage.length : place !== 0) refuse('INVALID BAGGAGE');
  return place > 1 ? Math.round(Number(baggage[place].split(';')[1]) * 100) : 0;
}
