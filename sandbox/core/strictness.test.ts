/*
 * Checks that the routes refuse requests that deviate in signature, password, session, fields or
 * OTP, and that a refused purchase leaves no trace. `login` adds a member with an open session,
 * and `send` passes a request to `runRoute` directly, without a network, and merges status and
 * parsed body into one object. The tests compute digests themselves with `md5`, so they can sign a
 * wrong value correctly or a right value wrongly. Wallets are given in pesos but kept in centavos:
 * 100 becomes 10,000.
 */
import { Readable } from 'node:stream';
import { expect, test } from 'vitest';
import { settings } from '../../src/core/settings.generated.ts';
import { readBody } from './body.ts';
import { debit } from './ledger.ts';
import { addMember, endSessions, md5, openSession } from './members.ts';
import { sendOtp, testOtp, verifyOtp } from './otp.ts';
import { refuse } from './refusal.ts';
import { action, jsonPost, type Route } from './routes.ts';
import { runRoute } from './runRoute.ts';
import type { Fields } from './services.ts';
import { money, text, transpass } from './validators.ts';

const form = 'application/x-www-form-urlencoded';
const authorization = `Basic ${settings.basicCredential}`;

/**
 * Headers passed here replace the default instead of adding to it, so the JSON tests send no
 * `authorization`. The reply's body must be JSON, and a field named `status` in it would hide the
 * HTTP status.
 */
function send(route: Route, fields: Fields, headers: Record<string, string> = { authorization }) {
  const reply = runRoute(route, { path: route.path, headers, type: form, fields }, {});
  return { status: reply.status, ...JSON.parse(String(reply.body)) };
}

/**
 * The third argument of `openSession` makes the session complete; a later test passes `false` to
 * get one that the JSON service refuses.
 */
function login() {
  const member = addMember({ wallets: { Wallet: 100 } });
  const { token } = openSession(member, 'phone', true);
  return { member, regcode: member.regcode, token };
}

const outOfSync = { S: 0, M: 'CLIENT AND SERVER OUT-OF-SYNC. PLEASE LOG IN AGAIN.' };

test('each method accepts only its own signature', () => {
  const { regcode, token, member } = login();
  const extra = { transpass: 'Secret#1', ctrl_no: 'C1', trackno: 'T1' };
  const known = { ctrl_no: text, trackno: text, transpass };
  // Pairs a signature kind with the text whose MD5 it expects. The last kind is a function that
  // derives the text from the request's fields, here the bare `regcode`.
  const kinds = [
    ['session', regcode + token],
    ['transaction', regcode + token + md5('Secret#1')],
    ['password', `${regcode}${token}Secret#1`],
    ['control', `${regcode}${token}C1`],
    ['tracking', `${regcode}${token}T1`],
    [(own: { regcode: string }) => own.regcode, regcode],
  ] as const;
  // Sends all six digests to a route of each kind. The extra fields are in the schema and valid
  // throughout, so the digest alone decides which request gets through.
  for (const [sign] of kinds) {
    const route = action('kzr_test/do', { sign, schema: known }, () => ({ TN: 1 }));
    const accepted = kinds.filter(([, signed]) => {
      // The digest travels in a field whose name is the session token itself.
      const body = { actionId: 'kzr_test/do', regcode, ...extra, [token]: md5(signed) };
      return send(route, body).S === 1;
    });
    expect(accepted.map(([kind]) => kind)).toEqual([sign]);
  }

  // The requests below differ from `good` in one respect at a time, so each refusal has one cause.
  // Ending the sessions must stay last, because it makes even `good` fail.
  const route = action('kzr_test/do', { sign: 'session' }, () => ({}));
  const good = { actionId: 'kzr_test/do', regcode, [token]: md5(regcode + token) };
  expect(send(route, good)).toMatchObject({ S: 1 });
  expect(send(route, good, {})).toMatchObject({ status: 401 });
  expect(send(route, { ...good, regcode: 'F999999' })).toMatchObject({ S: 0 });
  expect(send(route, { ...good, actionId: 'kzr_test/other' })).toMatchObject({ S: 0 });
  expect(send(route, { ...good, surplus: 'x' })).toMatchObject({ M: 'surplus is not allowed' });
  endSessions(member);
  expect(send(route, good)).toMatchObject(outOfSync);
});

test('a form field with any name changes no other records', async () => {
  // Tries the prototype both as a direct key and nested under `a`.
  const sent = Readable.from([Buffer.from('__proto__[status]=x&a[__proto__][status]=x')]);
  await readBody(Object.assign(sent, { headers: { 'content-type': form } }) as never);
  // A new empty object would inherit `status` if the parser had written to the shared prototype.
  expect(({} as Fields).status).toBeUndefined();
});

test('a wrong transaction password is refused even if it is signed correctly', () => {
  const { regcode, token } = login();
  const route = action('kzr_test/pay', { sign: 'transaction' }, () => ({}));
  const body = { actionId: 'kzr_test/pay', regcode, transpass: 'wrong' };
  // The digest is made from the same wrong password, so the signature matches and the password
  // check must refuse.
  expect(send(route, { ...body, [token]: md5(regcode + token + md5('wrong')) })).toMatchObject({
    S: 0,
    M: 'Invalid transaction password.',
  });
});

test('the signed password of a JSON body may have another name', () => {
  const { regcode, token } = login();
  const route = jsonPost('/pay', { sign: 'transaction', passwordKey: 'trans_pass' }, () => ({}));
  // `signed` is the password inside the digest, which may differ from the one sent. Without it,
  // spreading `undefined` adds no field, and the request goes out unsigned.
  const messageFor = (trans_pass: string, signed?: string) => {
    const digest = signed && { [token]: md5(regcode + token + md5(signed)) };
    return send(route, { trans_pass, ...digest }, { regcode, skt: token }).message;
  };
  expect(messageFor('Secret#1', 'Secret#1')).toBe('Success');
  expect(messageFor('Secret#1')).toBe('The signature is missing.');
  expect(messageFor('Secret#1', 'other')).toBe('The signature does not match the request.');
  expect(messageFor('wrong', 'wrong')).toBe('Invalid transaction password.');
});

test('the JSON service requires a complete session and names every invalid field', () => {
  const { regcode, token, member } = login();
  const route = jsonPost('/test', { schema: { amount: money, note: text } }, ({ body }) => body);
  const headers = { regcode, skt: token };
  expect(send(route, { amount: '12.50', note: 'Hi' }, headers)).toMatchObject({
    code: 200,
    data: { amount: 1250, note: 'Hi' },
  });
  // The comma breaks the amount pattern and `note` is absent, so two errors are due at once.
  const { status, ...wrong } = send(route, { amount: '1,000' }, headers);
  expect(status).toBe(400);
  // `send` spreads the parsed body into an object, which puts a list's items under numeric keys;
  // `Object.values` restores the list.
  expect(Object.values(wrong)).toEqual([
    { param: 'amount', msg: 'must be an amount' },
    { param: 'note', msg: 'is required' },
  ]);
  const incomplete = openSession(member, 'phone', false);
  // No headers, an unknown member with a live token, and the right member with an incomplete
  // session.
  const wrongHeaders: Record<string, string>[] = [
    {},
    { regcode: 'F999999', skt: token },
    { regcode, skt: incomplete.token },
  ];
  for (const wrongHeader of wrongHeaders) {
    expect(send(route, { amount: 1, note: 'Hi' }, wrongHeader)).toMatchObject({ status: 410 });
  }
});

test('an OTP pays once, for its member and purpose; a refusal changes nothing', () => {
  const { member, regcode, token } = login();
  const headers = { regcode, skt: token };
  // With `fails`, the route refuses after `debit` has already run, which shows whether the debit
  // is undone.
  const buy = (amount: number, purpose = 'bills payment', fails = false) =>
    jsonPost('/buy', {}, () => {
      const line = debit(member, { type: 'Load', amount, charge: 100, otpPurpose: purpose });
      return fails ? refuse('Sold out.') : line;
    });
  // The steps share this one OTP and depend on their order: a failed attempt must leave it usable
  // for the next.
  const { id } = sendOtp(regcode, 'bills payment');

  expect(() => verifyOtp(regcode, { id, inputCode: '000000' })).toThrow('Code does not match.');
  expect(() => verifyOtp('F999999', { id, inputCode: testOtp })).toThrow();
  // The code has been sent but not yet verified.
  expect(send(buy(2000), {}, headers).status).toBe(400);
  verifyOtp(regcode, { id, inputCode: testOtp });
  expect(send(buy(2000, 'Bank to bank'), {}, headers).status).toBe(400);
  // The charge counts, too: 10,000 + 100 exceeds the balance of 10,000.
  expect(send(buy(10_000), {}, headers)).toMatchObject({ message: 'Insufficient balance.' });
  expect(send(buy(2000, 'bills payment', true), {}, headers).message).toBe('Sold out.');
  expect(member).toMatchObject({ wallets: { Wallet: 10_000 }, report: [] });

  // 10,000 − 2,000 − 100 leaves 7,900 centavos, which the reply gives as 79 pesos. That it
  // succeeds also shows that the refusals above didn't use up the OTP.
  expect(send(buy(2000), {}, headers)).toMatchObject({
    data: { amount: 20, charge: 1, balanceBefore: 100, balanceAfter: 79 },
  });
  // The same purchase again fails, because the OTP has now paid once.
  expect(send(buy(2000), {}, headers).status).toBe(400);
  expect(member.report).toHaveLength(1);
});
