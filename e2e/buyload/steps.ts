import type { App } from '../core/app';
import { expect } from '../core/flow';

const digest = /[0-9a-f]{32}"?[:=]"?[0-9a-f]{32}/;

/** Neither the saved copy nor the address bar knows what was typed. */
export async function expectNoSecrets(app: App) {
  let kept = await app.saved();
  await app.inBrowser(async (page) => {
    kept += page.url();
  });
  for (const secret of ['Secret#1', '123456"', digest]) expect(kept).not.toMatch(secret);
}
