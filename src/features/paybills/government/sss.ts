import { type Entries, textOf } from '../records';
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

export const SSS_BILLER_CODE = 1260;

const typeOf = (entries: Entries) => textOf(entries.payment_type);
const isContribution = (entries: Entries) => typeOf(entries) === '1';
const isIndividual = (entries: Entries) =>
  isContribution(entries) && textOf(entries.payor_type) === '1';
const needsNewPrn = (entries: Entries) =>
  isIndividual(entries) && textOf(entries.individual_method) === '3';

const knownNames = {
  payment_type: ['payment_type', 'select1'],
  payor_type: ['payor_type', 'select3'],
  individual_method: ['individual_method', 'select2'],
  membership_type: ['membership_type'],
  loan_type: ['loan_type'],
  account_no: accountNames,
  identifier: ['identifier', 'accountname', 'subscribername'],
  applicable_month_from: ['applicable_month_from', 'date1'],
  applicable_month_to: ['applicable_month_to', 'date2'],
  amount: ['amount'],
};

export const sss: Agency = {
  fields: [
    dropDown('payment_type', 'Payment Type', {
      1: 'Contribution',
      2: 'Member Loan',
      3: 'Real-Estate Loan',
      4: 'P.E.S.O. Fund',
      5: 'Miscellaneous',
    }),
    { ...payorType, isVisible: isContribution },
    {
      ...dropDown('individual_method', 'Individual Method', {
        1: 'Validate PRN',
        3: 'Generate New PRN',
      }),
      isVisible: isIndividual,
    },
    {
      ...dropDown('membership_type', 'Membership Type', {
        1: 'Individual',
        2: 'Voluntary Paying',
        3: 'Self-Employed',
        4: 'Overseas Contract Worker',
        5: 'Non-working Spouse',
        6: 'Farmers and Fisherman',
        7: 'Employer',
      }),
      isVisible: (entries) => !['', '4'].includes(typeOf(entries)),
    },
    {
      ...dropDown('loan_type', 'Loan Type', {
        SL: 'Salary Loan',
        CL: 'Calamity Loan',
        EL: 'Educational Loan',
        RL: 'Restructuring Loan',
      }),
      isVisible: (entries) => typeOf(entries) === '2',
    },
    {
      fieldName: 'account_no',
      fieldFormat: 'SS Number / Loan Account / PRN',
      fieldType: 'Numeric',
      fieldWidth: 30,
    },
    {
      fieldName: 'identifier',
      fieldFormat: 'Full Name',
      fieldType: 'Text',
      fieldWidth: 25,
      validate: (text) =>
        text.length > 25
          ? 'Full name must be 25 characters or less'
          : /[^a-z\d ]/i.test(text) && 'Full name must be alphanumeric',
    },
    { ...monthYear('applicable_month_from', 'Applicable Month From'), isVisible: needsNewPrn },
    { ...monthYear('applicable_month_to', 'Applicable Month To'), isVisible: needsNewPrn },
    amount,
  ],

  keyOf({ name, label, has }) {
    const named = Object.entries(knownNames).find(([, names]) => names.includes(name));
    if (named) return named[0];
    if (label === 'amount') return 'amount';
    if (has('payment type')) return 'payment_type';
    if (has('payor')) return 'payor_type';
    if (has('individual method')) return 'individual_method';
    if (has('membership type')) return 'membership_type';
    if (has('loan type')) return 'loan_type';
    if (has('ss number') || has('loan account') || has('prn')) return 'account_no';
    if (has('member name') || has('full name')) return 'identifier';
    if (has('applicable', 'from')) return 'applicable_month_from';
    if (has('applicable', 'to')) return 'applicable_month_to';
  },

  usesServerWidth: false,

  payload(entries) {
    const name = firstOf(entries, 'identifier', 'accountName', 'subscribername').trim();
    return {
      account_no: accountOf(entries),
      first_field: accountOf(entries),
      second_field: name,
      subscriber_name: name,
      identifier: name,
    };
  },
};
