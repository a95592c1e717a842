/*
 * Builds the field descriptions that the insurance forms share, as plain objects holding a key, a
 * label, an icon and validation rules. Functions make the fields whose key or label differs
 * between forms, and constants hold the fixed ones. A rule returns a message when the value is
 * refused and false when it is fine.
 */
import { elevenDigits, notBlank, type Rule, validEmail } from '@/components/form/useForm';
import { ageOn, today } from '@/core/dates';
import { Validators } from '@/core/validators';

/**
 * The Key parameter together with "as const" keeps the key as a literal type instead of widening
 * it to string.
 */
export const nameField = <Key extends string>(
  key: Key,
  label: string,
  filter = Validators.letterOnlyWithSpace,
) => ({ key, label, icon: 'user', filter, autoCapitalize: 'words', rules: [notBlank] }) as const;

/**
 * The overrides must follow the spread, otherwise the notBlank rule of nameField would stay.
 */
export const middleNameField = <Key extends string>(key: Key) =>
  ({ ...nameField(key, 'Middle Name'), required: false, rules: [] }) as const;

export const ofAge =
  (message: string): Rule<string> =>
  (birthdate) =>
    ageOn(birthdate) < 18 && message;

/**
 * Passes today itself, not its result, so the latest date is not frozen when the module loads.
 */
export const birthDateField = <Key extends string>(key: Key, label: string) =>
  ({ key, label, kind: 'date', icon: 'calendar', maximumDate: today }) as const;

export const occupationField = { ...nameField('occupation', 'Occupation'), icon: 'occu' } as const;

export const mobileField = {
  key: 'mobileno',
  label: 'Mobile Number',
  kind: 'number',
  icon: 'code',
  maxLength: 11,
  rules: [elevenDigits],
} as const;

export const emailField = {
  key: 'emailaddress',
  label: 'Email Address',
  kind: 'email',
  icon: 'email',
  rules: [validEmail],
} as const;

/**
 * The rule wants exactly four characters: "123" returns the message, "1234" returns false.
 * maxLength alone would let shorter codes through.
 */
export const postalField = <Key extends string>(key: Key, label: string, message: string) =>
  ({
    key,
    label,
    kind: 'number',
    icon: 'hashtag',
    maxLength: 4,
    rules: [(code: string) => code.length !== 4 && message],
  }) as const;

/** What FPG and Maxicare ask about the assured person, after the name. */
export const personFields = [
  birthDateField('date', 'Birth Date'),
  occupationField,
  mobileField,
  emailField,
  { key: 'address', label: 'Address', icon: 'user', rules: [notBlank] },
] as const;
