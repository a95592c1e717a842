/*
 * Changes a member's two passwords, email address and mobile number. A password changes within one
 * request, once the current one matches. An email or mobile change takes two: the first sends an
 * OTP and keeps the new value in `pending` under the OTP's id, and the second brings back that id
 * with the code, after which the kept value is written to the member. Both ways end in `setField`,
 * which also registers how to undo the write.
 */
import type { Member } from './core/members.ts';
import { resendOtp, sendOtp, verifyAndConsumeOtp } from './core/otp.ts';
import { onRollback, refuse } from './core/refusal.ts';
import { action, jsonPost } from './core/routes.ts';
import { email, matching, optional, text, transpass } from './core/validators.ts';

type Field = 'password' | 'transpass' | 'email' | 'mobile';

/**
 * The old value is read before the write, because the undo step would otherwise put back the new
 * one.
 */
function setField(member: Member, field: Field, value: string) {
  const before = member[field];
  member[field] = value;
  onRollback(() => {
    member[field] = before;
  });
}

/** New values that wait for an OTP, by the OTP's id. */
const pending = new Map<string, { field: Field; value: string }>();

function requestChange(member: Member, field: Field, value: string) {
  const sent = sendOtp(member.regcode, `change of ${field}`);
  pending.set(sent.id, { field, value });
  return sent;
}

/**
 * The text `change of ...` must stay the same here and in `requestChange`, as it ties the OTP to
 * one kind of change. The value written is the one kept with the OTP, not one from this second
 * request.
 */
function confirmChange(member: Member, field: Field, id: string, inputCode = '') {
  verifyAndConsumeOtp(member.regcode, `change of ${field}`, { id, inputCode });
  const change = pending.get(id) ?? refuse('Please request a new code.');
  setField(member, field, change.value);
}

const passwordFields = { cur_pass: text, new_pass: text, new_pass_confirm: text };
type Passwords = { cur_pass: string; new_pass: string; new_pass_confirm: string };

/**
 * The parts are joined without separators: regcode "R1", current "abc" and new "defghijk" give
 * "R1abcdefghijk". The repeated new password is not part of it.
 */
const signPasswords = ({ regcode }: { regcode: string }, body: Record<string, unknown>) =>
  `${regcode}${body.cur_pass}${body.new_pass}`;

function changePassword(member: Member, field: 'password' | 'transpass', body: Passwords) {
  if (body.cur_pass !== member[field]) {
    refuse(`INVALID ${field === 'password' ? 'LOGIN' : 'TRANSACTION'} PASSWORD`);
  }
  if (body.new_pass !== body.new_pass_confirm) refuse('The new passwords do not match.');
  if (body.new_pass.length < 8) refuse('The new password must have at least 8 characters.');
  setField(member, field, body.new_pass);
}

/** Such as "+639171234567". */
const mobileNumber = matching(/^\+\d{8,23}$/, 'must be a mobile number with its country');

/** Accounts store Philippine numbers without the country code, as in "09171234567". */
const withoutCountryCode = (given: string) => given.replace(/^\+63/, '0');

const numberFields = { cur_mobile: mobileNumber, new_mobile: mobileNumber, transpass };

function checkNumbers(member: Member, current: string, next: string) {
  // The request has "+639171234567" where the account has "09171234567", so the given number is
  // converted before the comparison.
  if (withoutCountryCode(current) !== member.mobile) refuse('Current mobile number is incorrect.');
  if (current === next) refuse('This is already your mobile number.');
  // Only a number with +63 starts with "0" after the conversion, because the schema demands a
  // leading "+". So "+6391712345" becomes "091712345" and is refused as too short, while a number
  // of another country keeps its "+" and skips this check.
  if (withoutCountryCode(next).startsWith('0') && !/^09\d{9}$/.test(withoutCountryCode(next))) {
    refuse('Invalid mobile number.');
  }
}

export default [
  action(
    'kzr_login/change_login_password2',
    { sign: signPasswords, schema: passwordFields },
    ({ member, body }) => changePassword(member, 'password', body),
  ),
  action(
    'kzr_login/change_transaction_password2',
    { sign: signPasswords, schema: passwordFields },
    ({ member, body }) => changePassword(member, 'transpass', body),
  ),
  action(
    'kzr_login/forgot_transaction_password',
    { sign: ({ regcode }) => regcode },
    ({ member }) => ({ M: `We have sent a link to ${member.email}.` }),
  ),

  action(
    'kzr_login/change_email',
    {
      sign: 'transaction',
      schema: { cur_email: email, new_email: email, new_email_confirm: email },
    },
    ({ member, body }) => {
      if (body.cur_email !== member.email) refuse('Current email address is incorrect.');
      if (body.new_email === body.cur_email) refuse('This is already your email address.');
      if (body.new_email !== body.new_email_confirm)
        refuse('The new email addresses do not match.');
      return { ID: requestChange(member, 'email', body.new_email).id };
    },
  ),
  action(
    'kzr_login/change_email_verify',
    { sign: 'session', schema: { id: text, code: optional(text) } },
    ({ member, body }) => confirmChange(member, 'email', body.id, body.code),
  ),

  jsonPost(
    '/v2-changemobile/otp',
    { schema: { ...numberFields, confirmMobile: mobileNumber, dev_id: text } },
    ({ member, body }) => {
      checkNumbers(member, body.cur_mobile, body.new_mobile);
      if (body.new_mobile !== body.confirmMobile) refuse('The new mobile numbers do not match.');
      // The number is kept in the form that accounts store, so `confirmChange` can write it as it
      // is.
      return requestChange(member, 'mobile', withoutCountryCode(body.new_mobile));
    },
  ),
  jsonPost('/v2-changemobile/resendotp', { schema: { id: text } }, ({ member, body }) =>
    resendOtp(member.regcode, body.id),
  ),
  jsonPost(
    '/v2-changemobile/validateotp',
    { schema: { ...numberFields, id: text, inputCode: optional(text) } },
    ({ member, body }) => {
      checkNumbers(member, body.cur_mobile, body.new_mobile);
      // Runs before `confirmChange`, so that a mismatch is refused before the OTP is used. An
      // unknown id gives undefined, which differs from any number and is refused here too.
      if (pending.get(body.id)?.value !== withoutCountryCode(body.new_mobile)) {
        refuse('This code is for another mobile number. Please request a new code.');
      }
      confirmChange(member, 'mobile', body.id, body.inputCode);
    },
  ),
];
