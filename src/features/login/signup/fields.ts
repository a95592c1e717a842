/*
 * Defines the fields of the sign-up forms with their labels, typing filters and rules. A filter
 * changes text as it is typed, and a rule later returns a message for a bad value or false for a
 * good one. Lists with a birthdate are functions, since its limit depends on the current day; the
 * others are built once at load. The keys match the names in the wizard's form values.
 */
import { notEmpty, type Rule, type Values, validEmail } from '@/components/form/useForm';
import { ageOn, shiftDay, today } from '@/core/dates';
import type { MobileDetails } from '@/core/mobile';
import { Validators } from '@/core/validators';
import { plainName } from '@/shared/remittance/people';
import { loginSecret, mustMatch, passwordFields } from '@/shared/signup/passwordFields';
import { securityQuestions } from '@/shared/signup/securityQuestions';
import { positionField } from '@/shared/signup/sharedSteps';

/**
 * The 18th birthday itself passes, as 18 < 18 is false.
 */
const mustBeAdult: Rule<string> = (day) => ageOn(day) < 18 && 'You must be 18 years old or above';

/**
 * The latest date offered is 12 years ago, which is wider than the rule: a person of 15 can enter
 * the true date and then gets the message about the age.
 */
const birthdate = () =>
  ({
    key: 'bdate',
    label: 'Birthdate',
    kind: 'date',
    maximumDate: shiftDay(today(), { years: -12 }),
    rules: [mustBeAdult],
  }) as const;

/**
 * The strict comparison makes a missing value count as not ticked.
 */
const hasNoMiddleName = ({ noMiddleName }: Values) => noMiddleName === true;

/**
 * Used where the middle name is needed unless the box is ticked. The field itself is marked as not
 * required, so that this rule alone decides about an empty name.
 */
const middleName: Rule<string> = (name, values) =>
  !hasNoMiddleName(values) && notEmpty(name, values);

const noMiddleName = {
  key: 'noMiddleName',
  kind: 'checkbox',
  label: 'I do not have a middle name.',
  required: false,
  // Empties the middle name together with the tick, because the disabled field could no longer be
  // cleared by hand.
  alsoSet: () => ({ mname: '' }),
} as const;

/**
 * Despite the flag, an empty address doesn't pass: validEmail rejects it with its own message in
 * place of the general one.
 */
const email = {
  key: 'email',
  kind: 'email',
  label: 'Email',
  required: false,
  rules: [validEmail],
} as const;

const username = {
  key: 'username',
  label: 'Username',
  filter: Validators.noSpace,
  autoCapitalize: 'none',
} as const;

/** Personal details for a free account. */
export const personalFields = () =>
  [
    { key: 'fname', label: 'First Name', filter: Validators.letterOnlyWithSpace },
    {
      key: 'mname',
      label: 'Middle Name',
      filter: Validators.letterOnlyWithSpace,
      required: false,
      disabled: hasNoMiddleName,
    },
    noMiddleName,
    { key: 'lname', label: 'Last Name', filter: Validators.letterOnlyWithSpace },
    birthdate(),
    { key: 'address', label: 'Address' },
    username,
    email,
  ] as const;

/**
 * Shared by the fields for codes. The capitals are a hint to the keyboard and don't change the
 * text by themselves.
 */
const code = { filter: Validators.numberWithLetters, autoCapitalize: 'characters' } as const;

/**
 * NetworkInfo takes the checked values apart by these keys, so a renamed key must be changed there
 * too.
 */
export const networkFields = [
  { key: 'registrationcode', label: 'Registration Code', ...code },
  { key: 'trackingno', label: 'AR/OR Tracking Number', ...code },
  {
    key: 'regpin',
    label: 'PIN',
    kind: 'secret',
    filter: Validators.numberOnly,
    keyboardType: 'number-pad',
    maxLength: 6,
  },
  { key: 'directreferral', label: 'Direct Referral Regcode', ...code },
  { key: 'sponsor', label: 'Sponsor Regcode for Unilevel', ...code },
  { key: 'placement', label: 'Placement Regcode', ...code },
  positionField,
] as const;

/**
 * Also handles an empty name, whose length 0 is below 8, as the dealer's username field isn't
 * marked as required.
 */
const longUsername: Rule<string> = (name) =>
  name.length < 8 && 'Username must be at least 8 characters long.';

/**
 * Each lookahead scans from the start for one kind of character without using up text, and .{8,}
 * then checks the length. Only the signs in the brackets count as special: Corvane&1 passes, while
 * Corvane11 and Corvane_1 fail.
 */
const strongPassword: Rule<string> = (text) =>
  !/^(?=.*[a-z])(?=.*[A-Z])(?=.*\d)(?=.*[!@#$%^&*()]).{8,}$/.test(text) &&
  'Password must contain uppercase letter, lowercase letter, number, special character and be at least 8 characters long.';

/**
 * Looks at the length alone; it is the filter of the PIN fields that keeps out everything but
 * digits.
 */
const sixDigits: Rule<string> = (text) =>
  text.length < 6 && 'Transaction PIN should consist of a minimum of 6 digits.';

/**
 * Other dialling codes pass with any length. An empty number gets the general required message
 * instead of this one.
 */
export const validMobile: Rule<MobileDetails> = ({ prefix, mobile }) =>
  prefix === '+63' && mobile.length !== 10 && 'Invalid mobile number.';

const pin = { kind: 'secret', filter: Validators.numberOnly, keyboardType: 'number-pad' } as const;

/**
 * A dealer has a PIN of digits in place of a transaction password, so both pairs are spelled out
 * here instead of coming from passwordFields. Each mustMatch names the key it compares with and is
 * spread last, so its settings win over the shared ones.
 */
export const dealerFields = () =>
  [
    { key: 'fname', label: 'First Name', filter: plainName },
    {
      key: 'mname',
      label: 'Middle Name',
      filter: plainName,
      required: false,
      rules: [middleName],
      disabled: hasNoMiddleName,
    },
    noMiddleName,
    { key: 'lname', label: 'Last Name', filter: plainName },
    birthdate(),
    { key: 'address', label: 'Address' },
    { key: 'zipcode', label: 'Zip Code', kind: 'number' },
    {
      key: 'username',
      label: 'Username',
      filter: Validators.numberWithLetters,
      autoCapitalize: 'none',
      required: false,
      rules: [longUsername],
    },
    {
      key: 'question',
      label: 'Security Question',
      kind: 'choice',
      options: securityQuestions,
      placeholder: '-- Security Question --',
    },
    { key: 'answer', label: 'Answer' },
    { key: 'loginpass', label: 'Login Password', ...loginSecret, rules: [strongPassword] },
    {
      key: 'confloginpass',
      label: 'Confirm Login Password',
      ...loginSecret,
      ...mustMatch('loginpass', 'Login Password does not match'),
    },
    { key: 'transpass', label: 'Transaction PIN', ...pin, rules: [sixDigits] },
    {
      key: 'conftranspass',
      label: 'Confirm Transaction PIN',
      ...pin,
      ...mustMatch('transpass', 'Transaction PIN does not match'),
    },
    email,
    { key: 'mobiledetails', label: 'Mobile Number', kind: 'phone', rules: [validMobile] },
  ] as const;

/**
 * The passwords come without the extra filter that PINSetup passes in.
 */
export const facebookLoginFields = [username, ...passwordFields()] as const;

/**
 * Names have no filter here, and the mobile number is optional and has no length rule.
 */
export const facebookUserFields = [
  { key: 'fname', label: 'First Name' },
  { key: 'mname', label: 'Middle Name (Optional)', required: false },
  { key: 'lname', label: 'Last Name' },
  email,
  { key: 'mobiledetails', label: 'Mobile Number', kind: 'phone', required: false },
] as const;
