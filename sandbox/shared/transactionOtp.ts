/*
 * Sends, resends and checks one-time codes for payments and transfers, by SMS and email paths. The
 * routes tie a code to the member's `regcode` and leave its state to the OTP module. Checking a
 * code here doesn't use it up: the request it confirms does that, for transfers through
 * `consumeTransferOtp`.
 */
import type { Member } from '../core/members.ts';
import { consumeOtp, resendOtp, sendOtp, verifyOtp } from '../core/otp.ts';
import { refuse } from '../core/refusal.ts';
import { jsonPost } from '../core/routes.ts';
import { optional, text, transpass, type Validator } from '../core/validators.ts';

/**
 * The code is stored for `body.type`, which the confirming request must ask for as well.
 * `mobileno` and `email` are accepted but have no effect on the code.
 */
const send = (path: string) =>
  jsonPost(
    path,
    { schema: { transpass, type: text, mobileno: optional(text), email: optional(text) } },
    ({ member, body }) => sendOtp(member.regcode, body.type),
  );

const resend = (path: string) =>
  jsonPost(path, { schema: { id: text } }, ({ member, body }) =>
    resendOtp(member.regcode, body.id),
  );

/**
 * Also fails when there is no member, so a route with this check needs a logged-in one.
 */
const ownMobile: Validator<string> = (value, member) => {
  if (!member || value !== member.mobile) throw "must be the member's own number";
  return member.mobile;
};

/**
 * Does nothing for members who don't need a code, so a transfer can call it without a check of its
 * own. The word "transfer" must match the one in `transaction_sendOTP`.
 */
export function consumeTransferOtp(member: Member) {
  if (member.smsBeforeTransfers) consumeOtp(member.regcode, 'transfer');
}

/** OTPs that confirm a request, such as a payment. That request uses them up. */
export default [
  send('/v2-otp/sendotptransactions'),
  send('/v2-email-otp/SendEmailOtpTransaction'),
  resend('/v2-otp/resendotptransactions'),
  resend('/v2-email-otp/ResendEmailOtpTransaction'),
  jsonPost(
    '/v2-otp/validateotptransactions',
    { schema: { id: text, inputCode: text } },
    ({ member, body }) => verifyOtp(member.regcode, body),
  ),

  // Status 401 tells the app that this member needs an OTP before a transfer.
  jsonPost('/user-2fa/validate_transaction_otp', {}, ({ member }) => {
    // Without a refusal the reply is a plain success, and the transfer can go ahead without a
    // code.
    if (member.smsBeforeTransfers) refuse('Please confirm this transaction with an OTP.', 401);
  }),
  jsonPost('/user-2fa/transaction_sendOTP', { schema: { mobileNumber: ownMobile } }, ({ member }) =>
    sendOtp(member.regcode, 'transfer'),
  ),
  jsonPost(
    '/user-2fa/transaction_resendOTP',
    { schema: { mobileNumber: ownMobile, id: text } },
    ({ member, body }) => resendOtp(member.regcode, body.id),
  ),
  jsonPost(
    '/user-2fa/transaction_validateOTP',
    { schema: { mobileNumber: ownMobile, id: text, inputCode: text } },
    ({ member, body }) => verifyOtp(member.regcode, body),
  ),
];
