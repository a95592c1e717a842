import { expect, test, vi } from 'vitest';
import { serverError } from '@/core/api/http';
import { run } from '@/core/requests/run';
import { LOGIN_COMPLETE, LOGOUT } from '@/core/store/reducers';
import type { StateStorage } from '@/core/store/saving';
import { createAppStore, getState } from '@/core/store/store';
import { login, requests } from './requests';

vi.mock('@/platform/device', () => ({ deviceId: () => '', ipAddress: () => '' }));

const after = (...actions: { type: string; data?: unknown }[]) =>
  actions.reduce(login, undefined) as { isLoggedIn: boolean; session: Record<string, unknown> };

const record = { REGCODE: 'F1', KYC_LEVEL: 'BASIC', SYSTEM_KEY_TOKEN: { token: 'T' } };
const passwordLogin = { type: 'login/types/LOGIN_SUCCESS', data: { code: 200, data: record } };

test('a login is complete after its second check, and a logout clears it', () => {
  const copies = { regcode: 'F1', session: 'T', mobile: '0917' };
  expect(after(passwordLogin)).toMatchObject({ isLoggedIn: false, session: record });
  const complete = [passwordLogin, { type: LOGIN_COMPLETE, data: copies }];
  expect(after(...complete)).toMatchObject({ isLoggedIn: true, session: { ...record, ...copies } });
  expect(after(...complete, { type: LOGOUT })).toEqual(after({ type: '' }));
});

test('an activation keeps nothing of an earlier, incomplete login', () => {
  const fresh = { REGCODE: 'F2', SYSTEM_KEY_TOKEN: { token: 'U' } };
  const state = after(passwordLogin, { type: LOGIN_COMPLETE, data: fresh });
  expect(state.session).toEqual(fresh);
  expect(JSON.stringify(state)).not.toContain(record.REGCODE);
});

const signIn = () => run(requests.login, { username: 'ana', password: 'x' });
const checkCode = () =>
  run(requests.LoginValidateOTP, { inputCode: '1', id: '2', username: 'ana' });

test.each([
  ['a login', { code: 300, message: 'Moved.', data: record }, signIn, 'Moved.'],
  ['a login', { data: record }, signIn, serverError.message],
  ['the code check', '', checkCode, serverError.message],
  ['the code check', { id: '2' }, checkCode, serverError.message],
])('%s stops after the reply %j', async (_, body, ask, message) => {
  createAppStore({ login }, { save() {} } as unknown as StateStorage);
  vi.stubGlobal('fetch', async () => new Response(body && JSON.stringify(body)));
  expect(await ask()).toEqual({ error: expect.objectContaining({ message }) });
  expect(getState().login.session).toEqual({});
});

test.each([
  [
    'a status alone',
    { status: 'PENDING' },
    'PENDING',
    '',
    { status: 'PENDING', kycLevel: 'BASIC' },
  ],
  [
    'status and level, in a reply',
    { code: 200, data: { status: 'APPROVED', kycLevel: 'FULLY' } },
    'APPROVED',
    'FULLY',
    { status: 'APPROVED', kycLevel: 'FULLY' },
  ],
  ['no status', { address: 'Cebu' }, '', '', undefined],
])('the session takes %s from identity verification', (_, data, USER_KYC, KYC_LEVEL, IS_KYC) => {
  const check = { type: 'kyc/types/GET_USER_DETAILS_SUCCESS', data };
  // Checking the status a second time must not lose the level in `IS_KYC`.
  const { session } = after(passwordLogin, check, check);
  expect(session).toEqual({ ...record, USER_KYC, KYC_LEVEL, IS_KYC });
});
