import { otpSender } from '@/components/otp/requests';
import { action, jsonPost, jsonPostForData } from '@/core/requests/senders';
import { defineRequests, request, type Sender } from '@/core/requests/table';

type Passwords = { cur_pass: string; new_pass: string; new_pass_confirm: string };
type Addresses = {
  cur_email: string;
  new_email: string;
  new_email_confirm: string;
  transpass: string;
};
type Numbers = { cur_mobile: string; new_mobile: string; transpass: string };
type Sent = { id: string };

const changePassword = (method: string) =>
  action<Passwords, unknown>(method, {
    sign: ({ regcode }, { cur_pass, new_pass }) => `${regcode}${cur_pass}${new_pass}`,
  });

/**
 * After a change whose reply was lost, a second try would fail: the server no longer accepts the
 * old values, such as the password.
 */
const unknownOutcomeMessage =
  'We did not get a clear response, so the change may already be in effect. Please check before you try again.';

/** A reply without `ID` is an error: the OTP could not be verified without it. */
const changeEmail: Sender<Addresses, { ID: string }> = {
  ...action('kzr_login/change_email', { sign: 'transaction' }),
  isSuccessWithoutCode: ({ ID }) => ID,
  refusal: ({ ID }) => (ID ? undefined : { message: 'No ID in response' }),
};

/**
 * For the two requests that send the OTP for a new mobile number: their replies are cleared once
 * the OTP is verified.
 */
const pending = {
  resetOn: ['VERIFY_CHANGE_MOBILE_SUCCESS'],
  clearOnStart: true,
  successAction: ({ data }: { data: Sent }) => ({ data }),
};

export const { reducer: accountsettings, requests } = defineRequests('accountsetting', {
  changeEmail: request({
    key: 'changeEmailResponse',
    type: 'CHANGE_EMAIL',
    send: changeEmail,
  }),
  changeLoginpass: request({
    key: 'changeLoginpassResponse',
    type: 'LOGIN_PASS',
    send: changePassword('kzr_login/change_login_password2'),
    unknownOutcomeMessage,
  }),
  changeMobile: request({
    key: 'changeMobileResponse',
    type: 'CHANGE_MOBILE',
    send: otpSender<Numbers & { confirmMobile: string }>('/v2-changemobile/otp', {
      autoFields: ['regcode', 'session', 'dev_id'],
    }),
    ...pending,
  }),
  changeMobileResendOTP: request({
    key: 'changeMobileResendOTP',
    type: 'RESEND_CHANGE_MOBILE',
    send: jsonPostForData<{ id: string }, Sent>('/v2-changemobile/resendotp', {
      autoFields: ['regcode', 'session'],
    }),
    ...pending,
  }),
  changeTranspass: request({
    key: 'changeTranspassResponse',
    type: 'CHANGE_TRANSPASS',
    send: changePassword('kzr_login/change_transaction_password2'),
    unknownOutcomeMessage,
  }),
  verifyChangeEmail: request({
    key: 'verifyChangeEmailResponse',
    type: 'VERIFY_CHANGE_EMAIL',
    send: action<{ code: string; id: string }, unknown>('kzr_login/change_email_verify', {
      sign: 'session',
      autoFields: ['ip'],
    }),
    unknownOutcomeMessage,
  }),
  verifyChangeMobile: request({
    key: 'verifyChangeMobileResponse',
    type: 'VERIFY_CHANGE_MOBILE',
    send: jsonPost<Numbers & { id: string; inputCode: string }, unknown>(
      '/v2-changemobile/validateotp',
      { autoFields: ['regcode', 'session'] },
    ),
    unknownOutcomeMessage,
  }),
  forgotTranspass: request({
    key: 'forgotTranspassResponse',
    type: 'FORGOT_TRANSACTION_PASS',
    send: action<undefined, { M?: string }>('kzr_login/forgot_transaction_password', {
      sign: ({ regcode }) => regcode,
      autoFields: ['ip'],
    }),
  }),
});
