/*
 * Logs members in with a password and confirms their phones by OTP. Login opens an incomplete
 * session, and validate_login_otp completes it if the device is known. For an unknown device, the
 * OTP is sent, verified through validateOTP and then spent by send_data, which adds the device to
 * the member, so that the second check can pass. A new account instead completes its session in
 * validateOTP itself.
 */
import { settings } from '../src/core/settings.generated.ts';
import {
  accountRecord,
  type Member,
  memberByCode,
  memberByUsername,
  openSession,
  sessionRecord,
  sessionsOf,
  walletList,
} from './core/members.ts';
import { consumeOtp, resendOtp, sendOtp, testOtp, verifyOtp } from './core/otp.ts';
import { rawReply } from './core/rawReply.ts';
import { refuse } from './core/refusal.ts';
import { action, jsonGet, jsonPost } from './core/routes.ts';
import { email, mobile, oneOf, optional, text } from './core/validators.ts';

/** An account is identified by its user name, or by its code and mobile number. */
const accountFields = {
  username: optional(text),
  mobileNumber: optional(mobile),
  regcode: optional(text),
};

/**
 * A user name takes precedence, and the other two fields are then ignored. Without one, the code
 * finds the member and the mobile number must be the same. If no member is found, the final `&&
 * member` still leads to the refusal, even when both numbers are undefined.
 */
function findAccount(by: { username?: string; mobileNumber?: string; regcode?: string }): Member {
  const member = by.username ? memberByUsername(by.username) : memberByCode(by.regcode);
  const matches = by.username || member?.mobile === by.mobileNumber;
  return (matches && member) || refuse('Account not found.');
}

/**
 * Sending and consuming must name the same purpose, so the routes share this one.
 */
const purpose = 'phone';

const deviceLogin = {
  username: text,
  password: text,
  platform: oneOf(settings.platformKey),
  device_id: text,
};

export default [
  jsonPost(
    '/user/login',
    {
      isPublic: true,
      schema: deviceLogin,
    },
    ({ body }) => {
      const member = memberByUsername(body.username);
      // For an unknown user name the left side is undefined, which no password text equals, so
      // both mistakes get the same answer.
      if (member?.password !== body.password) refuse('Invalid username or password.');
      if (member.activationNote) {
        refuse('Device activation required.', 411, { data: member.activationNote });
      }
      return sessionRecord(openSession(member, body.device_id, false));
    },
  ),

  // The second login check: known phones pass, others need an OTP by SMS first.
  jsonPost(
    '/user-2fa/validate_login_otp',
    { isPublic: true, schema: { regcode: text } },
    ({ body }) => {
      const member = memberByCode(body.regcode) ?? refuse('Account not found.');
      // The request names no session, so the last incomplete one in the list is taken to be the
      // login in progress.
      const session = sessionsOf(member).findLast((each) => !each.complete);
      if (!session) refuse('Please log in again.');
      // 'all' stands for a member whose every device counts as known.
      const isKnown = member.devices === 'all' || member.devices.includes(session.device);
      if (!isKnown) refuse('Please confirm this device with an OTP.', 401);
      // Reached only for a known device; after the 401 above, the session stays incomplete and can
      // be checked again.
      session.complete = true;
    },
  ),

  jsonGet('/user/details', {}, ({ member }) =>
    rawReply({ ...accountRecord(member), wallets: walletList(member) }),
  ),

  jsonPost('/v2-otp/sendOTP', { isPublic: true, schema: accountFields }, ({ body }) =>
    sendOtp(findAccount(body).regcode, purpose),
  ),
  jsonPost(
    '/v2-otp/resendOTP',
    { isPublic: true, schema: { username: text, id: text } },
    ({ body }) => resendOtp(findAccount(body).regcode, body.id),
  ),

  // For a new account, the OTP also completes the session that its registration opened.
  jsonPost(
    '/v2-otp/validateOTP',
    { isPublic: true, schema: { ...accountFields, id: text, inputCode: text } },
    ({ body }) => {
      const member = findAccount(body);
      verifyOtp(member.regcode, body);
      // With a user name, the code is left verified but unspent, because send_data still has to
      // consume it.
      if (body.username) return;
      consumeOtp(member.regcode, purpose, body.id);
      const incomplete = sessionsOf(member).findLast((session) => !session.complete);
      // Having no incomplete session is not an error, as the OTP itself was valid.
      if (incomplete) incomplete.complete = true;
    },
  ),

  jsonPost(
    '/v2-curl-pubsub/send_data',
    {
      isPublic: true,
      schema: {
        username: text,
        actionId: oneOf('kzr_otp_verification=kzr_auth'),
        devid: text,
        otp: oneOf(testOtp),
      },
    },
    ({ body }) => {
      const member = findAccount(body);
      // Consuming fails unless the code was verified before, and it must come first so that a
      // failure adds no device.
      consumeOtp(member.regcode, purpose);
      // An empty note lets the next login get past the 411 reply.
      member.activationNote = '';
      // Appending to 'all' would turn it into a list and so limit the member to the listed
      // devices.
      if (member.devices !== 'all') member.devices = [...member.devices, body.devid];
    },
  ),

  jsonPost(
    '/user/resend/deviceActivation',
    {
      isPublic: true,
      schema: deviceLogin,
    },
    ({ body }) => {
      const member = findAccount(body);
      if (member.password !== body.password) refuse('Invalid username or password.');
      return { M: `Activation code has been sent to ${member.email}.` };
    },
  ),

  action(
    'kzr_login/forgot_login_password',
    { isPublic: true, schema: { username: text, regcode: text, email_address: email } },
    ({ body }) => {
      const member = memberByCode(body.regcode);
      // All three details must belong to one member. An unknown code makes the first comparison
      // false, so member.email is not read.
      const matches = member?.username === body.username && member.email === body.email_address;
      if (!matches) refuse('We could not find an account with these details.');
    },
  ),
];
