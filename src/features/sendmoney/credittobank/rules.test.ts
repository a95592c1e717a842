/*
 * Checks the sums and the confirmation request of a bank transfer with tables of cases. Exact
 * matches on 0.3 hold because amounts are added in centavos; plain 0.1 + 0.2 would miss it.
 */
import { expect, test } from 'vitest';
import { confirmationOf, receiptTotal, summaryTotal } from './rules';

test.each([
  ['500', { C: '25.00', I: '5.00' }, 520, 525],
  ['500.50', { C: 25 }, 525.5, 525.5],
  ['0.10', { C: '0.20', I: '' }, 0.3, 0.3],
  ['750.25', {}, 750.25, 750.25],
])('the totals of %s with %j', (amount1, quote, summary, receipt) => {
  // With 500, a charge of 25 and a commission of 5, the summary gives 520 and the receipt 525.
  expect(summaryTotal({ amount1, quote })).toBe(summary);
  expect(receiptTotal({ amount1, quote })).toBe(receipt);
});

test.each([
  ['ZIVIZUDORU', 20],
  ['Zivizudoru', 0],
  ['OTHERS', 0],
  [undefined, 0],
])('a bank of the group %s gets %i further fields', (group, further) => {
  const fields = confirmationOf({
    sender: { ids: 1, loyaltycardno: 'S', birthplace: 'Iloilo' },
    beneficiary: { ids: 2, loyaltycardno: 'B' },
    amount1: '1',
    bankInfo: { group, accNumber: '1' },
    quote: { TN: 'T' },
  });
  expect(fields).toMatchObject({ transno: 'T', sender_id: 'S', bene_id: 'B' });
  // Keys with undefined values count too, so the sparse parties here still give 7 or 27.
  expect(Object.keys(fields)).toHaveLength(7 + further);
  if (further) expect(fields).toMatchObject({ sendermname: '', benemname: '' });
});
