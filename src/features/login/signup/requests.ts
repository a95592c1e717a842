import { otpSender } from '@/components/otp/requests';
import { ApiConfig } from '@/core/api/config';
import { jsonPost } from '@/core/requests/senders';
import { check, defineRequests, request } from '@/core/requests/table';
import type { SessionRecord } from '@/core/session';
import {
  dealerRegistration,
  registrationAction,
  unknownAccount,
  usernameCheck,
} from '@/shared/signup/requests';

type FacebookAccount = {
  userid: string;
  username: string;
  password: string;
  transPass: string;
  firstName: string;
  lastName: string;
  emailAddress: string;
  /** The number without the dialling code. */
  mobileNumber?: string;
};

const sentCode = {
  key: 'newRegMobileSendOTPResponse',
  type: 'NEW_REG_MOBILE_SENDOTP',
};

const checkedCode = {
  key: 'newRegMobileValidateOTPResponse',
  type: 'NEW_REG_MOBILE_VALIDATE_OTP',
};

const network = {
  key: 'VerifyNetworkResponse',
  type: 'NEW_REG_VERIFY_NETWORK',
};

/**
 * Requests that send an OTP use `check` too, because it ignores the reply once the member has left
 * the step.
 */
export const { reducer: signup, requests } = defineRequests('login', {
  newRegUsernameValidation: check(usernameCheck),
  newRegMobileSendOTP: check({
    ...sentCode,
    send: registrationAction<{ mobile_number: string }>('check_mobile_number', ['ip']),
  }),
  newRegMobileValidateOTP: check({
    ...checkedCode,
    send: registrationAction<{ mobile_number: string; vcode: string }>('verify_mobile_number', [
      'ip',
    ]),
  }),

  VerifyRegCode: check({
    key: 'VerifyRegCodeResponse',
    type: 'NEW_REG_VERIFY_REG_CODE',
    send: registrationAction<{ regcode: string; pin: string; trackno: string }>('verify_reg_code'),
  }),
  VerifyNetwork: check({
    ...network,
    send: jsonPost<
      { regcode: string; direct: string; placement: string; position: string; sponsor: string },
      unknown
    >('/user/validate_network_details', { autoFields: ['ip'] }),
  }),
  /** Like `VerifyNetwork`, but with `directReferral` instead of `direct` and `sponsor`. */
  VerifyPlacement: check({
    ...network,
    send: jsonPost<
      { regcode: string; directReferral: string; placement: string; position: string },
      unknown
    >('/user/validate_network_details', {
      autoFields: ['dev_id', 'ip'],
      fixedFields: { actionId: 'kzr_registration_service/verify_networkv2' },
    }),
  }),

  requestEmailOTP: check({
    key: 'requestingEmailOTP',
    type: 'REQUEST_EMAIL_OTP',
    send: otpSender<{ email: string; regcode: string }>('/v2-email-otp/sendEmailOTP', {
      fixedFields: { auth: '' },
    }),
  }),
  validateEmail: check({
    key: 'verifyingEmail',
    type: 'VERIFY_EMAIL_OTP',
    send: jsonPost<{ email: string; inputCode: string; id: string; regcode: string }, unknown>(
      '/v2-email-otp/validateEmailOTP',
    ),
  }),
  registerSendOTP: check({
    key: 'registerSendOTPResponse',
    type: 'REGIS_SEND_OTP',
    send: otpSender<{ mobileno: string }>('/v2-otp/twillio-free-regis-sendOTP', {
      fixedFields: { title: 'CORVANE' },
    }),
  }),
  registerValidateOTP: check({
    key: 'registerValidateOTPResponse',
    type: 'REGIS_VALIDATE_OTP',
    send: jsonPost<{ inputCode: string; id: string }, unknown>(
      '/v2-otp/twillio-free-regis-validateOTP',
      { autoFields: ['ip'] },
    ),
  }),

  FBRegister: request({
    key: 'FBRegisterResponse',
    type: 'FB_REGISTER',
    startSuffix: 'INPROGRESS',
    unknownOutcomeMessage: unknownAccount,
    send: {
      ...jsonPost<FacebookAccount, SessionRecord & { DEVICE?: { status?: string } }>(
        '/user/facebook/register',
        {
          autoFields: ['platform', 'device_id'],
          fixedFields: { companyGroup: 'KZR', ip: ApiConfig.placeholderIp },
        },
      ),
      isSuccessWithoutCode: ({ data }) => data?.REGCODE,
    },
  }),
  DealerRegistrationSubmit: request(dealerRegistration),

  // No screen sends the requests below yet.
  newRegMobileReSendOTP: check({
    key: 'newRegMobileReSendOTPResponse',
    type: 'NEW_REG_MOBILE_RESEND_OTP',
    send: registrationAction<{ mobile_number: string }>('check_mobile_number', ['ip']),
  }),
  mobileSendOTP: check({ ...sentCode, send: jsonPost<object, unknown>('/signup/sendOTP') }),
  mobileValidateOTP: check({
    ...checkedCode,
    send: jsonPost<object, unknown>('/signup/validateOTP'),
  }),
  RegistrationSuccessSendEmail: request({
    key: 'RegistrationSuccessSendEmailResponse',
    type: 'REGIS_SEND_EMAIL',
    send: jsonPost<object, unknown>('/email-sender/sendEmail'),
  }),
});
