/*
 * Logs a member in with two checks and then serves the account details. The login route tests the
 * password and opens a session that isn't complete yet. The second route finds that session and
 * completes it if the phone is known. A client must therefore call them in this order.
 */
import { settings } from '../../src/core/settings.generated.ts';
import { oneOf, text } from '../core/kinds.ts';
import {
  accountRecord,
  memberByCode,
  memberByName,
  openSession,
  sessionRecord,
  sessionsOf,
  walletList,
} from '../core/members.ts';
import { refuse } from '../core/refusal.ts';
import { jsonGet, jsonPost } from '../core/routes.ts';
import { whole } from '../core/whole.ts';

export default [
  jsonPost(
    '/user/login',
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
      const member = memberByName(body.username);
      // An unknown username leaves `member` undefined, which fails this comparison too, so both
      // mistakes get the same message.
      if (member?.password !== body.password) refuse('Invalid username or password.');
      // Comes after the password check, so the activation note goes only to someone who gave the
      // right password.
      if (member.activationNote) {
        refuse('Device activation required.', 411, { data: member.activationNote });
      }
      return sessionRecord(openSession(member, body.device_id, false));
    },
  ),

  // The second check: phones that the member has proved pass, others need an SMS code first.
  jsonPost('/user-2fa/validate_login_otp', { open: true, takes: { regcode: text } }, ({ body }) => {
    const member = memberByCode(body.regcode) ?? refuse('Unknown account code.');
    // Takes the last incomplete session in the list, so after several logins the check applies to
    // the latest one added.
    const session = sessionsOf(member).findLast((each) => !each.complete);
    if (!session) refuse('Please log in again.');
    // `devices` is either the word "all" or a list of devices. A refusal leaves the session
    // incomplete, so the same request can succeed once the device is in the list.
    const isKnown = member.devices === 'all' || member.devices.includes(session.device);
    if (!isKnown) refuse('Please confirm this device with a one-time code.', 401);
    session.complete = true;
  }),

  jsonGet('/user/details', {}, ({ member }) =>
    whole({ ...accountRecord(member), wallets: walletList(member) }),
  ),
];
