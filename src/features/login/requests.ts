import { otpSender } from '@/components/otp/requests';
import { ApiConfig } from '@/core/api/config';
import { isRecord } from '@/core/api/http';
import type { JsonReply } from '@/core/api/jsonApi';
import { action, jsonPost, jsonPostForData } from '@/core/requests/senders';
import { defineRequests, request } from '@/core/requests/table';
import { requireInReply } from '@/core/requests/wrapSender';
import type { SessionRecord } from '@/core/session';
import { createReducer, joinReducers, LOGIN_COMPLETE } from '@/core/store/reducers';
import type { AppState } from '@/core/store/store';
import { signup } from './signup/requests';

type CodeSession = { id: string; date?: string };

/** Which phone gets the OTP: by user name, or by mobile number and account code. */
export type CodeTarget = { username: string } | { mobileNumber: string; regcode: string };

const { reducer: requestsReducer, requests } = defineRequests('login', {
  login: request({
    key: 'login',
    type: 'LOGIN',
    keepNulls: true,
    startSuffix: 'INPROGRESS',
    // Forget this reply once a login is complete: it may be from an earlier attempt with another
    // account.
    resetOn: ['LOGIN_COMPLETE'],
    send: requireInReply<
      JsonReply & { data: SessionRecord },
      { username: string; password: string }
    >(
      jsonPost('/user/login', { autoFields: ['platform', 'device_id'] }),
      ({ code, data }) => code === 200 && isRecord(data),
    ),
  }),
  /** Checks whether this phone is known, or must be verified with an OTP first. */
  LoginValidation: request({
    key: 'LoginValidationResponse',
    type: 'LOGIN_VALIDATON',
    send: jsonPost<{ regcode: string }, unknown>('/user-2fa/validate_login_otp', {
      autoFields: ['ip'],
    }),
  }),
  LoginSendOTP: request({
    key: 'SendOTPResponse',
    type: 'SEND_OTP',
    send: otpSender<CodeTarget, CodeSession>('/v2-otp/sendOTP'),
  }),
  // No screen sends this request yet.
  LoginResendOTP: request({
    key: 'ResendOTPResponse',
    type: 'RESEND_OTP',
    send: jsonPostForData<{ username: string }, CodeSession>('/v2-otp/resendOTP'),
  }),
  LoginValidateOTP: request({
    key: 'validateOTPResponse',
    type: 'VALIDATE_OTP',
    send: jsonPost<{ inputCode: string; id: string; username: string }, unknown>(
      '/v2-otp/validateOTP',
    ),
  }),
  /** Registers the phone after its OTP was accepted. */
  curlPubsub: request({
    key: 'curlpubsubResponse',
    type: 'CURL_PUBSUB',
    send: requireInReply<JsonReply, { username: string; otp: string }>(
      jsonPost('/v2-curl-pubsub/send_data', {
        autoFields: ['devid'],
        fixedFields: { actionId: 'kzr_otp_verification=kzr_auth' },
      }),
      ({ message }) => message === 'Success',
    ),
  }),
  resend: request({
    key: 'resendActivation',
    type: 'RESEND_ACTIVATION',
    startSuffix: 'INPROGRESS',
    clearOnStart: true,
    send: jsonPost<{ username: string; password: string }, { M?: string } | undefined>(
      '/user/resend/deviceActivation',
      { autoFields: ['platform', 'device_id'] },
    ),
  }),
  forgot: request({
    key: 'forgot',
    type: 'FORGOT',
    startSuffix: 'INPROGRESS',
    clearOnStart: true,
    send: action<{ regcode: string; username: string; email_address: string }, unknown>(
      'kzr_login/forgot_login_password',
      {
        omitDefaultFields: true,
        autoFields: ['dev_id'],
        fixedFields: { ip: ApiConfig.placeholderIp },
      },
    ),
  }),
});

export { requests };

const initialState: AppState['login'] = { isLoggedIn: false, session: {} };

/** Finds the record in a server's reply, or returns the record itself. */
const recordIn = (data: unknown): SessionRecord => {
  const reply = isRecord(data) ? data : {};
  return isRecord(reply.data) ? reply.data : reply;
};

/**
 * Adds details to the session. Returns the same object if they change nothing, so that screens that
 * only read the session do not render again.
 */
function refreshed(session: SessionRecord, details: SessionRecord): SessionRecord {
  const changes = Object.entries(details).filter(
    ([name, value]) => JSON.stringify(value) !== JSON.stringify(session[name]),
  );
  return changes.length > 0 ? { ...session, ...Object.fromEntries(changes) } : session;
}

/** Drops the fields of another account, whose login was started but never completed. */
function completed(session: SessionRecord, changes: SessionRecord = {}): SessionRecord {
  const isOther = changes.REGCODE !== undefined && changes.REGCODE !== session.REGCODE;
  return isOther ? changes : { ...session, ...changes };
}

function withKyc({ session }: typeof initialState, { data }: { data?: unknown }) {
  const { status, kycLevel } = recordIn(data) as { status?: string; kycLevel?: string };
  const { IS_KYC, KYC_LEVEL } = session;
  return {
    session: {
      ...session,
      USER_KYC: status ?? '',
      KYC_LEVEL: kycLevel ?? '',
      IS_KYC: status
        ? { ...IS_KYC, status, kycLevel: kycLevel || KYC_LEVEL || IS_KYC?.kycLevel }
        : IS_KYC,
    },
  };
}

const session = createReducer(initialState, {
  'login/types/LOGIN_SUCCESS': (_, { data }) => ({ session: recordIn(data) }),
  [LOGIN_COMPLETE]: ({ session }, { data }) => ({
    isLoggedIn: true,
    session: completed(session, data as SessionRecord | undefined),
  }),
  'home/types/FETCH_FUND_SUCCESS': ({ session }, { type, data, ...details }) => ({
    session: refreshed(session, details),
  }),
  'kyc/types/GET_USER_DETAILS_SUCCESS': withKyc,
});

export const login = joinReducers(session, requestsReducer, signup);
