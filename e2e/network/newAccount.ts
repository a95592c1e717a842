import { randomInt } from 'node:crypto';
import type { App } from '../core/app';

/** Random digits for a username and a registration code, so that tests hardly ever share them. */
export const uniqueDigits = () => String(randomInt(100_000, 1_000_000));

export const registrationCodeFields = (digits: string, pinLabel = 'PIN') => ({
  'Registration Code': `CV${digits}`,
  [pinLabel]: '123456',
  'AR/OR Tracking Number': `OR${digits}`,
});

export const passwords = {
  // The app removes the space, because the login's password field accepts none.
  'Login Password': 'New login#1',
  'Confirm Login Password': 'New login#1',
  'Transaction Password': 'Newtrans#1',
  'Confirm Transaction Password': 'Newtrans#1',
};

/** Logs in to a new account, whose first login on a phone needs an OTP. */
export async function logInAs(app: App, username: string) {
  await app.type('Enter your username', username);
  await app.type('Enter your password', passwords['Login Password']);
  await app.press('Sign In');
  await app.type('Enter authentication code', '123456');
  await app.press('Verify');
  await app.press('OK');
  await app.press('Sign In');
  await app.see('Home');
}
