import type { JsonReply } from '@/core/api/jsonApi';
import { type AutoField, jsonPost } from '@/core/requests/senders';
import { defineRequests, request } from '@/core/requests/table';
import { requireInReply } from '@/core/requests/wrapSender';

export type OtpChannel = 'sms' | 'email';

/** What an OTP is requested for; some flows add the number or e-mail address to send it to. */
export type OtpRequest = { transpass: string; type: string; mobileno?: string; email?: string };
type Typed = { id: string; inputCode: string };
type Sent = { id?: string };

/** Sends an OTP. Verifying it needs the `id` of the reply: without an `id`, no OTP was sent. */
export const otpSender = <Body extends object, Data extends { id: string } = { id: string }>(
  path: string,
  options?: Parameters<typeof jsonPost<Body, unknown>>[1],
) =>
  requireInReply<JsonReply & { data: Data }, Body>(
    jsonPost<Body, unknown>(path, options),
    ({ data }) => data?.id,
  );

const sending = {
  key: 'SendTransactionOTPResponse',
  type: 'OTP_TRANSACTION',
};

const send = (path: string) =>
  request({
    ...sending,
    send: jsonPost<OtpRequest, Sent>(path, { autoFields: ['regcode', 'session', 'ip'] }),
  });

const resend = (path: string) =>
  request({
    ...sending,
    send: jsonPost<{ id: string }, Sent>(path, { autoFields: ['regcode', 'session'] }),
  });

/** The OTPs that confirm a payment, kept in the slice `bills`. */
export const { reducer: transactionOtp, requests: transaction } = defineRequests('bills', {
  sendBySms: send('/v2-otp/sendotptransactions'),
  sendByEmail: send('/v2-email-otp/SendEmailOtpTransaction'),
  resendBySms: resend('/v2-otp/resendotptransactions'),
  resendByEmail: resend('/v2-email-otp/ResendEmailOtpTransaction'),
  verify: request({
    key: 'VerifyTransactionOTPResponse',
    type: 'VERIFY_OTP_TRANSACTION',
    send: jsonPost<Typed, void>('/v2-otp/validateotptransactions', {
      autoFields: ['regcode', 'session'],
    }),
  }),
});

type ToMobile = { mobileNumber: string };

const check = <Body extends object | undefined, Data>(
  name: string,
  autoFields: AutoField[],
  row: { key: string; type: string },
) => request({ ...row, send: jsonPost<Body, Data>(`/user-2fa/${name}`, { autoFields }) });

/** The older OTP check before a transfer, kept in the slice `sendmoney`. */
export const { reducer: smsOtp, requests: sms } = defineRequests('sendmoney', {
  isNeeded: check<undefined, void>('validate_transaction_otp', ['regcode', 'ip'], {
    key: 'TransactionValidationResponse',
    type: 'TRANSACTION_VALIDATON',
  }),
  send: check<ToMobile, Sent>('transaction_sendOTP', ['regcode'], {
    key: 'SendOTPResponse',
    type: 'SEND_OTP',
  }),
  resend: check<ToMobile & { id: string }, Sent>('transaction_resendOTP', ['regcode'], {
    key: 'ResendOTPResponse',
    type: 'RESEND_OTP',
  }),
  verify: check<ToMobile & Typed, void>('transaction_validateOTP', ['regcode', 'ip'], {
    key: 'validateOTPResponse',
    type: 'VALIDATE_OTP',
  }),
});
