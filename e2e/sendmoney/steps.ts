import type { App } from '../core/app';
import { expect } from '../core/flow';

export const choice = 'Which OTP Security would you like to proceed with?';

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
