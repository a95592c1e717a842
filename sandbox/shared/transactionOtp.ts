import { acceptCode, resendCode, sendCode, spendCode } from '../core/codes.ts';
import { type Kind, maybe, text, transpass } from '../core/kinds.ts';
import type { Member } from '../core/members.ts';
import { refuse } from '../core/refusal.ts';
import { jsonPost } from '../core/routes.ts';

const send = (path: string) =>
  jsonPost(
    path,
    { takes: { transpass, type: text, mobileno: maybe(text), email: maybe(text) } },
    ({ member, body }) => sendCode(member.regcode, body.type),
  );

const resend = (path: string) =>
  jsonPost(path, { takes: { id: text } }, ({ member, body }) =>
    resendCode(member.regcode, body.id),
  );

const ownMobile: Kind<string> = (value, member) => {
  if (!member || value !== member.mobile) throw "must be the member's own number";
  return member.mobile;
};

/** For a transfer that begins with the SMS check: where a code was asked for, it is used up. */
export function spendSmsCheck(member: Member) {
  if (member.smsBeforeTransfers) spendCode(member.regcode, 'transfer');
}

/** The codes that confirm a payment; the payment itself uses them up. */
export default [
  send('/v2-otp/sendotptransactions'),
  send('/v2-email-otp/SendEmailOtpTransaction'),
  resend('/v2-otp/resendotptransactions'),
  resend('/v2-email-otp/ResendEmailOtpTransaction'),
  jsonPost(
    '/v2-otp/validateotptransactions',
    { takes: { id: text, inputCode: text } },
    ({ member, body }) => acceptCode(member.regcode, body),
  ),

  // The older check before a transfer.
  jsonPost('/user-2fa/validate_transaction_otp', {}, ({ member }) => {
    if (member.smsBeforeTransfers) refuse('Please confirm with a one-time code.', 401);
  }),
  jsonPost('/user-2fa/transaction_sendOTP', { takes: { mobileNumber: ownMobile } }, ({ member }) =>
    sendCode(member.regcode, 'transfer'),
  ),
  jsonPost(
    '/user-2fa/transaction_resendOTP',
    { takes: { mobileNumber: ownMobile, id: text } },
    ({ member, body }) => resendCode(member.regcode, body.id),
  ),
  jsonPost(
    '/user-2fa/transaction_validateOTP',
    { takes: { mobileNumber: ownMobile, id: text, inputCode: text } },
    ({ member, body }) => acceptCode(member.regcode, body),
  ),
];
