/*
 * Lets a member request a transaction code, request it again by its ID and have it checked. Each
 * step passes on the member's `regcode` with the request's data.
 */
import { acceptCode, resendCode, sendCode } from './core/codes.ts';
import { maybe, text, transpass } from './core/kinds.ts';
import { jsonPost } from './core/routes.ts';

/**
 * Only the path differs between mobile and e-mail: `sendCode` gets just the member's code and the
 * type.
 */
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

/** The codes that confirm a payment; the payment itself uses them up. */
export default [
  send('/v2-otp/sendotptransactions'),
  send('/v2-email-otp/SendEmailOtpTransaction'),
  resend('/v2-otp/resendotptransactions'),
  resend('/v2-email-otp/ResendEmailOtpTransaction'),
  jsonPost(
    '/v2-otp/validateotptransactions',
    { takes: { id: text, inputCode: text } },
    ({ member, body }) => void acceptCode(member.regcode, body),
  ),
];
