import {
  differentFrom,
  type FieldList,
  sameAs,
  type Values,
  validEmail,
} from '@/components/form/useForm';
import { fullNumber, type MobileDetails, withCountry } from '@/core/mobile';
import { run } from '@/core/requests/run';
import { Validators } from '@/core/validators';
import { loginSecret, mustMatch } from '@/shared/signup/passwordFields';
import type { Change } from './ChangePage';
import { requests } from './requests';

const change = <const List extends FieldList, Reply>(values: Change<List, Reply>) => values;

const transpass = {
  key: 'transpass',
  label: 'Transaction Password',
  kind: 'secret',
  icon: 'translock',
} as const;

const secret = { ...loginSecret, icon: 'key' } as const;

export const loginPassword = change({
  icon: 'key',
  title: 'Change Login Password',
  fields: [
    { key: 'cur_pass', label: 'Current Password', ...secret },
    {
      key: 'new_pass',
      label: 'New Password',
      ...secret,
      rules: [
        differentFrom('cur_pass', 'New password should not be the same with the current password'),
      ],
    },
    {
      key: 'new_pass_confirm',
      label: 'Confirm New Password',
      ...secret,
      ...mustMatch('new_pass', 'Password does not match'),
    },
  ],
  button: 'Submit',
  send: (values) => run(requests.changeLoginpass, values),
  successMessage: 'Login password successfully changed!',
});

const transactionSecret = { kind: 'secret', icon: 'translock' } as const;

export const transactionPassword = change({
  icon: 'translock',
  title: 'Change Transaction Password',
  fields: [
    { key: 'cur_pass', label: 'Current Transaction Password', ...transactionSecret },
    {
      key: 'new_pass',
      label: 'New Transaction Password',
      ...transactionSecret,
      rules: [
        differentFrom(
          'cur_pass',
          'New Transaction password should not be the same with the current Transaction password',
        ),
      ],
    },
    {
      key: 'new_pass_confirm',
      label: 'Confirm Transaction Password',
      ...transactionSecret,
      rules: [sameAs('new_pass', 'Transaction password does not match')],
    },
  ],
  button: 'Next',
  async send(values) {
    const outcome = await run(requests.changeTranspass, values);
    return outcome.error?.message === 'INVALID TRANSACTION PASSWORD'
      ? { error: { message: 'Invalid Current Transaction Password' } }
      : outcome;
  },
  successMessage: 'Transaction password successfully changed!',
});

export const forgottenTransactionPassword = change({
  icon: 'redlock',
  title: 'Forgot Transaction Password',
  text: 'Are you sure you want to reset your transaction password?',
  fields: [],
  button: 'Continue',
  send: () => run(requests.forgotTranspass),
  successMessage: ({ M }) => M || 'We have sent you an email regarding your password reset.',
});

const address = { kind: 'email', icon: 'sms' } as const;

export const emailAddress = change({
  icon: 'sms',
  title: 'Change Email Address',
  fields: [
    {
      key: 'cur_email',
      label: 'Current Email Address',
      ...address,
      rules: [(text: string) => !Validators.emailOfAnyEnding(text) && 'Invalid Email'],
    },
    {
      key: 'new_email',
      label: 'New Email Address',
      ...address,
      rules: [
        differentFrom(
          'cur_email',
          'New email address should not be the same with the current email address',
        ),
        validEmail,
      ],
    },
    {
      key: 'new_email_confirm',
      label: 'Confirm Email Address',
      ...address,
      rules: [sameAs('new_email', 'Email does not match')],
    },
    transpass,
  ],
  button: 'Continue',
  send: (values) => run(requests.changeEmail, values),
  successMessage: 'Email address successfully changed!',
  otp: {
    to: 'Mobile Number',
    getId: ({ ID }) => ID,
    check: (_, id, code) => run(requests.verifyChangeEmail, { code, id }),
    refusalMessage: (code) =>
      code === '' ? 'This field is required!' : 'Incorrect code, please try again.',
    cancelOpensMenu: true,
  },
});

/**
 * The new number and its confirmation must have the same country, so choosing the country of one
 * changes both.
 */
const copyCountryTo = (other: string) => (value: MobileDetails, values: Values) => ({
  [other]: withCountry(value, values[other] as MobileDetails),
});

const number = { kind: 'phone', clearErrors: 'all' } as const;

export const mobileNumber = change({
  icon: 'mobile1',
  title: 'Change Mobile Number',
  fields: [
    { key: 'cur_mobile', label: 'Current Mobile Number', ...number },
    {
      key: 'new_mobile',
      label: 'New Mobile Number',
      ...number,
      rules: [
        differentFrom(
          'cur_mobile',
          'New number should not be the same with the current mobile number.',
        ),
      ],
      alsoSet: copyCountryTo('confirmMobile'),
    },
    {
      key: 'confirmMobile',
      label: 'Confirm Mobile Number',
      ...number,
      rules: [sameAs('new_mobile', 'Confirm Mobile Number does not match')],
      alsoSet: copyCountryTo('new_mobile'),
    },
    transpass,
  ],
  messages: { firstErrorOnly: true },
  button: 'Continue',
  send: (values) =>
    run(requests.changeMobile, {
      ...fullNumbers(values),
      confirmMobile: fullNumber(values.confirmMobile),
    }),
  successMessage: 'Mobile number successfully changed!',
  otp: {
    title: 'OTP Verification',
    to: 'email address',
    getId: ({ data }) => data.id,
    resend: (id) => run(requests.changeMobileResendOTP, { id }),
    check: (values, id, inputCode) =>
      run(requests.verifyChangeMobile, { id, inputCode, ...fullNumbers(values) }),
  },
});

type Numbers = { cur_mobile: MobileDetails; new_mobile: MobileDetails; transpass: string };

const fullNumbers = ({ cur_mobile, new_mobile, transpass: password }: Numbers) => ({
  cur_mobile: fullNumber(cur_mobile),
  new_mobile: fullNumber(new_mobile),
  transpass: password,
});
