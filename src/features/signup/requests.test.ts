import { expect, test, vi } from 'vitest';
import { LOGOUT } from '@/core/store/reducers';
import { signup } from './requests';

vi.mock('@/platform/device', () => ({ deviceId: () => '', ipAddress: () => '' }));

test.each([
  [true, { type: 'home/types/FETCH_FUND_SUCCESS', data: [] }],
  [false, { type: 'accountsetting/types/VERIFY_CHANGE_EMAIL_SUCCESS', data: { S: 1 } }],
  [false, { type: 'login/types/LOGIN_SUCCESS', data: { data: { REGCODE: 'F2' } } }],
  [false, { type: LOGOUT }],
])('the e-mail address is still verified (%s) after %j', (isVerified, action) => {
  const verified = { type: 'register/types/VERIFYING_EMAIL_SUCCESS', data: { code: 200 } };
  const { verifyingEmail } = [verified, action].reduce(signup, undefined) as Record<
    string,
    unknown
  >;
  expect(verifyingEmail).toEqual({
    isLoad: false,
    data: isVerified ? { code: 200 } : {},
    error: {},
  });
});
