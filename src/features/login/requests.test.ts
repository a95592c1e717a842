import { expect, test, vi } from 'vitest';
import { LOGIN_COMPLETE, LOGOUT } from '@/core/store/reducers';
import { login } from './requests';

vi.mock('@/platform/device', () => ({ deviceId: () => '', ipAddress: () => '' }));

const after = (...actions: { type: string; data?: unknown }[]) =>
  actions.reduce(login, undefined) as { isLoggedIn: boolean; session: Record<string, unknown> };

const record = { REGCODE: 'F1', KYC_LEVEL: 'BASIC', SYSTEM_KEY_TOKEN: { token: 'T' } };
const passwordLogin = { type: 'login/types/LOGIN_SUCCESS', data: { code: 200, data: record } };

test('a login counts once its second half is done, and ends whole', () => {
  const copies = { regcode: 'F1', session: 'T', mobile: '0917' };
  expect(after(passwordLogin)).toMatchObject({ isLoggedIn: false, session: record });
  const complete = [passwordLogin, { type: LOGIN_COMPLETE, data: copies }];
  expect(after(...complete)).toMatchObject({ isLoggedIn: true, session: { ...record, ...copies } });
  expect(after(...complete, { type: LOGOUT })).toEqual(after({ type: '' }));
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
  const { session } = after(passwordLogin, { type: 'kyc/types/GET_USER_DETAILS_SUCCESS', data });
  expect(session).toEqual({ ...record, USER_KYC, KYC_LEVEL, IS_KYC });
});
