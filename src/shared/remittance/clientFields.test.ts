import { describe, expect, test } from 'vitest';
import { type Values, validateFields } from '@/components/form/useForm';
import { fieldsOf, westernChanges } from './clientFields';

const required = 'This field is required.';

const client = {
  firstname: 'Noel',
  lastname: 'Bautista',
  mobileno: '9175550199',
  email: 'noel@example.com',
  birthday: '1988-01-31',
  address: '5 Luna Street',
  gender: 'Male',
  country: 'Qatar',
  transpass: 'Secret#1',
};

describe.each(['Sender', 'Beneficiary'] as const)('a new %s of Western Union', (party) => {
  const fields = fieldsOf(party, westernChanges(party));

  test.each<[string, Values, Values]>([
    ['no middle name', {}, {}],
    ['a short mobile number', { mobileno: '917' }, {}],
    ['an e-mail without an at sign', { email: 'noel.example.com' }, { email: 'Invalid Email' }],
    ...Object.keys(client).map((key): [string, Values, Values] => [
      `no ${key}`,
      { [key]: '' },
      { [key]: required },
    ]),
  ])('with %s', (_, typed, errors) =>
    expect(validateFields(fields, { ...client, ...typed })).toEqual(errors),
  );
});
