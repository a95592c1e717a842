/*
 * Runs the login routes without a server and checks how an OTP is verified and used up. ask finds
 * a route by its path and returns the parsed reply, while members and sessions are inspected
 * directly in the shared store.
 */
import { expect, test } from 'vitest';
import { addMember, openSession, sessionOf } from './core/members.ts';
import { runRoute } from './core/runRoute.ts';
import routes from './login.ts';

function ask(path: string, fields: Record<string, unknown>) {
  const route = routes.find((each) => each.path === path);
  if (!route) throw new Error(path);
  const reply = runRoute(route, { path, headers: {}, type: 'application/json', fields }, {});
  return JSON.parse(String(reply.body));
}

test('an OTP verifies the phone of its member, once', () => {
  const ana = addMember({ devices: [] });
  const ben = addMember({ devices: [] });
  const { username } = ana;
  const { id } = ask('/v2-otp/sendOTP', { username }).data;
  // The id stays that of ana's OTP even when ben tries it, so his refusal shows that a code is
  // tied to its member.
  const verifyOtp = (by: string, inputCode: string) =>
    ask('/v2-otp/validateOTP', { username: by, id, inputCode }).code;
  const rememberPhone = () =>
    ask('/v2-curl-pubsub/send_data', {
      username,
      actionId: 'kzr_otp_verification=kzr_auth',
      devid: 'phone',
      otp: '123456',
    }).code;

  // The order of these calls matters: the phone is refused before the code is verified, accepted
  // once afterwards, and refused again when the code is used up.
  expect(rememberPhone()).toBe(400);
  expect(verifyOtp(username, '654321')).toBe(400);
  expect(verifyOtp(ben.username, '123456')).toBe(400);
  expect(verifyOtp(username, '123456')).toBe(200);
  expect(verifyOtp(username, '123456')).toBe(400);
  expect(rememberPhone()).toBe(200);
  expect(rememberPhone()).toBe(400);
  expect(ana.devices).toEqual(['phone']);
});

test('a new account completes its session only with its own Philippine number', () => {
  const member = addMember({ devices: [] });
  const { regcode, mobile: mobileNumber } = member;
  const { token } = openSession(member, 'phone', false);
  const send = (number: string) => ask('/v2-otp/sendOTP', { regcode, mobileNumber: number });
  // This number is well formed but not the member's, so the account lookup refuses it.
  expect(send('09999999999')).toMatchObject({ code: 400 });
  // One digit short, this fails in the validator, whose reply is a list of errors instead of an
  // object with a code.
  expect(send('0917123456')).toMatchObject([{ param: 'mobileNumber' }]);
  const { id } = send(mobileNumber).data;
  ask('/v2-otp/validateOTP', { regcode, mobileNumber, id, inputCode: '123456' });
  expect(sessionOf(token)?.complete).toBe(true);
});
