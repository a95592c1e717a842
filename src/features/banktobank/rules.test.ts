import { expect, test } from 'vitest';
import { formatNetbankBanks } from './banks';
import { isOfAge } from './registration/fields';
import {
  amountError,
  getNetbankTransactionFailureMessage,
  getNetbankTransactionSuccessMessage,
  isNetbankTransactionSuccessful,
  listedTransfers,
} from './rules';

const banks = {
  N: { settlement_rail: { PESONET: {} } },
  Z: {
    full_name: 'Zamba',
    swift_bic: 'ZBIC',
    settlement_rail: { INSTAPAY: { bank_code: 'I1' }, PESONET: { bank_code: 'P1' } },
  },
  A: { full_name: 'agila', swift_bic: 'ABIC', settlement_rail: { PESONET: {} } },
  M: { full_name: 'Mayon' },
};

test.each([
  ['instapay', ['Zamba I1 ZBIC']],
  ['PESONET', ['agila ABIC ABIC', 'Zamba P1 ZBIC', ' N N']],
  [undefined, ['agila ABIC ABIC', 'Mayon M M', 'Zamba ZBIC ZBIC', ' N N']],
])('the banks of the rail %s', (rail, listed) => {
  expect(formatNetbankBanks(banks, rail).map((bank) => Object.values(bank).join(' '))).toEqual(
    listed,
  );
});

test.each([
  ['.', 'INSTAPAY', 'This field is required.'],
  ['99.99', 'PESONET', 'Amount must not be less than 100.00'],
  ['100', 'INSTAPAY', undefined],
  ['50000', 'INSTAPAY', undefined],
  ['50000.01', 'INSTAPAY', 'Amount must not be more than 50,000'],
  ['50000.01', 'PESONET', undefined],
] as const)('the amount %s over %s', (amount, rail, problem) => {
  expect(amountError(amount, rail)).toBe(problem);
});

test.each([
  [' Transaction CREATED', 'FORSETTLEMENT', undefined, 'Transaction For Settlement'],
  ['transaction created', undefined, undefined, 'Transaction Created'],
  ['transaction created', 'PENDING', undefined, 'Transaction Pending'],
  ['', 'processing', undefined, 'Transaction Processing'],
  [undefined, undefined, undefined, 'Transaction Successful'],
  ['Transaction failed', 'settled', undefined, 'Transaction failed'],
  ['Transaction failed', 'PENDING', undefined, 'Transaction Failed'],
  ['transaction created', 'REJECTED', ' 1234 No account', 'Transaction Failed (Error Code 1234)'],
  ['', 'rejected', 'AC01 1234', 'Transaction Failed'],
  ['Queued', 'FAILED', undefined, 'Transaction Failed'],
])('the status line for "%s", %s, %s', (message, status, detail, line) => {
  const status_details = [
    { status: 'Pending', message: '99 Sent' },
    { status: 'rejected', message: detail },
  ];
  const reply = { message, data: { status, status_details } };
  const lineOf = isNetbankTransactionSuccessful(reply)
    ? getNetbankTransactionSuccessMessage
    : getNetbankTransactionFailureMessage;
  expect(lineOf(reply)).toBe(line);
});

test.each([
  ['2008-06-15', '2026-06-15', true],
  ['2008-06-16', '2026-06-15', false],
  ['2008-02-29', '2026-02-28', false],
  ['2008-02-29', '2026-03-01', true],
])('born %s, of age on %s: %s', (born, day, isAdult) => {
  expect(isOfAge(born, day)).toBe(isAdult);
});

test('the history lists transfers with a reference and an amount, newest first', () => {
  const entries = [
    { trackingNo: 'old', i2i_reference: 'a', amount: 100, createdAt: '2026-01-02 08:00' },
    { trackingNo: 'no reference', amount: 100, createdAt: '2026-01-05 08:00' },
    { trackingNo: 'nothing', i2i_reference: 'b', amount: 0, createdAt: '2026-01-05 08:00' },
    { trackingNo: 'no amount', i2i_reference: 'c', createdAt: '2026-01-05 08:00' },
    { trackingNo: 'new', i2i_reference: 'd', amount: '250.50', createdAt: '2026-01-03 08:00' },
  ];
  expect(listedTransfers(entries).map(({ trackingNo }) => trackingNo)).toEqual(['new', 'old']);
});
