import { expect, test } from 'vitest';
import { atLeast } from './amount';

test('a minimum accepts its own amount, and refuses less and text that is not a number', () => {
  const rule = atLeast(100, 'Too little.');
  expect(['100', '100.00', '100.05'].map((amount) => rule(amount, {}))).toEqual([
    false,
    false,
    false,
  ]);
  for (const amount of ['99.99', '0', '.']) expect(rule(amount, {})).toBe('Too little.');
});
