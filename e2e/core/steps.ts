// Small steps that the flows of many features take, made of the steps of `App`.
import { shiftDay, today } from '../../src/core/dates';
import type { App } from './app';
import { expect } from './flow';
import type { SandboxClient } from './sandboxClient';

export const requiredMessage = 'This field is required.';
export const otpChannelQuestion = 'Which OTP Security would you like to proceed with?';

export const daysFromToday = (days: number) => shiftDay(today(), { days });

/** When the papers run out that the flows hand in. */
export const idExpiry = `${Number(today().slice(0, 4)) + 5}-03-01`;

export const walletBalance = async (server: SandboxClient) =>
  (await server.member()).wallets.Wallet;

/** For `server.next`: an action's no. */
export const refusalReply = (path: string, M: string) => ({ path, body: { S: 0, M } });

export async function fill(app: App, values: Record<string, string>) {
  for (const [field, text] of Object.entries(values)) await app.type(field, text);
}

/** Takes an option of a list so long that it has a search field. */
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

/** Reads an alert and closes it. */
export async function dismissAlert(app: App, ...texts: (string | RegExp)[]) {
  await app.see(...texts);
  await app.press('OK');
}

/** The same, where the message must then be gone: it was said once. */
export async function expectAlert(app: App, message: string) {
  await dismissAlert(app, message);
  await app.seeNot(message);
}

/** The same for an alert that is headed "Error!". */
export async function expectErrorAlert(app: App, message: string | RegExp) {
  await dismissAlert(app, 'Error!', message);
  await app.seeNot('Error!');
}

export async function submitOtp(app: App) {
  await app.type('Code', '123456');
  await app.press('Submit Code');
}

/** Answers the `choice`, and types the code. */
export async function completeOtp(app: App) {
  await app.press('MOBILE');
  await submitOtp(app);
}

/** Presses the summary's button and goes through the one-time code. */
export async function confirmWithOtp(app: App, button: string) {
  await app.press(button);
  await completeOtp(app);
}

const digest = /[0-9a-f]{32}"?[:=]"?[0-9a-f]{32}/;

/** Neither the saved copy nor the address bar knows the password, or whatever else is named. */
export async function expectNoSecrets(app: App, ...more: string[]) {
  let kept = await app.savedStore();
  await app.inBrowser(async (page) => {
    expect(page.url()).not.toContain('Secret');
    kept += page.url();
  });
  for (const secret of ['Secret#1', digest, ...more]) expect(kept).not.toMatch(secret);
}
