import { elevenDigits, filled, type Rule, validEmail } from '@/components/form/useForm';
import { today } from '@/core/dates';
import { plainMoney } from '@/core/money';
import { Validators } from '@/core/validators';
import type { Value } from './requests';

/** Unlike in a sum, a missing price is not 0. */
export const isPrice = (amount?: Value): amount is Value =>
  String(amount ?? '').trim() !== '' && plainMoney(amount) !== '';

const notBlank: Rule<string> = (text, values) => filled(text.trim(), values);

export const nameField = <Key extends string>(
  key: Key,
  label: string,
  filter = Validators.letterOnlyWithSpace,
) => ({ key, label, icon: 'user', filter, autoCapitalize: 'words', rules: [notBlank] }) as const;

export const middleNameField = <Key extends string>(key: Key) =>
  ({ ...nameField(key, 'Middle Name'), required: false, rules: [] }) as const;

/** What FPG and Maxicare ask about the assured person, after the names. */
export const personFields = [
  { key: 'date', label: 'Birth Date', kind: 'date', icon: 'calendar', maximumDate: today },
  { ...nameField('occupation', 'Occupation'), icon: 'occu' },
  {
    key: 'mobileno',
    label: 'Mobile Number',
    kind: 'number',
    icon: 'code',
    maxLength: 11,
    rules: [elevenDigits],
  },
  {
    key: 'emailaddress',
    label: 'Email Address',
    kind: 'email',
    icon: 'email',
    rules: [validEmail],
  },
  { key: 'address', label: 'Address', icon: 'user', rules: [notBlank] },
] as const;
