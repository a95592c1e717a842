import { type AutoField, action, jsonPost } from '@/core/requests/senders';
import { check, defineRequests, request } from '@/core/requests/table';
import type { dealerBody } from './dealerBody';

/** This message does not say "try again": if the account was made, its username is taken. */
export const unknownAccount =
  'We did not get a clear response, so the account may have been created. Please try to log in with it before you register again.';

/**
 * The body's `regcode` is the registration code that was bought, so the member's own is left out.
 */
export const registrationAction = <Body extends object>(
  name: string,
  autoFields: AutoField[] = [],
) =>
  action<Body, unknown>(`kzr_registration_service/${name}`, {
    omitDefaultFields: true,
    autoFields: ['dev_id', ...autoFields],
  });

export const usernameCheck = {
  typePrefix: 'login',
  key: 'newRegUsernameValidationResponse',
  type: 'NEW_REG_USERNAME_VALIDATION',
  send: registrationAction<{ username: string }>('verify_usernamev2'),
};

export const dealerRegistration = {
  typePrefix: 'login',
  key: 'DealerRegistrationSubmitResponse',
  type: 'NEW_REG_DEALER_SUBMIT',
  unknownOutcomeMessage: unknownAccount,
  send: registrationAction<ReturnType<typeof dealerBody>>('dealer_register_v2', ['ip']),
};

type Place = { regcode: string; directReferral: string; placement: string; position: string };

/** Requests with which a logged-in member registers another account. */
export const { reducer: sharedSignup, requests } = defineRequests('homeregistration', {
  newRegUsernameValidation: check(usernameCheck),
  VerifyRegCode: check({
    typePrefix: 'login',
    key: 'VerifyRegCodeResponse',
    type: 'NEW_REG_VERIFY_REG_CODE',
    send: registrationAction<{ regcode: string; pin: string; trackno: string }>('verify_reg_code', [
      'ip',
    ]),
  }),
  VerifyNetwork: check({
    typePrefix: 'login',
    key: 'VerifyNetworkResponse',
    type: 'NEW_REG_VERIFY_NETWORK',
    send: registrationAction<Place>('verify_networkv2', ['ip']),
  }),
  DealerRegistrationSubmit: request(dealerRegistration),

  // No screen sends this request yet.
  mobileResendOTP: check({
    typePrefix: 'login',
    key: 'newRegMobileReSendOTPResponse',
    type: 'NEW_REG_MOBILE_RESEND_OTP',
    send: jsonPost<object, unknown>('/signup/resendOTP'),
  }),
});
