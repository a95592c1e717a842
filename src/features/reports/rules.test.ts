import { expect, test } from 'vitest';
import { detailsOf, labelOf, type ReportRow, totalOf } from './rules';

test.each<[string, ReportRow, string]>([
  [
    'money sent',
    { transType: 'wenzo to wenzo', balanceBefore: 100, balanceAfter: '20.5' },
    'Send money',
  ],
  [
    'money received',
    { transType: 'wenzo to wenzo', balanceBefore: '9.00', balanceAfter: '10.00' },
    'Receive money',
  ],
  [
    'an unchanged balance',
    { transType: 'wenzo to wenzo', balanceBefore: 5, balanceAfter: 5 },
    'Wenzo to wenzo',
  ],
  ['any other type', { transType: 'BUY Load' }, 'Buy load'],
  ['no type', {}, ''],
])('the label of %s', (_, row, label) => {
  expect(labelOf(row)).toBe(label);
});

const row: ReportRow = {
  transType: 'buy load',
  trackingNumber: 'CV1',
  createdAt: '2026-03-05T21:04:09',
  amount: '1000.50',
  charge: 10,
  income: 0,
  balanceBefore: 5000,
  balanceAfter: 3989.5,
};

const lines = (changes: ReportRow) => detailsOf({ ...row, ...changes }).split('\n');

test('the details of an ordinary transaction, with unchanged values', () => {
  expect(lines({})).toEqual([
    'Tracking Number: CV1',
    'Transaction Type: buy load',
    'Date & Time: 2026-03-05 09:04:09 PM',
    'Amount: 1000.50',
    'Charge: 10',
    'Total Amount: 1,010.50',
    'Balance Before: 5000',
    'Balance After: 3989.5',
  ]);
});

test.each<[string, ReportRow, string[]]>([
  [
    'with income',
    { income: '2.50' },
    ['Amount: 1000.50', 'Charge: 10', 'Income: 2.50', 'Total Amount: 1,010.50'],
  ],
  [
    'of a ticket',
    { transType: 'ticketing', income: 80 },
    ['Base Fare: 1000.50', 'Total Amount: 1,010.50'],
  ],
  ['without charge', { charge: undefined }, ['Amount: 1000.50', 'Total Amount: 1,000.50']],
  ['with an unreadable amount', { amount: 'n/a' }, ['Amount: n/a', 'Charge: 10']],
])('the sums %s', (_, changes, sums) => {
  expect(lines(changes).slice(3, -2)).toEqual(sums);
});

test('unreadable amounts and dates are not shown', () => {
  for (const amount of ['n/a', ' ', null, undefined]) expect(totalOf({ amount })).toBe('');
  expect(detailsOf({ createdAt: 'yesterday' })).toBe('');
});
