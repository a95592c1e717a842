import { Validators } from '@/core/validators';
import { textOf } from '../records';
import {
  type Agency,
  accountNames,
  accountOf,
  amount,
  dropDown,
  firstOf,
  monthYear,
  payorType,
} from './agency';

const { numberOnly } = Validators;

export const PAGIBIG_BILLER_CODE = 1245;

export const pagibig: Agency = {
  fields: [
    dropDown('payment_type', 'Payment Type', {
      1: 'Pag-IBIG Contribution',
      2: 'Housing Loan',
      3: 'MP2 Savings',
      4: 'Short Term Loan',
    }),
    payorType,
    {
      ...dropDown('payment_option', 'Payment Option', {
        E: 'Excess Amount Applied to Principal',
        R: 'Excess Amount Applied to Regular Amortization',
      }),
      isVisible: ({ payment_type }) => textOf(payment_type) === '2',
    },
    {
      fieldName: 'account_no',
      fieldFormat: 'Pag-IBIG MID',
      fieldType: 'Numeric',
      fieldWidth: 12,
      fieldPlaceholder: '12-digit MID',
      validate: (text) => numberOnly(text).length !== 12 && 'Pag-IBIG MID must be 12 digits',
    },
    monthYear('per_cov1', 'Period Covered From'),
    monthYear('per_cov2', 'Period Covered To'),
    {
      fieldName: 'mobile',
      fieldFormat: 'Mobile Number',
      fieldType: 'Numeric',
      fieldWidth: 11,
      fieldPlaceholder: '09XXXXXXXXX',
      validate: (text) =>
        !/^09\d{9}$/.test(numberOnly(text)) && 'Mobile number must be 11 digits starting with 09',
    },
    amount,
  ],

  keyOf({ name, label, has }) {
    const is = (...names: string[]) => names.includes(name);
    const isAccount = (has('membership') || has('borrower') || has('mid')) && !has('name');
    if (is('payment_type', 'select1') || has('payment type')) return 'payment_type';
    if (is('select3') || has('payor')) return 'payor_type';
    if (is('payment_option', 'select2') || has('payment option')) return 'payment_option';
    if (is(...accountNames) || isAccount) return 'account_no';
    if (has('mobile')) return 'mobile';
    if (is('area_code', 'contact_number', 'contact_no')) return undefined;
    if (has('area code') || has('contact number')) return undefined;
    if (is('per_cov1', 'date1') || has('period', 'from')) return 'per_cov1';
    if (is('per_cov2', 'date2') || has('period', 'to')) return 'per_cov2';
    if (is('amount') || label === 'amount') return 'amount';
  },

  usesServerWidth: true,

  payload: (entries) => ({
    account_no: accountOf(entries),
    first_field: accountOf(entries),
    second_field: firstOf(entries, 'identifier', 'accountName') || ' ',
    mobile: numberOnly(firstOf(entries, 'mobile', 'mobileno')),
  }),
};
