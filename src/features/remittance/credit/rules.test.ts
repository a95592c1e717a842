import { expect, test } from 'vitest';
import { isAmount } from '@/core/money';
import { totalsOf } from './rules';

test.each([
  ['100', 15, '115.00', '115'],
  ['250.50', '10', '260.50', '260.5'],
  ['0.1', 0.2, '0.30', '0.3'],
  ['1000.', 0, '1000.00', '1000'],
])('%s and a charge of %s total %s, on the receipt %s', (amount, charge, summary, receipt) => {
  expect(totalsOf(amount, charge)).toEqual({ summary, receipt });
});

test.each([undefined, null, '', ' ', '.', 'free'])('%j is not an amount', (amount) => {
  expect(isAmount(amount)).toBe(false);
});
