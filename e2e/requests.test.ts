import type { App } from './core/app';
import { expect, flow } from './core/flow';
import { dismissAlert, fill as fillIn } from './core/steps';

const order = 'kzr_airtime_loading/glyph_buy_order';
const total = '/loading/daily_total_transaction';

async function fill(app: App) {
  await app.open('BuyloadNavigator/Regular');
  await app.press('PHP 10 SMART 10');
  await app.press('Next');
  await app.type('Mobile Number', '09171234567');
  await app.type('Transaction Password', 'Secret#1');
}

async function buy(app: App) {
  await fill(app);
  await app.press('Confirm');
}

const newPhone = { member: { devices: [] } };

flow('shows the outcome of a payment after a logout', newPhone, async ({ app, server, member }) => {
  await server.interceptNext({ path: order, delay: 'untilReleased', body: { S: 1, TI: 'CV1' } });
  await buy(app);
  await expect.poll(() => server.requests(order)).toHaveLength(1);
  await server.interceptNext({ path: '/user/details', body: { code: 410 } });
  await app.open('TabsWithDrawer');
  await app.press('Okay');
  await app.see('Login');
  await server.releaseRequests();
  await app.type('Username', member.username);
  await app.seeNot('Your last transaction');
  await app.type('Enter your password', member.password);
  await app.press('Sign In');
  await app.see('Sms Verification');
  await app.seeNot('Your last transaction');
  await app.type('Enter authentication code', '123456');
  await app.press('Verify');
  await dismissAlert(app, 'Successfully activated!');
  await app.press('Sign In');
  await app.see(
    'Your last transaction',
    'Buy load, PHP 10.00: It was accepted. Transaction No. CV1.',
  );
});

flow('buys again after an earlier purchase has failed', {}, async ({ app, server }) => {
  await server.interceptNext({
    path: order,
    delay: 'untilReleased',
    body: { S: 0, M: 'Sold out.' },
  });
  await buy(app);
  await expect.poll(() => server.requests(order)).toHaveLength(1);
  await app.press('Back');
  await server.interceptNext({ path: total, delay: 3000 });
  await fill(app);
  await server.releaseRequests();
  await app.see('Sold out.');
  await app.press('OK');
  await app.press('Confirm');
  await app.see('Buy load completed!');
});

flow('never shows "null"', {}, async ({ app, server }) => {
  const details = { FIRSTNAME: null, wallets: [{ name: 'Wallet', balance: 7 }] };
  await app.see('10,000.00');
  await server.interceptNext({ path: '/user/details', body: details, times: 9 });
  await server.interceptNext({ path: order, body: { S: 1, TI: null } });
  await buy(app);
  await app.see('Buy load completed!');
  await app.seeNot(/null/);
  await app.open('TabsWithDrawer');
  await app.press('Menu');
  await app.seeNot(/null/);
  expect(await app.savedStore()).toContain('"FIRSTNAME":null');
});

const broken = JSON.stringify({
  login: { isLoggedIn: true, session: { REGCODE: 'F000001' } },
  home: { fund: { isLoad: false, data: ['not a wallet', null], error: {} } },
});

flow('removes a saved reply that crashes the app', { saved: broken }, async ({ app }) => {
  await app.see('Something went wrong');
  app.errors.splice(0);
  await app.press('Try Again');
  // The home screen works again, but the server doesn't know the made-up session.
  await app.see('Invalid Session');
  await app.seeNot('Something went wrong');
  expect(await app.savedStore()).not.toContain('not a wallet');
});

const checked = { member: { wallets: { Wallet: 100, SGD: 10 }, smsBeforeTransfers: true } };

async function sendDollars(app: App) {
  await app.open('SendMoneyNavigator/SgdFund');
  await fillIn(app, { RegCode: 'F000001', Amount: '5', 'Transaction Password': 'Secret#1' });
  await app.press('Next');
  await app.see('Mobile Validation');
}

flow('shows no OTP dialog of another payment over a receipt', checked, async ({ app, server }) => {
  await server.interceptNext({ path: order, delay: 'untilReleased', body: { S: 1, TI: 'CV1' } });
  await buy(app);
  await expect.poll(() => server.requests(order)).toHaveLength(1);
  await app.open('TabsWithDrawer');
  await sendDollars(app);
  await server.releaseRequests();
  await app.press('View Receipt');
  await app.see('Transaction No. CV1');
  await app.seeNot('Mobile Validation');
});

flow('sends no money after the SMS check was cancelled', checked, async ({ app, server }) => {
  await sendDollars(app);
  await app.press('Dismiss');
  await expect.poll(() => app.isEnabled('Next')).toBe(true);
  expect(await server.requests('sgd_fundrequest')).toEqual([]);
});

flow('forgets the transaction password at the logout', {}, async ({ app, server, member }) => {
  const checking = { code: 200, trackingNo: 'WW1', regcode: 'F000001', charge: 0, total: 5 };
  await server.interceptNext({ path: 'WenzoToWenzo-create', body: checking });
  await app.open('SendMoneyNavigator/SendToCorvanePay');
  const order = { "Dealer's Regcode": 'F000001', Amount: '5', 'Transaction Password': 'Secret#1' };
  await fillIn(app, order);
  await app.press('Next');
  await app.see('PHP 5.00');

  await server.interceptNext({ path: '/user/details', body: { code: 410 } });
  await app.open('TabsWithDrawer');
  await app.press('Okay');
  await fillIn(app, { Username: member.username, 'Enter your password': member.password });
  await app.press('Sign In');
  await app.see('Search services');
  await app.open('SendMoneyNavigator/SendToCorvanePayConfirmation', { checking });
  await app.press('Confirm and Send');
  await app.see('Please go back and enter your transaction password again.');
});

flow('disables the second button during a payment', {}, async ({ app, server }) => {
  const path = 'transpass_validation';
  await server.interceptNext({ path, delay: 'untilReleased', body: { code: 200 } });
  await app.open('HotelNavigator/HotelPayment', {
    postbooking: { client_reference: 'C1', pricing: { zumata: { value: 5, charge: 0 } } },
  });
  await app.press('My Wallet');
  await app.type('Transaction Password', 'Secret#1');
  await app.press('Confirm Payment');
  await expect.poll(() => server.requests(path)).toHaveLength(1);
  expect(await app.isEnabled('Approve Later')).toBe(false);
  await server.releaseRequests();
  await app.see('Hotel successfully booked!');
});
