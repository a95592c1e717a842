import { settings } from '../src/core/settings.generated.ts';
import { acceptCode, oneTimeCode, resendCode, sendCode, spendCode } from './core/codes.ts';
import { email, maybe, mobile, oneOf, text } from './core/kinds.ts';
import { type Member, memberByCode, memberByName, sessionsOf } from './core/members.ts';
import { refuse } from './core/refusal.ts';
import { action, jsonPost } from './core/routes.ts';

/** An account is named by its user name, or by its code together with its own number. */
const account = { username: maybe(text), mobileNumber: maybe(mobile), regcode: maybe(text) };

function named(by: { username?: string; mobileNumber?: string; regcode?: string }): Member {
  const member = by.username ? memberByName(by.username) : memberByCode(by.regcode);
  const fits = by.username || member?.mobile === by.mobileNumber;
  return (fits && member) || refuse('There is no such account.');
}

const purpose = 'phone';

export default [
  jsonPost('/v2-otp/sendOTP', { open: true, takes: account }, ({ body }) =>
    sendCode(named(body).regcode, purpose),
  ),
  jsonPost('/v2-otp/resendOTP', { open: true, takes: { username: text, id: text } }, ({ body }) =>
    resendCode(named(body).regcode, body.id),
  ),

  // A new account proves its own number, and with it the session that its registration began.
  jsonPost(
    '/v2-otp/validateOTP',
    { open: true, takes: { ...account, id: text, inputCode: text } },
    ({ body }) => {
      const member = named(body);
      acceptCode(member.regcode, body);
      if (body.username) return;
      spendCode(member.regcode, purpose, body.id);
      const begun = sessionsOf(member).findLast((session) => !session.complete);
      if (begun) begun.complete = true;
    },
  ),

  jsonPost(
    '/v2-curl-pubsub/send_data',
    {
      open: true,
      takes: {
        username: text,
        actionId: oneOf('kzr_otp_verification=kzr_auth'),
        devid: text,
        otp: oneOf(oneTimeCode),
      },
    },
    ({ body }) => {
      const member = named(body);
      spendCode(member.regcode, purpose);
      member.activationNote = '';
      if (member.devices !== 'all') member.devices = [...member.devices, body.devid];
    },
  ),

  jsonPost(
    '/user/resend/deviceActivation',
    {
      open: true,
      takes: {
        username: text,
        password: text,
        platform: oneOf(settings.platformKey),
        device_id: text,
      },
    },
    ({ body }) => {
      const member = named(body);
      if (member.password !== body.password) refuse('Invalid username or password.');
      return { M: `Activation code has been sent to ${member.email}.` };
    },
  ),

  action(
    'kzr_login/forgot_login_password',
    { open: true, takes: { username: text, regcode: text, email_address: email } },
    ({ body }) => {
      const member = memberByCode(body.regcode);
      const fits = member?.username === body.username && member.email === body.email_address;
      if (!fits) refuse('The details do not match any account.');
    },
  ),
];
