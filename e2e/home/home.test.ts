/*
 * Drives the home area of the app through its visible controls: wallets, refreshes, alerts, the
 * tab bar, the drawer, the back key and the verification prompt. The server object prepares
 * replies and ends sessions, and it keeps the requests that some tests check afterwards. A
 * prepared reply has to be set before the press or pull that sends the request, so the order of
 * those steps matters.
 */
import type { App } from '../core/app';
import { expect, flow } from '../core/flow';

/**
 * Returns a function and not a number, so that expect.poll can measure again while something
 * moves. An element without a box gives undefined.
 */
const topOf = (app: App, role: 'tab' | 'heading', name: string) => async () =>
  (await app.page.getByRole(role, { name }).boundingBox())?.y;

/**
 * The order matters for the swipes: dragging right from SGD has to land on Load Wallet, the entry
 * before it. The zero balance must still show as 0.00.
 */
const wallets = { Wallet: 12_345_678.9, 'Load Wallet': 0, SGD: 5 };

flow('shows each wallet on its own page', { member: { wallets } }, async ({ app }) => {
  await app.see('12,345,678.90', 'Available Balance');
  await app.inBrowser(async (page) => {
    await app.drag('12,345,678.90', { x: -300 });
    // A tab that is pressed while the swipe settles opens its own page.
    await page.getByRole('tab', { name: 'SGD' }).click();
    // Gives a swipe that settles late the time to move the page away again. Checked at once, the
    // selection could pass too early.
    await page.waitForTimeout(600);
    expect(await app.isSelected('SGD')).toBe(true);
    await app.drag(/^5\.00$/, { x: 300 });
    await expect.poll(() => app.isSelected('Load Wallet')).toBe(true);
  });
  await app.press('Load Wallet');
  await app.see(/^0\.00$/);
  await app.press('Hide balance');
  await app.see('****');
  // Hiding applies to one wallet: SGD still shows 5.00, and Load Wallet is still masked on return.
  await app.press('SGD');
  await app.see(/^5\.00$/);
  await app.press('Load Wallet');
  await app.see('****');
});

flow('refreshes when pulled and keeps the last balances', {}, async ({ app, server }) => {
  await app.see('10,000.00');
  // A reply without wallets must not be shown as a zero balance. Its first name still counts: the
  // drawer shows "Anna Santos" at the end, not the usual "Ana".
  await server.interceptNext({ path: '/user/details', body: { code: 200, FIRSTNAME: 'Anna' } });
  await app.pullToRefresh('CorvanePay');
  await app.see('Your balances are not available.');
  // The null entry must be skipped without losing the wallet after it.
  const wallets = [null, { name: 'Wallet', balance: 7 }];
  await server.interceptNext({ path: '/user/details', body: { wallets } });
  await app.pullToRefresh('CorvanePay');
  await app.see(/^7\.00$/);

  // Both the pull and the Reports tab end in an alert, yet Home must keep the 7.00 from the last
  // good reply.
  await server.interceptNext({ path: '/user/details', status: 503, times: 4 });
  await app.pullToRefresh('CorvanePay');
  await app.press('OK');
  await app.press('Reports');
  await app.press('OK');
  await app.press('Home');
  await app.see(/^7\.00$/);
  await app.seeNot('Error!');
  await app.press('Menu');
  await app.see('Anna Santos');
});

flow('ends an expired session with one alert', {}, async ({ app, server }) => {
  await app.see('10,000.00');
  // The app learns of the ended session only from its next request, which the press on Reports
  // causes.
  await server.endSession();
  await app.press('Reports');
  await app.press('Okay');
  await app.see('Login');
  await app.seeNot('Invalid Session');
});

flow('shows errors that have no message', {}, async ({ app, server }) => {
  await app.see('10,000.00');
  await server.interceptNext({ path: '/user/details', body: { code: 400 } });
  await app.press('Reports');
  await app.see('Error!', 'SERVER ERROR!');
  await app.press('OK');
  // Code 410 means an ended session, so the alert differs from the one for code 400 even though
  // neither reply has a message.
  await server.interceptNext({ path: '/user/details', body: { code: 410 } });
  await app.press('Home');
  await app.see('Invalid Session');
});

flow('hides the tab bar while scrolling down', { needsBrowser: 'dragging' }, async ({ app }) => {
  const bar = topOf(app, 'tab', 'Reports');
  await app.see('CorvanePay');
  // The resting position, to which the bar must return exactly. Larger values lie further down the
  // screen.
  const place = await bar();
  await app.drag('Velmora', { y: -200 });
  await expect.poll(bar).toBeGreaterThan(844);
  await app.drag('Corvane Shop', { y: 40 });
  await expect.poll(bar).toBe(place);

  // Hides the bar again, to show that choosing a section in the menu also brings it back.
  await app.drag('Corvane Shop', { y: -40 });
  await expect.poll(bar).toBeGreaterThan(844);
  await app.press('Menu');
  await app.press('Velmora');
  await expect.poll(bar).toBe(place);

  // When a swipe opens the menu, the list gets a "touchcancel" and no "touchend".
  const tile = app.page.getByText('Corvane Shop');
  const finger = [{ identifier: 0, clientX: 60, clientY: 600 }];
  await tile.dispatchEvent('touchstart', { touches: finger, changedTouches: finger });
  // The lifted finger is missing from "touches" and appears only in "changedTouches", as in a real
  // cancel event.
  await tile.dispatchEvent('touchcancel', { touches: [], changedTouches: finger });
  await app.press('Menu');
  await app.press('Tolvo');
  await expect.poll(topOf(app, 'heading', 'Tolvo')).toBeLessThan(600);
  await expect.poll(bar).toBe(place);
});

flow('opens sections and pages from the drawer', {}, async ({ app, server, member }) => {
  const section = topOf(app, 'heading', 'Tolvo');
  await app.inBrowser(async () => expect(await section()).toBeGreaterThan(700));
  await app.press('Menu');
  await app.see('Ana Santos', `REGCODE: ${member.regcode}`, 'TYPE: FREE ACCOUNT', 'PROGRESS: 0/5');
  await app.press('Tolvo');
  await app.inBrowser(() => expect.poll(section).toBeLessThan(600));

  // "Back" leads to the drawer, which is still open, so it has to be closed before the next round
  // can press "Menu".
  for (const page of ['Settings', 'Add Account', 'Refer Friends']) {
    await app.press('Menu');
    await app.press(page);
    await app.press('Back');
    await app.press('Close menu');
  }

  await app.press('Menu');
  await app.press('Logout');
  await app.see('Login');
  // Polls because the stored data may be cleared a moment after the login screen appears.
  await expect.poll(() => app.savedStore()).not.toContain(member.regcode);
  const refused = (await server.requests()).filter(({ status }) => status !== 200);
  expect(refused).toEqual([]);
});

// Each "back" undoes one layer: Reports returns to Home, then the open menu closes, and only on
// Home does the question appear. "Cancel" stays signed in.
flow('asks before the back key signs out', {}, async ({ app }) => {
  await app.press('Reports');
  await app.back();
  await app.press('Menu');
  await app.back();
  await app.see('Search services');
  await app.back();
  await app.press('Cancel');
  await app.back();
  await app.press('Okay');
  await app.see('Login');
});

flow('shows the announcements inside the app', {}, async ({ app }) => {
  await app.press('Announcements');
  await app.pressOnWebPage('Keep your password to yourself');
  await app.seeOnWebPage('We will never ask');
  await app.pressOnWebPage('Call us');
  // Links inside the announcements must not be handed to another app.
  expect(await app.openedLinks()).toEqual([]);
  await app.press('Back');
  await app.see('Search services');
});

/**
 * A pending application at level BASIC still counts as unverified. Network opens without the
 * prompt, while Send Money does not.
 */
const applicant = { member: { kyc: { status: 'PENDING', level: 'BASIC' } } };

flow('asks an unverified member to verify the account', applicant, async ({ app }) => {
  await app.press('Send Money');
  await app.see('Please verify your account first.');
  await app.press('CANCEL');
  await app.press('Network');
  await app.press('Back');

  await app.press('Menu');
  await app.press(/Semi-Verified/);
  await app.press('CANCEL');
  await app.press('Close menu');
});
