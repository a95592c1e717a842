import { expect, test, vi } from 'vitest';
import { type FieldSpec, type Values, validateFields } from '@/components/form/useForm';
import { emptyMobile } from '@/core/mobile';
import { emailAddress, loginPassword, mobileNumber, transactionPassword } from './changes';

vi.mock('./requests', () => ({ requests: {} }));

const changes = { loginPassword, transactionPassword, emailAddress, mobileNumber };

const required = 'This field is required.';
const sameTranspass =
  'New Transaction password should not be the same with the current Transaction password';
const sameEmail = 'New email address should not be the same with the current email address';
const sameMobile = 'New number should not be the same with the current mobile number.';
const ana = 'ana@example.com';
const ben = 'ben@example.com';

/** The value of a phone field: "1" has the prefix "+63", and "+65 1" has "+65". */
function numberOf(text: string) {
  const [mobile, prefix = '+63'] = text.split(' ').reverse();
  return { ...emptyMobile, prefix, mobile };
}

// The change, the values of its fields from top to bottom, and the expected errors.
test.each<[keyof typeof changes, string[], string[]]>([
  ['loginPassword', ['', '', ''], [required, required, required]],
  [
    'loginPassword',
    ['a', 'a', 'a'],
    ['', 'New password should not be the same with the current password', ''],
  ],
  ['loginPassword', ['a', 'b', ''], ['', '', 'Password does not match']],
  ['loginPassword', ['a', 'b', 'b'], ['', '', '']],

  ['transactionPassword', ['', '', ''], [required, required, required]],
  ['transactionPassword', ['a', 'a', 'a'], ['', sameTranspass, '']],
  ['transactionPassword', ['a', 'b', ''], ['', '', required]],
  ['transactionPassword', ['a', 'b', 'c'], ['', '', 'Transaction password does not match']],

  ['emailAddress', ['', '', '', ''], [required, required, required, required]],
  ['emailAddress', ['ana', 'ben', 'ben', 'x'], ['Invalid Email', 'Invalid Email', '', '']],
  ['emailAddress', ['ana@mail.info', ben, ben, 'x'], ['', '', '', '']],
  ['emailAddress', [ana, ana, ana, 'x'], ['', sameEmail, '', '']],
  ['emailAddress', ['ana', 'ana', 'ana', 'x'], ['Invalid Email', sameEmail, '', '']],
  ['emailAddress', [ana, ben, 'Ben@example.com', 'x'], ['', '', 'Email does not match', '']],

  ['mobileNumber', ['', '', '', ''], [required, '', '', '']],
  ['mobileNumber', ['1', '', '', ''], ['', required, '', '']],
  ['mobileNumber', ['1', '1', '', ''], ['', sameMobile, '', '']],
  ['mobileNumber', ['1', '+65 1', '', ''], ['', '', required, '']],
  ['mobileNumber', ['1', '2', '3', ''], ['', '', 'Confirm Mobile Number does not match', '']],
  ['mobileNumber', ['1', '2', '2', ''], ['', '', '', required]],
])('%s: %j', (name, typed, messages) => {
  const { fields, messages: settings } = { messages: undefined, ...changes[name] };
  const specs: readonly FieldSpec[] = fields;
  const values: Values = {};
  specs.forEach(({ key, kind }, index) => {
    values[key] = kind === 'phone' ? numberOf(typed[index]) : typed[index];
  });
  const found = validateFields(specs, values, settings?.firstErrorOnly);
  expect(specs.map(({ key }) => found[key] ?? '')).toEqual(messages);
});

test('changing the country of the new number also changes its confirmation', () => {
  const [, next, again] = mobileNumber.fields;
  const inSingapore = { flag: '🇸🇬', prefix: '+65', country: 'SG', mobile: '1' };
  const values = { new_mobile: inSingapore, confirmMobile: numberOf('2') };
  expect(next.alsoSet(inSingapore, values)).toEqual({
    confirmMobile: { ...inSingapore, mobile: '2' },
  });
  expect(again.alsoSet(numberOf('2'), values)).toEqual({
    new_mobile: { ...emptyMobile, mobile: '1' },
  });
});
