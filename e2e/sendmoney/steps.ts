import type { App } from '../core/app';
import { expect } from '../core/flow';

export const choice = 'Which OTP Security would you like to proceed with?';

export const required = 'This field is required.';

/** Of the action service, for `server.next`. */
export const refusal = (path: string, M: string) => ({ path, body: { S: 0, M } });

export async function fill(app: App, values: Record<string, string>) {
  for (const [field, text] of Object.entries(values)) await app.type(field, text);
}

export async function typeCode(app: App) {
  await app.type('Code', '123456');
  await app.press('Submit Code');
}

/** Presses the summary's button and goes through the one-time code. */
export async function confirm(app: App, button: string) {
  await app.press(button);
  await app.press('MOBILE');
  await typeCode(app);
}

export async function expectNoSecrets(app: App) {
  expect(await app.saved()).not.toMatch(/Secret#1|[0-9a-f]{32}"?[:=]"?[0-9a-f]{32}/);
  await app.inBrowser(async (page) => expect(page.url()).not.toContain('Secret'));
}

/** Reads an alert and closes it. */
export async function dismiss(app: App, ...texts: string[]) {
  await app.see(...texts);
  await app.press('OK');
}

/** Finds a client of the wallet's own remittance service, and goes on. */
export async function pickClient(app: App, field: string, name: string) {
  await app.type(field, name);
  await app.press(new RegExp(`^${name}`));
  await app.press('Next');
}

export async function registerClient(app: App, first: string) {
  await fill(app, {
    'First Name': first,
    'Last Name': 'Uy',
    'Mobile Number': '09171234567',
    'Email Address': 'uy@example.com',
    Address: '3 Luna Street, Iloilo',
    'Transaction Password': 'Secret#1',
  });
  await app.pickDay('Birth Date', '1990-05-17');
  await app.choose('Gender', 'Female');
  await app.choose('Country', 'Singapore');
  await app.press('Proceed');
}
