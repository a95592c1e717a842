import { expect, test } from 'vitest';
import { canPayOut, type Filters, filtered, noFilters } from './plans/ledger';
import { isClosed, mayBid } from './properties/records';

test.each([
  [50000, 0, true],
  ['50000.00', undefined, true],
  ['50,000.00', '0.00', true],
  ['49999.99', '0.00', false],
  [0, 1, true],
  ['none', 'none', false],
  [undefined, undefined, false],
])('a balance of %s with bids of %s allows bidding: %s', (balance, bids, opens) => {
  expect(mayBid({ availableRavenholtWallet: balance, totalCurrentBid: bids })).toBe(opens);
});

test('a property is closed only if the remaining amount is 0', () => {
  const amounts = [0, '0', '0.00', '0.01', '', 'soon', undefined];
  const closed = amounts.filter((available_investment) => isClosed({ available_investment }));
  expect(closed).toEqual([0, '0', '0.00']);
});

const ledger = [
  { id: 'a', tracking_no: 'SF-100', status: 'ACTIVE', posting_time: '2025-03-01 00:00:00' },
  { id: 'b', tracking_no: 'SF-200', status: 'Active', posting_time: '2025-03-01 23:59:59' },
  { id: 'c', tracking_no: 'SF-210', status: 'On-Hold', posting_time: '2025-03-02 08:00:00' },
  { id: 'd' },
];

test.each<[Partial<Filters>, string]>([
  [{}, 'abcd'],
  [{ search: 'f-2' }, 'bc'],
  [{ search: 'undefined' }, ''],
  [{ status: 'Active' }, 'ab'],
  [{ from: '2025-03-02' }, 'abcd'],
  [{ to: '2025-02-01' }, 'abcd'],
  [{ from: '2025-03-01', to: '2025-03-01' }, 'ab'],
  [{ from: '2025-03-01', to: '2025-03-02', search: '2', status: 'On-Hold' }, 'c'],
])('the filters %o keep "%s"', (filters, ids) => {
  const kept = filtered(ledger, { ...noFilters, ...filters });
  expect(kept.map(({ id }) => id).join('')).toBe(ids);
});

test.each([
  ['ACTIVE', 'MATURE', true],
  ['Active', 'MATURE', false],
  ['ACTIVE', 'MATURED', false],
])('%s and %s can be paid out: %s', (status, maturity_status, can) => {
  expect(canPayOut({ id: 'a', status, maturity_status })).toBe(can);
});
