import type { App } from '../core/app';
import { expect, type FlowContext } from '../core/flow';
import { expectAlert } from '../core/steps';

export async function openHub(app: App) {
  await app.press('Cash In');
  await app.see('Popular Methods', 'Isla Bank');
}

/**
 * A pattern for the name of a tile: the app adds an invisible space after a slash, so that long
 * names can wrap there.
 */
export const tile = (name: string) => new RegExp(`^${name.replace('/', '/\u200b?')}$`);

export async function expectDeclined({ app, server }: FlowContext, path: string, button: string) {
  const route = await app.route();
  await server.interceptNext({ path, body: { code: 400, message: 'Declined' } });
  await app.press(button);
  await expectAlert(app, 'Declined');
  expect(await app.route()).toBe(route);
}

export async function openedLink(app: App, count = 1) {
  await expect.poll(() => app.openedLinks()).toHaveLength(count);
  return (await app.openedLinks())[count - 1] as string;
}

export async function payPageLink(address: string, label: 'Pay' | 'Fail' | 'Cancel') {
  const page = await (await fetch(address)).text();
  const [, link] = new RegExp(`href="([^"]+)">${label}<`).exec(page) ?? [];
  if (!link) throw new Error(`The page offers no "${label}": ${page}`);
  return new URL(link, address);
}
