import { expect, test } from 'vitest';
import { isOnHold, isSameBeneficiary, receiptOf, withinBounds } from './rules';

const order = {
  senderDetails: {},
  beneficiaryDetails: {},
  amountParam: { amount: '500', currencyID: 6, newCurrency: 'Philippine Peso' },
  rateResponse: { SF: 25, TA: 525 },
};

test.each([
  [1, false],
  ['1', false],
  [2, true],
  ['2', true],
  [3, false],
])('a send answered with S %j is on hold: %s', (S, onHold) => {
  expect(isOnHold({ S })).toBe(onHold);
});

test.each([
  [{ TN: 'T1', RF: 'R1' }, 'T0', 'T1', ['Reference Number:', 'R1']],
  [{ RF: '' }, 'T0', 'T0', undefined],
  [{}, undefined, '', undefined],
])('the numbers on the receipt of %j', (sent, handed, number, otherNumber) => {
  expect(receiptOf(order, sent, handed)).toMatchObject({ number, otherNumber });
});

test('an amount must be between 1 and 40,000', () => {
  const typed = ['.', '0.99', '1', '40000', '40000.01'];
  expect(typed.filter((amount) => !withinBounds(amount))).toEqual(['1', '40000']);
});

test('leading zeros do not make a different beneficiary', () => {
  expect(isSameBeneficiary({ B_ID: '0042' }, { B_ID: 42 })).toBe(true);
  expect(isSameBeneficiary({ B_ID: '42' }, { B_ID: '420' })).toBe(false);
});
