import { randomInt } from 'node:crypto';
import type { App } from '../core/app';

/** They make a username and a registration code that no other flow has. */
export const uniqueDigits = () => String(randomInt(100_000, 1_000_000));

export const registrationCodeFields = (digits: string, pinLabel = 'PIN') => ({
  'Registration Code': `CV${digits}`,
  [pinLabel]: '123456',
  'AR/OR Tracking Number': `OR${digits}`,
});

export const passwords = {
  // A blank slips in; the login has no room for it.
  'Login Password': 'New login#1',
  'Confirm Login Password': 'New login#1',
  'Transaction Password': 'Newtrans#1',
  'Confirm Transaction Password': 'Newtrans#1',
};

/** The new account's first login, on a phone that is unknown to it. */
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
