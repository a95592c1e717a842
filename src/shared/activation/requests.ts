import { otpSender } from '@/components/otp/requests';
import { jsonPost } from '@/core/requests/senders';
import { check, defineRequests, request } from '@/core/requests/table';
import { requireInReply } from '@/core/requests/wrapSender';
import type { SessionRecord } from '@/core/session';
import { unknownAccount } from '@/shared/signup/requests';

type NewAccount = {
  username: string;
  password: string;
  firstName: string;
  lastName: string;
  middleName?: string;
  emailAddress: string;
  /** The number with its leading zero: "09171234567". */
  mobileNumber: string;
  transPass: string;
};

export type OtpRecipient = { regcode: string } & ({ email: string } | { mobileNumber: string });
export type SentOtp = { id: string };
export type OtpVerification = OtpRecipient & SentOtp & { inputCode: string };

const registration = requireInReply<{ data: SessionRecord }, NewAccount>(
  jsonPost('/user/register', {
    autoFields: ['platform', 'device_id'],
    fixedFields: { companyGroup: 'KZR', actionId: 'user/register' },
  }),
  ({ data }) => data?.REGCODE,
);

/** `register` creates a free account, which needs no registration code. */
export const { reducer: activation, requests } = defineRequests('register', {
  register: request({
    key: 'registration',
    type: 'REGISTER',
    startSuffix: 'INPROGRESS',
    resetOn: ['RESET_REGISTER'],
    unknownOutcomeMessage: unknownAccount,
    send: {
      ...registration,
      send: (body: NewAccount) =>
        registration.send({ ...body, middleName: body.middleName || 'N/A' }),
    },
  }),
  requestEmailOTP: check({
    key: 'requestingEmailOTP',
    type: 'REQUEST_EMAIL',
    resetOn: ['RESET_REGISTER'],
    clearOnStart: true,
    // The phone may close the app while the member reads the OTP in the mail app.
    persist: true,
    send: otpSender<OtpRecipient>('/v2-email-otp/sendEmailOTP', {
      fixedFields: { auth: '', type: 'activation' },
    }),
  }),
  validateEmail: check({
    key: 'verifyingEmail',
    type: 'VERIFYING_EMAIL',
    resetOn: ['RESET_REGISTER'],
    clearOnStart: true,
    // After a restart, the member doesn't have to verify the address again.
    persist: true,
    send: jsonPost<OtpVerification, unknown>('/v2-email-otp/validateEmailOTP'),
  }),
  requestMobileOTP: check({
    key: 'requestingMobileOTP',
    type: 'REQUEST_MOBILE',
    resetOn: ['RESET_REGISTER'],
    clearOnStart: true,
    send: otpSender<OtpRecipient>('/v2-otp/sendOTP'),
  }),
  validateMobile: check({
    key: 'verifyingMobile',
    type: 'VERIFYING_MOBILE',
    resetOn: ['RESET_REGISTER'],
    send: jsonPost<OtpVerification, unknown>('/v2-otp/validateOTP'),
  }),
});
