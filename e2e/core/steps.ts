import { shiftDay, today } from '../../src/core/dates';
import type { App } from './app';
import { expect } from './flow';
import type { SandboxClient } from './sandboxClient';

export const requiredMessage = 'This field is required.';
export const otpChannelQuestion = 'Which OTP Security would you like to proceed with?';

export const daysFromToday = (days: number) => shiftDay(today(), { days });

export const idExpiry = `${Number(today().slice(0, 4)) + 5}-03-01`;

export const walletBalance = async (server: SandboxClient) =>
  (await server.member()).wallets.Wallet;

/** For `server.interceptNext`: refuses the next request to `path` with the message `M`. */
export const refusalReply = (path: string, M: string) => ({ path, body: { S: 0, M } });

export async function fill(app: App, values: Record<string, string>) {
  for (const [field, text] of Object.entries(values)) await app.type(field, text);
}

export async function searchAndChoose(
  app: App,
  field: string,
  text: string,
  option: string | RegExp = text,
  which?: number,
) {
  await app.press(field, which);
  await app.type(`Search ${field}`, text);
  await app.press(option);
}

export async function dismissAlert(app: App, ...texts: (string | RegExp)[]) {
  await app.see(...texts);
  await app.press('OK');
}

/** Also checks that the alert doesn't appear twice. */
export async function expectAlert(app: App, message: string) {
  await dismissAlert(app, message);
  await app.seeNot(message);
}

export async function expectErrorAlert(app: App, message: string | RegExp) {
  await dismissAlert(app, 'Error!', message);
  await app.seeNot('Error!');
}

export async function submitOtp(app: App) {
  await app.type('Code', '123456');
  await app.press('Submit Code');
}

export async function completeOtp(app: App) {
  await app.press('MOBILE');
  await submitOtp(app);
}

export async function confirmWithOtp(app: App, button: string) {
  await app.press(button);
  await completeOtp(app);
}

const digest = /[0-9a-f]{32}"?[:=]"?[0-9a-f]{32}/;

/**
 * Checks that neither the saved store nor the URL contains the transaction password, a request's
 * signature or `more`.
 */
export async function expectNoSecrets(app: App, ...more: string[]) {
  let stored = await app.savedStore();
  await app.inBrowser(async (page) => {
    expect(page.url()).not.toContain('Secret');
    stored += page.url();
  });
  for (const secret of ['Secret#1', digest, ...more]) expect(stored).not.toMatch(secret);
}
