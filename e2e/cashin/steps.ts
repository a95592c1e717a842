import type { App } from '../core/app';
import { expect, type FlowContext } from '../core/flow';
import { expectAlert } from '../core/steps';

export async function openHub(app: App) {
  await app.press('Cash In');
  await app.see('Popular Methods', 'Isla Bank');
}

/** A long name may break after its slash. */
export const tile = (name: string) => new RegExp(`^${name.replace('/', '/\u200b?')}$`);

/** The next request to the path is refused under HTTP 200; the press shows that once and opens nothing. */
export async function expectDeclined({ app, server }: FlowContext, path: string, button: string) {
  const route = await app.route();
  await server.interceptNext({ path, body: { code: 400, message: 'Declined' } });
  await app.press(button);
  await expectAlert(app, 'Declined');
  expect(await app.route()).toBe(route);
}

/** The address of the page that was opened outside the app as the n-th. */
export async function openedLink(app: App, count = 1) {
  await expect.poll(() => app.links()).toHaveLength(count);
  return (await app.links())[count - 1] as string;
}

/** Gives the address behind a button of an outside payment page. */
export async function payPageLink(address: string, label: 'Pay' | 'Fail' | 'Cancel') {
  const page = await (await fetch(address)).text();
  const [, link] = new RegExp(`href="([^"]+)">${label}<`).exec(page) ?? [];
  if (!link) throw new Error(`The page offers no "${label}": ${page}`);
  return new URL(link, address);
}
