import { expect, test } from 'vitest';
import { validateFields } from '@/components/form/useForm';
import { stepOne, stepTwo } from './fields';

const person = {
  firstName: 'Lita',
  lastName: 'Reyes',
  emailAddress: 'lita.reyes@mail.example',
  transPass: 'x',
};
const access = {
  mobileNumber: '9171234567',
  username: 'lita',
  password: 'a',
  confirmPassword: 'a',
};

/** The form shows only the first error. */
const first = (fields: typeof stepOne | typeof stepTwo, values: object) =>
  Object.entries(validateFields(fields.flat(), { ...values }))[0];

test.each([
  [{}, undefined],
  [{ firstName: '', lastName: '' }, ['firstName', 'First name is required.']],
  [{ lastName: '' }, ['lastName', 'Last name is required.']],
  [{ emailAddress: '' }, ['emailAddress', 'Email address is required.']],
  [{ emailAddress: 'lita@mail.e' }, ['emailAddress', 'Email address is invalid.']],
  [{ emailAddress: 'lita@mail' }, ['emailAddress', 'Email address is invalid.']],
  [{ emailAddress: `${'a'.repeat(40)}!` }, ['emailAddress', 'Email address is invalid.']],
  [{ transPass: '' }, ['transPass', 'Transaction password is required.']],
])('first step with %o', (changes, message) => {
  expect(first(stepOne, { ...person, ...changes })).toEqual(message);
});

test.each([
  [{}, undefined],
  [{ mobileNumber: '' }, ['mobileNumber', 'Mobile number is required.']],
  [{ username: '' }, ['username', 'Username is required.']],
  [{ password: '' }, ['password', 'Password is required.']],
  [{ confirmPassword: 'b' }, ['confirmPassword', 'Passwords does not match.']],
])('second step with %o', (changes, message) => {
  expect(first(stepTwo, { ...access, ...changes })).toEqual(message);
});
