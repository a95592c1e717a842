/*
 * Runs the form's own validation on the sign-up field lists and compares the messages. Each group
 * starts from valid values, and each case replaces some of them and lists the messages expected,
 * with an empty object for valid input. The clock is fixed because the age rule depends on today.
 * A last test covers the filters applied to typed text.
 */
import { afterAll, beforeAll, describe, expect, test, vi } from 'vitest';
import { type FieldSpec, type Values, validateFields } from '@/components/form/useForm';
import { emptyMobile } from '@/core/mobile';
import { passwordFields } from '@/shared/signup/passwordFields';
import { dealerFields, personalFields } from './fields';

beforeAll(() => {
  // Months count from 0, so this is 10 March 2026. Someone born on 2008-03-10 turns 18 that day,
  // while 2008-03-11 still gives 17.
  vi.useFakeTimers({ now: new Date(2026, 2, 10) });
});
afterAll(() => {
  vi.useRealTimers();
});

const required = 'This field is required.';

/**
 * The given values are spread last and so replace the good ones key by key. The result is compared
 * as a whole, which means an extra message fails a case just like a missing one.
 */
const messages = (fields: readonly unknown[], good: Values, given: Values) =>
  validateFields(fields as FieldSpec[], { ...good, ...given });

/**
 * The order fits test.each: the name fills the %s of the title, and the other two become the
 * arguments.
 */
type Cases = [name: string, given: Values, messages: Values][];

describe('a free account', () => {
  // The middle name is left out, as a free account doesn't need one.
  const good = {
    fname: 'Ana',
    lname: 'Cruz',
    bdate: '1990-05-01',
    address: 'Manila',
    username: 'ana',
    email: 'ana@mail.ph',
  };
  // An empty e-mail address gives "Invalid Email" and not the required message, because the field
  // is optional by its flag and its own rule judges the empty text.
  const cases: Cases = [
    ['everything but a middle name', { mname: '' }, {}],
    ['a person of 17', { bdate: '2008-03-11' }, { bdate: 'You must be 18 years old or above' }],
    ['an 18th birthday', { bdate: '2008-03-10' }, {}],
    ['no birth date', { bdate: '' }, { bdate: required }],
    ['no e-mail address', { email: '' }, { email: 'Invalid Email' }],
    ['an ending of one letter', { email: 'ana@mail.p' }, { email: 'Invalid Email' }],
    ['dots and hyphens', { email: 'ana-maria.cruz@mail.ph' }, {}],
  ];
  test.each(cases)('%s', (_, given, expected) => {
    expect(messages(personalFields(), good, given)).toEqual(expected);
  });
});

describe('the passwords of a new account', () => {
  // The message for the login password ends with a full stop and the one for the transaction
  // password doesn't, so the full stop is added in the case itself.
  const rule =
    'must be a minimum of 8 characters that contain upper case, lower case, number and special character';
  const good = {
    loginpass: 'Corvane#1',
    confloginpass: 'Corvane#1',
    transpass: 'Corvane#1',
    conftranspass: 'Corvane#1',
  };
  const differs = 'Login password does not match';
  // An empty confirmation is reported as required only if the password is empty too. Next to a
  // filled password it counts as a mismatch.
  const cases: Cases = [
    ['one text for both', {}, {}],
    [
      'nothing at all',
      { loginpass: '', confloginpass: '', transpass: '', conftranspass: '' },
      {
        loginpass: required,
        confloginpass: required,
        transpass: required,
        conftranspass: required,
      },
    ],
    ['no confirmation', { confloginpass: '' }, { confloginpass: differs }],
    ['a confirmation alone', { loginpass: '' }, { loginpass: required, confloginpass: differs }],
    [
      'seven characters',
      { loginpass: 'Corva#1', confloginpass: 'Corva#1', transpass: 'Corva#1', conftranspass: 'x' },
      {
        loginpass: `${rule}.`,
        transpass: rule,
        conftranspass: 'Transaction password does not match',
      },
    ],
  ];
  test.each(cases)('%s', (_, given, expected) => {
    expect(messages(passwordFields(), good, given)).toEqual(expected);
  });
});

describe('a dealer account', () => {
  // The username anacruz1 and the PIN 246810 have exactly the minimum lengths of 8 and 6, so the
  // first case also covers those limits.
  const good = {
    fname: 'Ana',
    mname: 'Reyes',
    lname: 'Cruz',
    bdate: '1990-05-01',
    address: 'Manila',
    zipcode: '1000',
    username: 'anacruz1',
    question: 'Who was your first teacher?',
    answer: 'Go',
    loginpass: 'Corvane&1',
    confloginpass: 'Corvane&1',
    transpass: '246810',
    conftranspass: '246810',
    email: 'ana@mail.ph',
    mobiledetails: { ...emptyMobile, mobile: '9171234567' },
  };
  const short = 'Username must be at least 8 characters long.';
  const weak =
    'Password must contain uppercase letter, lowercase letter, number, special character and be at least 8 characters long.';
  const number = (prefix: string, mobile: string) => ({
    mobiledetails: { ...emptyMobile, prefix, mobile },
  });
  // Some cases expect two messages because the untouched confirmation no longer matches: 24681 is
  // too short and also differs from 246810. The length of a mobile number matters only for +63, so
  // nine digits fail there, while eight digits with +65 pass.
  const cases: Cases = [
    ['everything', {}, {}],
    ['no middle name', { mname: '' }, { mname: required }],
    ['someone without a middle name', { mname: '', noMiddleName: true }, {}],
    ['no username', { username: '' }, { username: short }],
    [
      'a password without a special sign',
      { loginpass: 'Corvane11', confloginpass: '' },
      { loginpass: weak, confloginpass: 'Login Password does not match' },
    ],
    [
      'a PIN of five digits',
      { transpass: '24681' },
      {
        transpass: 'Transaction PIN should consist of a minimum of 6 digits.',
        conftranspass: 'Transaction PIN does not match',
      },
    ],
    ['nine digits', number('+63', '917123456'), { mobiledetails: 'Invalid mobile number.' }],
    ['a number from abroad', number('+65', '81234567'), {}],
    ['no number', number('+63', ''), { mobiledetails: required }],
  ];
  test.each(cases)('%s', (_, given, expected) => {
    expect(messages(dealerFields(), good, given)).toEqual(expected);
  });

  // Names lose accents, hyphens and leading spaces but keep the space between words. The PIN keeps
  // its digits alone.
  test.each([
    ['fname', '  Señor José-María', 'Senor JoseMaria'],
    ['username', 'ana_cruz 1', 'anacruz1'],
    ['loginpass', ' Cor vane#1 ', 'Corvane#1'],
    ['transpass', '24-68 10a', '246810'],
  ])('filters what is typed into %s', (key, typed, kept) => {
    // Not each field has a filter, so its presence is checked before the call. A missing field or
    // filter yields undefined or false, which fails the comparison.
    const field = dealerFields().find((each) => each.key === key);
    expect(field && 'filter' in field && field.filter(typed)).toBe(kept);
  });
});
