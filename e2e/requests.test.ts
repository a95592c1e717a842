import type { App } from './core/app';
import { expect, flow } from './core/flow';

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

flow('tells of a payment that outlived its login', {}, async ({ app, server, member }) => {
  await server.next({ path: order, delay: 'released', body: { S: 1, TI: 'CV1' } });
  await buy(app);
  await expect.poll(() => server.requests(order)).toHaveLength(1);
  await server.next({ path: '/user/details', body: { code: 410 } });
  await app.open('TabsWithDrawer');
  await app.press('Okay');
  await app.see('Login');
  await server.release();
  await app.type('Username', member.username);
  await app.seeNot('Your last payment');
  await app.type('Enter your password', member.password);
  await app.press('Sign In');
  await app.see('Your last payment', 'It was accepted.');
});

flow('buys again after a left purchase has failed', {}, async ({ app, server }) => {
  await server.next({ path: order, delay: 'released', body: { S: 0, M: 'Sold out.' } });
  await buy(app);
  await expect.poll(() => server.requests(order)).toHaveLength(1);
  await app.press('Back');
  await server.next({ path: total, delay: 3000 });
  await fill(app);
  await server.release();
  await app.see('Sold out.');
  await app.press('OK');
  await app.press('Confirm');
  await app.see('Buy load completed!');
});

flow('never reads "null"', {}, async ({ app, server }) => {
  const details = { FIRSTNAME: null, wallets: [{ name: 'Wallet', balance: 7 }] };
  await app.see('10,000.00');
  await server.next({ path: '/user/details', body: details, times: 9 });
  await server.next({ path: order, body: { S: 1, TI: null } });
  await buy(app);
  await app.see('Buy load completed!');
  await app.seeNot(/null/);
  await app.open('TabsWithDrawer');
  await app.press('Menu');
  await app.seeNot(/null/);
  expect(await app.saved()).toContain('"FIRSTNAME":null');
});

const broken = JSON.stringify({
  login: { isLoggedIn: true, session: { REGCODE: 'F000001' } },
  home: { fund: { isLoad: false, data: { no: 'list' }, error: {} } },
});

flow('goes on without a saved reply that breaks it', { saved: broken }, async ({ app }) => {
  await app.see('Something went wrong');
  app.errors.splice(0);
  await app.press('Try Again');
  // Home asks the server again, which does not know this session.
  await app.see('Invalid Session');
  await app.seeNot('Something went wrong');
  expect(await app.saved()).not.toContain('"no":"list"');
});
