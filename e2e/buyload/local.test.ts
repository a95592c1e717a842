import type { App } from '../core/app';
import { expect, flow } from '../core/flow';
import type { SandboxClient } from '../core/sandboxClient';
import { dismissAlert, expectErrorAlert, expectNoSecrets, otpChannelQuestion } from '../core/steps';
import { otpInSavedStore } from './steps';

const order = 'kzr_airtime_loading/glyph_buy_order';
const cardOrder = 'kzr_airtime_loading/lccard_loading_v2';
const total = '/loading/daily_total_transaction';

type Product = {
  tile: string;
  tab?: string;
  plan: string;
  mobile: string;
  shows: string[];
  path?: string;
  sends: object;
  price: number;
};

const products: Record<string, Product> = {
  Regular: {
    tile: 'Regular Load',
    tab: 'DITO',
    plan: 'PHP 100 DITO 100',
    mobile: '639171234567',
    shows: ['BUY LOAD REGULAR', 'DITO', 'DITO100', 'Php 100.00'],
    sends: { plancode: 'DITO100', telco: '5', sku: 'R400100', amount: '100' },
    price: 100,
  },
  Special: {
    tile: 'Special',
    tab: 'SMART',
    plan: 'PHP 149 Data 149 6 GB for all sites, valid for 7 days',
    mobile: '09171234567',
    shows: ['BUY LOAD SPECIAL', 'SMART', 'SDATA149', 'PHP 149.00'],
    sends: {
      plancode: 'SDATA149',
      telco: '1',
      sku: 'SDATA149',
      amount: '149',
      loadType: 'special',
    },
    price: 149,
  },
  Prepaid: {
    tile: 'Prepaid',
    plan: 'PHP 250 Tala Arena 250 250 star points and a weekly chest',
    mobile: '09171234567',
    shows: ['BUY LOAD PREPAID', 'GAME CARD', 'Tala Arena 250', 'PHP 250.00'],
    path: cardOrder,
    sends: { syscode: 'TALA250' },
    price: 250,
  },
};

/**
 * The home screen shows "Buy Load" only if its flag is `true`; other menus also accept 1 or a text.
 */
const flags = { buy_load: true, regular_load: 1, special_load: 1, prepaid_card: 'yes' };

const loadWallet = async (server: SandboxClient) => (await server.member()).wallets['Load Wallet'];

for (const [name, product] of Object.entries(products)) {
  const { tile, tab, plan, mobile, shows, path = order, sends, price } = product;
  flow(`buys ${name} load`, { member: { flags } }, async ({ app, server }) => {
    await app.press('Reports');
    await app.see('No transactions yet.');
    await app.press('Home');
    await app.press('Buy Load');
    await app.press(tile);
    if (tab) await app.press(tab);
    await app.press(plan);
    await app.press('Next');
    await app.type('Mobile Number', mobile);
    await app.type('Transaction Password', 'Secret#1');
    await app.pressTwice('Confirm');
    await app.see('Buy load completed!', mobile, ...shows);

    const [sent, ...more] = await server.requests(path);
    expect(more).toEqual([]);
    expect(sent).toMatchObject({ fields: { ...sends, mobile, ip: '0.0.0.0' } });
    const number = (await server.member()).report[0]?.trackingNumber ?? '';
    await app.see(`Transaction No. ${number}`);
    await expectNoSecrets(app, otpInSavedStore);
    expect(await loadWallet(server)).toBe(10_000 - price);

    await app.press('New Transaction');
    await app.see(`Available Balance: ${(10_000 - price).toLocaleString('en')}.00`);
    await app.press('Next');
    await app.see(/^Please select/);
    await app.press('OK');
    await app.back();
    await app.press('Back');
    await app.press('Reports');
    await app.see(number);
  });
}

async function fill(app: App, plan = 'SMART 10', transpass = 'Secret#1') {
  await app.open('BuyloadNavigator/Regular');
  await app.press(`PHP ${plan.split(' ')[1]} ${plan}`);
  await app.press('Next');
  await app.type('Mobile Number', '09171234567');
  await app.type('Transaction Password', transpass);
}

const loaded = (amount: number) => ({
  transType: 'buy load',
  trackingNumber: `T${amount}`,
  createdAt: new Date().toISOString(),
  amount,
});

flow('asks for an OTP after purchases above 2,000 in a day', {}, async ({ app, server }) => {
  await server.runControl('report', { rows: [loaded(2000)] });
  await fill(app);
  await app.press('Confirm');
  await app.see('Buy load completed!');

  // The member has now bought load for more than 2,000 today, so the next purchase needs an OTP.
  for (const bought of [2, 3]) {
    await fill(app);
    await app.press('Confirm');
    await app.see(otpChannelQuestion);
    await app.press('MOBILE');
    await app.type('Code', '123456');
    expect(await server.requests(order)).toHaveLength(bought - 1);
    await app.pressTwice('Submit Code');
    await app.see('Buy load completed!');
    expect(await server.requests(order)).toHaveLength(bought);
  }
  expect(await server.requests('/v2-otp/validateotptransactions')).toHaveLength(2);
  const [sent] = await server.requests('/v2-otp/sendotptransactions');
  expect(sent?.fields).toMatchObject({ type: 'bills payment', transpass: 'Secret#1' });
  await expectNoSecrets(app, otpInSavedStore);

  // The server requires the OTP even if the app was told that the member bought nothing today.
  await server.interceptNext({ path: total, body: { code: 200, data: 0 } });
  await fill(app);
  await app.press('Confirm');
  await app.see('Please confirm this transaction with an OTP.');
  await app.press('OK');
  await app.press('Confirm');
  await app.see(otpChannelQuestion);
  expect(await loadWallet(server)).toBe(9970);
});

flow('asks for an OTP when the total of the day is unknown', {}, async ({ app, server }) => {
  await server.interceptNext({ path: total, delay: 'untilReleased' });
  await server.interceptNext({ path: total, status: 503 });
  await fill(app);
  expect(await app.isEnabled('Confirm')).toBe(false);
  await server.releaseRequests();
  await app.press('Back');

  await fill(app);
  await app.press('Confirm');
  await app.see(otpChannelQuestion);
  await app.press('EMAIL');
  await app.type('Code', '123456');
  await app.press('Submit Code');
  await app.see('Buy load completed!');

  await server.interceptNext({ path: total, status: 503, times: 2 });
  await server.interceptNext({ path: order, body: { S: 0, M: 'Sold out.' } });
  await fill(app);
  await app.press('Confirm');
  await app.press('MOBILE');
  await app.type('Code', '123456');
  await app.press('Submit Code');
  await app.see('Sold out.');
  await app.press('OK');
  await app.press('Confirm');
  await app.see(otpChannelQuestion);
  await app.press('Dismiss');
  expect(await server.requests(order)).toHaveLength(2);
});

const unknown = 'this payment may have gone through';

flow('shows a failure once and keeps the form', {}, async ({ app, server }) => {
  const faults: [string, Parameters<SandboxClient['interceptNext']>[0]][] = [
    [unknown, { body: '<html>Maintenance</html>' }],
    [unknown, { status: 500 }],
    [unknown, { status: 524 }],
    [unknown, { body: '' }],
    [unknown, { body: '[]' }],
    [unknown, { drop: 'request' }],
    ['Sold out.', { body: { S: 0, M: 'Sold out.' } }],
    [unknown, { drop: 'reply' }],
  ];
  await fill(app);
  for (const [message, fault] of faults) {
    await server.interceptNext({ path: order, ...fault });
    await app.press('Confirm');
    await app.see(message);
    await app.press('OK');
    await app.seeNot('Error!');
    await app.seeField('Mobile Number', '09171234567');
    // After an unknown outcome the password is cleared, so one press can't pay again.
    await app.seeField('Transaction Password', message === unknown ? '' : 'Secret#1');
    await app.type('Transaction Password', 'Secret#1');
  }
  // The last purchase succeeded; only its reply was lost.
  expect(await loadWallet(server)).toBe(9990);
  await app.see('Available Balance: 9,990.00');

  await app.type('Transaction Password', 'Wrong#1');
  await app.press('Confirm');
  await app.see('Invalid transaction password.');
  await app.press('OK');
  await expectNoSecrets(app, otpInSavedStore);
  await server.endSession();
  await app.press('Confirm');
  await app.see('Invalid Session');
  await app.press('Okay');
  await app.see('Login');
});

flow(
  'refuses a purchase above the load wallet balance',
  { member: { wallets: { 'Load Wallet': 5 } } },
  async ({ app, server }) => {
    await fill(app);
    await app.press('Confirm');
    await app.see('Insufficient balance.');
    await app.press('OK');
    await app.press('Confirm');
    await app.see('Insufficient balance.');
    expect(await server.requests(order)).toHaveLength(2);
    await app.press('OK');
    await app.back();
    await app.back();

    // A field that came as `null` goes back to the server as an empty text.
    const D = [{ plancode: 'SMART10', telcoName: 'SMART', telcoCode: '1', sku: null, amount: 10 }];
    await server.interceptNext({ path: 'RegularLoad', body: { S: 1, D } });
    await fill(app);
    await app.press('Confirm');
    await app.see('sku is required');
    expect((await server.requests(order))[2].fields).toMatchObject({ telco: '1', sku: '' });
  },
);

flow('shows the outcome after the member has left the payment', {}, async ({ app, server }) => {
  await server.interceptNext({ path: order, delay: 'untilReleased' });
  await fill(app);
  await app.press('Confirm');
  await expect.poll(() => server.requests(order)).toHaveLength(1);
  await app.press('Back');
  await fill(app, 'SMART 20');
  await app.press('Confirm');
  await app.see('Your previous payment is still being processed.');
  await app.press('OK');
  expect(await server.requests(order)).toHaveLength(1);

  // An alert shows the first order's outcome, although the member is filling in a second one.
  await server.releaseRequests();
  await app.see('Buy load completed!', 'Buy load, PHP 10.00', 'Transaction No. CV');
  await app.press('View Receipt');
  await app.see('BUY LOAD REGULAR', 'SMART10');
  await app.back();
  await app.see('Search services');

  // The receipt replaces the order's screens even while another screen covers them.
  await server.interceptNext({ path: order, delay: 'untilReleased' });
  await fill(app);
  await app.press('Confirm');
  await app.open('MembersNavigator');
  await server.releaseRequests();
  await app.press('OK');
  await app.back();
  await app.see('BUY LOAD REGULAR');

  await server.interceptNext({ path: order, delay: 'untilReleased' });
  await fill(app);
  await app.press('Confirm');
  await expect.poll(() => server.requests(order)).toHaveLength(3);
  await app.goToBackground();
  await server.releaseRequests();
  await app.see('Transaction No.');
  await app.reload();
  await dismissAlert(app, 'Your last transaction', 'Buy load completed!');

  await server.interceptNext({ path: order, delay: 'untilReleased' });
  await fill(app);
  await app.press('Confirm');
  await expect.poll(() => server.requests(order)).toHaveLength(4);
  await app.reload();
  await app.see('this payment may have gone through');
  await app.press('OK');
  await server.releaseRequests();
  await app.reload();
  await app.see('Search services');
  await app.seeNot('Your last transaction');

  // The purchase that the restart interrupted blocks the next one for three minutes.
  await app.advanceTime(180);
  await server.interceptNext({
    path: order,
    delay: 'untilReleased',
    body: { S: 0, M: 'Sold out.' },
  });
  await fill(app);
  await app.press('Confirm');
  await app.back();
  await server.releaseRequests();
  await app.see('Sold out.');
  await app.press('OK');

  // The receipt opens while the app is in the background. The member returns, and at once presses
  // the back key or a button.
  await app.stopClock();
  for (const isKey of [true, false]) {
    await server.interceptNext({ path: order, delay: 'untilReleased' });
    await fill(app);
    await app.press('Confirm');
    await expect.poll(() => server.requests(order)).toHaveLength(isKey ? 6 : 7);
    await app.goToBackground();
    await server.releaseRequests();
    await app.see('Transaction No.');
    await app.advanceTime(2);
    await app.returnToForeground();
    if (isKey) await app.back({ atOnce: true });
    else await app.press('Tap here to return home');
    if (isKey) await dismissAlert(app, 'Buy load completed!', 'Transaction No. CV');
    await app.see('Search services');
  }
});

flow('shows what is missing', {}, async ({ app, server }) => {
  await server.interceptNext({ path: 'RegularLoad', body: { S: 0, M: 'Closed until noon.' } });
  await app.open('BuyloadNavigator/Regular');
  await expectErrorAlert(app, 'Closed until noon.');
  await app.see('We could not load this list.');
  await server.interceptNext({ path: 'RegularLoad', body: { S: 1, D: {} } });
  await app.press('Refresh');
  await app.see('Nothing is available right now.');
  await app.press('Next');
  await app.see('Please select load');
  await app.press('OK');
  await app.press('Refresh');
  await fill(app, 'SMART 10', '');
  await app.type('Mobile Number', '0917');
  await app.press('Confirm');
  await app.see('Invalid Number');
  await app.seeNot('This field is required.');
  await app.type('Mobile Number', '09171234567');
  await app.press('Confirm');
  await app.see('This field is required.');

  await app.open('BuyloadNavigator/Special');
  await app.press('Next');
  await app.see('Please select plancode');
  await app.press('OK');
  await app.press('PHP 20 Text All Day Unlimited texts to all networks for 1 day');
  await app.press('Next');
  await app.type('Mobile Number', '639171234567');
  await app.press('Confirm');
  await app.see('Mobile number must start with 09', 'This field is required.');
  expect(await server.requests(order)).toEqual([]);
});

flow('continues with the card that was picked', {}, async ({ app, server }) => {
  const card = { 'CATEGORY DESC': 'GAME CARD', plancode: 'TALA' };
  const cards = [100, 250].map((amount) => ({ ...card, productname: `Tala ${amount}`, amount }));
  await server.interceptNext({ path: 'PrepaidCards', body: { S: 1, D: cards } });
  await app.open('BuyloadNavigator/Prepaid');
  await app.press('PHP 250 Tala 250');
  await app.press('Next');
  await app.see('PHP 250.00');
});
