import { expect, test } from 'vitest';
import {
  buildTransactPayload,
  formatErrors,
  formatMonthYearValue,
  getVisibleFields,
  prepareFields,
} from './rules';

const [pagibig, sss] = ['1245', 1260];

test.each([
  [pagibig, 'select2', '', 'payment_option'],
  [pagibig, 'select3', 'Payment Type', 'payment_type'],
  [pagibig, 'x', 'Borrower No.', 'account_no'],
  [pagibig, 'x', 'Middle Name', undefined],
  [pagibig, 'x', 'Mobile No.', 'mobile'],
  [pagibig, 'date1', 'Area Code', undefined],
  [pagibig, 'contact_no', 'Amount', undefined],
  [pagibig, 'x', 'Period Covered From', 'per_cov1'],
  [pagibig, 'x', 'Period Covered To', 'per_cov2'],
  [pagibig, 'x', 'Remarks', undefined],
  [sss, 'select2', '', 'individual_method'],
  [sss, 'Select3', 'Payment Type', 'payor_type'],
  [sss, 'x', 'PRN', 'account_no'],
  [sss, 'subscriberName', '', 'identifier'],
  [sss, 'x', 'Applicable Month To', 'applicable_month_to'],
  [sss, 'prn', 'AMOUNT', 'amount'],
])('%s: the field %s, "%s", is %s', (code, fieldName, fieldFormat, key) => {
  const fields = prepareFields(code, [{ fieldName, fieldFormat, regex: 'mark' }]);
  expect(fields).toHaveLength(code === sss ? 10 : 8);
  expect(fields.find(({ regex }) => regex)?.fieldName).toBe(key);
});

test("only Pag-IBIG uses the server's field widths", () => {
  const sent = [{ fieldName: 'accountno', fieldType: 'Text', fieldWidth: 14 }];
  expect(prepareFields(pagibig, sent)[3]).toMatchObject({ fieldType: 'Numeric', fieldWidth: 14 });
  expect(prepareFields(sss, sent)[5]).toMatchObject({ fieldWidth: 30 });
});

const newPrn = { payor_type: '1', individual_method: '3' };

test.each([
  [pagibig, '2', {}, 'payor_type payment_option account_no per_cov1 per_cov2 mobile'],
  [pagibig, '3', {}, 'payor_type account_no per_cov1 per_cov2 mobile'],
  [sss, '', newPrn, 'account_no identifier'],
  [sss, '1', { ...newPrn, payor_type: '2' }, 'payor_type membership_type account_no identifier'],
  [
    sss,
    '1',
    newPrn,
    'payor_type individual_method membership_type account_no identifier applicable_month_from applicable_month_to',
  ],
  [sss, '2', newPrn, 'membership_type loan_type account_no identifier'],
  [sss, '3', {}, 'membership_type account_no identifier'],
  [sss, '4', {}, 'account_no identifier'],
])('%s: payment type "%s" with %o shows %s', (code, payment_type, more, names) => {
  const shown = getVisibleFields(code, prepareFields(code, []), { payment_type, ...more });
  expect(shown.map(({ fieldName }) => fieldName).join(' ')).toBe(`payment_type ${names} amount`);
});

test.each([
  [pagibig, 'account_no', '1234-5678-9012', undefined],
  [pagibig, 'account_no', '12345678901', 'Pag-IBIG MID must be 12 digits'],
  [pagibig, 'per_cov1', '13 2025', undefined],
  [pagibig, 'per_cov2', '1 2025', 'Use MM YYYY format'],
  [pagibig, 'mobile', '0917 123 4567', undefined],
  [pagibig, 'mobile', '9171234567', 'Mobile number must be 11 digits starting with 09'],
  [pagibig, 'amount', '4.99', 'Minimum amount is 5'],
  [sss, 'amount', '.', 'Minimum amount is 5'],
  [sss, 'amount', '5', undefined],
  [sss, 'identifier', "D'Souza", 'Full name must be alphanumeric'],
  [sss, 'identifier', '-'.repeat(26), 'Full name must be 25 characters or less'],
  [sss, 'applicable_month_to', '01  2025', 'Use MM YYYY format'],
])('%s: %s "%s" shows the error %s', (code, name, text, message) => {
  expect(formatErrors(code, { [name]: text })[name]).toBe(message);
});

test.each([
  [pagibig, 'per_cov1', '01', '01'],
  [pagibig, 'per_cov1', '012', '01 2'],
  [sss, 'applicable_month_to', '01/20257', '01 2025'],
  [sss, 'per_cov1', '012025', '012025'],
])('%s: %s typed as %s is shown as %s', (code, name, typed, text) => {
  expect(formatMonthYearValue(code, name, typed)).toBe(text);
});

test.each([
  [
    pagibig,
    {
      payment_type: '3',
      payment_option: 'E',
      account_no: ' 1234-5678-9012',
      mobile: '0917 1234567',
    },
    {
      payment_type: '3',
      payor_type: '',
      payment_option: '',
      account_no: '1234-5678-9012',
      first_field: '1234-5678-9012',
      second_field: ' ',
      per_cov1: '',
      per_cov2: '',
      mobile: '09171234567',
    },
  ],
  [
    sss,
    {
      payment_type: '2',
      ...newPrn,
      loan_type: 'SL',
      applicable_month_to: '01 2025',
      account_no: '7',
    },
    {
      payment_type: '2',
      payor_type: '',
      individual_method: '',
      membership_type: '',
      loan_type: 'SL',
      account_no: '7',
      first_field: '7',
      second_field: '',
      subscriber_name: '',
      identifier: '',
      applicable_month_from: '',
      applicable_month_to: '',
    },
  ],
])('%s: the payload has every key, but no labels or hidden values', (code, entries, payload) => {
  const given = { ...entries, payment_type_ddname: 'Label', amount: '5' };
  expect(buildTransactPayload(code, given)).toEqual({ ...payload, amount: '5' });
});
