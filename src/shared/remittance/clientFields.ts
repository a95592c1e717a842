import { type FieldSpec, validEmail } from '@/components/form/useForm';
import { passwordField } from '@/components/payment/password';
import { Validators } from '@/core/validators';
import { birthDateField } from './people';

const choice = { kind: 'choice', placeholder: 'Please select' } as const;

const clientFields = {
  first: { key: 'firstname', label: 'First Name' },
  middle: { key: 'middlename', label: 'Middle Name (Optional)', required: false },
  last: { key: 'lastname', label: 'Last Name' },
  mobile: { key: 'mobileno', label: 'Mobile Number', kind: 'mobile' },
  email: {
    key: 'email',
    label: 'Email Address',
    keyboardType: 'email-address',
    autoCapitalize: 'none',
    rules: [validEmail],
  },
  birth: { ...birthDateField, key: 'birthday' },
  address: { key: 'address', label: 'Address' },
  gender: { ...choice, key: 'gender', label: 'Gender', options: ['Male', 'Female'] },
  country: {
    ...choice,
    key: 'country',
    label: 'Country',
    options: ['Philippines', 'Singapore', 'Qatar'],
  },
  password: passwordField,
} as const;

export type PartyName = 'Sender' | 'Beneficiary';

export type FieldChanges = Partial<Record<keyof typeof clientFields, FieldSpec>>;

export function fieldsOf(party: PartyName, changes?: FieldChanges): FieldSpec[] {
  if (party === 'Sender') return Object.values({ ...clientFields, ...changes });
  const middle = { ...clientFields.middle, label: 'Middle Name Optional' };
  const { address, gender, country, password, ...before } = { ...clientFields, middle, ...changes };
  return [...Object.values(before), gender, address, country, password];
}

export function westernChanges(
  party: PartyName,
  middleLabel = 'Middle Name Optional',
): FieldChanges {
  const { first, middle, last, mobile } = clientFields;
  const filter = Validators.letterOnlyWithSpace;
  return {
    first: { ...first, filter },
    middle: { ...middle, label: middleLabel, filter },
    last: { ...last, filter },
    mobile: party === 'Sender' ? { ...mobile, kind: 'number', maxLength: 11 } : mobile,
  };
}
