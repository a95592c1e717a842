import { expect, test } from 'vitest';
import { describePayment, formatMoney, sumAmounts, toCentavos, toFixedAmount } from './money';

test.each([
  ['1,234.5', 123450],
  ['.5', 50],
  ['12.', 1200],
  [1.005, 101],
  ['-2.345', -235],
  [0, 0],
  ['', 0],
  [undefined, 0],
  ['.', Number.NaN],
  ['12abc', Number.NaN],
  ['Infinity', Number.POSITIVE_INFINITY],
  [1e-7, 0],
])('%j is %d centavos', (amount, expected) => {
  expect(toCentavos(amount)).toBe(expected);
});

test('sums have no rounding errors', () => {
  expect(sumAmounts('0.1', 0.2)).toBe(0.3);
  expect(sumAmounts('1,000.10', '15', undefined)).toBe(1015.1);
  expect(sumAmounts('10', 'free')).toBeNaN();
});

test.each([
  ['1234567.8', '1,234,567.80', '1234567.80'],
  [-1000, '-1,000.00', '-1000.00'],
  [999, '999.00', '999.00'],
  [null, '0.00', '0.00'],
  ['free', '–', ''],
])('%j is shown as %s and sent as %s', (amount, shown, sent) => {
  expect(formatMoney(amount)).toBe(shown);
  expect(toFixedAmount(amount)).toBe(sent);
});

test('the description of a payment leaves out an unknown amount', () => {
  const named = ['50', undefined, 'ask'].map((amount) => describePayment('Load', amount, 'HKD '));
  expect(named).toEqual(['Load, HKD 50.00', 'Load', 'Load']);
});
