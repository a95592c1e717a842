import type { Rule } from '@/components/form/useForm';
import { Validators } from '@/core/validators';
import { loginSecret } from '@/shared/signup/passwordFields';

const validAddress: Rule<string> = (text) =>
  !Validators.emailOfAnyEnding(text) && 'Email address is invalid.';
const samePassword: Rule<string> = (text, { password }) =>
  text !== password && 'Passwords does not match.';

export const stepOne = [
  [
    {
      key: 'firstName',
      label: 'Name',
      autoCapitalize: 'words',
      required: 'First name is required.',
    },
    { key: 'middleName', label: 'Middle Name', autoCapitalize: 'words', required: false },
  ],
  {
    key: 'lastName',
    label: 'Last Name',
    autoCapitalize: 'words',
    required: 'Last name is required.',
  },
  {
    key: 'emailAddress',
    label: 'Email Address',
    kind: 'email',
    required: 'Email address is required.',
    rules: [validAddress],
  },
  {
    key: 'transPass',
    label: 'Transaction Password',
    kind: 'secret',
    required: 'Transaction password is required.',
  },
] as const;

export const stepTwo = [
  {
    key: 'mobileNumber',
    label: 'Phone Number',
    kind: 'mobile',
    required: 'Mobile number is required.',
  },
  {
    key: 'username',
    label: 'Username',
    autoCapitalize: 'none',
    required: 'Username is required.',
  },
  { key: 'password', label: 'Password', ...loginSecret, required: 'Password is required.' },
  {
    key: 'confirmPassword',
    label: 'Confirm Password',
    ...loginSecret,
    required: false,
    rules: [samePassword],
  },
] as const;
