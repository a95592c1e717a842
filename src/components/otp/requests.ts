import type { JsonReply } from '@/core/api/jsonApi';
import { type AutoField, jsonPost } from '@/core/requests/senders';
import { defineRequests, request } from '@/core/requests/table';
import { requireInReply } from '@/core/requests/wrapSender';

export type OtpChannel = 'sms' | 'email';

/**
 * `type` says what the OTP is for. Some payments also name the number or e-mail address to send it
 * to.
 */
export type OtpRequest = { transpass: string; type: string; mobileno?: string; email?: string };
type EnteredOtp = { id: string; inputCode: string };
type SentOtp = { id?: string };

/**
 * Asks the server to send an OTP. A reply without an `id` is not a success, because verifying the
 * OTP needs it.
 */
export const otpSender = <Body extends object, Data extends { id: string } = { id: string }>(
  path: string,
  options?: Parameters<typeof jsonPost<Body, unknown>>[1],
) =>
  requireInReply<JsonReply & { data: Data }, Body>(
    jsonPost<Body, unknown>(path, options),
    ({ data }) => data?.id,
  );

const sendState = {
  key: 'SendTransactionOTPResponse',
  type: 'OTP_TRANSACTION',
};

const send = (path: string) =>
  request({
    ...sendState,
    send: jsonPost<OtpRequest, SentOtp>(path, { autoFields: ['regcode', 'session', 'ip'] }),
  });

const resend = (path: string) =>
  request({
    ...sendState,
    send: jsonPost<{ id: string }, SentOtp>(path, { autoFields: ['regcode', 'session'] }),
  });

/** For the OTP that confirms a payment. */
export const { reducer: transactionOtp, requests: transaction } = defineRequests('bills', {
  sendBySms: send('/v2-otp/sendotptransactions'),
  sendByEmail: send('/v2-email-otp/SendEmailOtpTransaction'),
  resendBySms: resend('/v2-otp/resendotptransactions'),
  resendByEmail: resend('/v2-email-otp/ResendEmailOtpTransaction'),
  verify: request({
    key: 'VerifyTransactionOTPResponse',
    type: 'VERIFY_OTP_TRANSACTION',
    send: jsonPost<EnteredOtp, void>('/v2-otp/validateotptransactions', {
      autoFields: ['regcode', 'session'],
    }),
  }),
});

type Recipient = { mobileNumber: string };

const twoFactorRequest = <Body extends object | undefined, Data>(
  name: string,
  autoFields: AutoField[],
  stateOptions: { key: string; type: string },
) => request({ ...stateOptions, send: jsonPost<Body, Data>(`/user-2fa/${name}`, { autoFields }) });

/** For the OTP by SMS before some transfers, cash-ins and cash-outs. */
export const { reducer: smsOtp, requests: sms } = defineRequests('sendmoney', {
  isNeeded: twoFactorRequest<undefined, void>('validate_transaction_otp', ['regcode', 'ip'], {
    key: 'TransactionValidationResponse',
    type: 'TRANSACTION_VALIDATON',
  }),
  send: twoFactorRequest<Recipient, SentOtp>('transaction_sendOTP', ['regcode'], {
    key: 'SendOTPResponse',
    type: 'SEND_OTP',
  }),
  resend: twoFactorRequest<Recipient & { id: string }, SentOtp>(
    'transaction_resendOTP',
    ['regcode'],
    {
      key: 'ResendOTPResponse',
      type: 'RESEND_OTP',
    },
  ),
  verify: twoFactorRequest<Recipient & EnteredOtp, void>(
    'transaction_validateOTP',
    ['regcode', 'ip'],
    {
      key: 'validateOTPResponse',
      type: 'VALIDATE_OTP',
    },
  ),
});
