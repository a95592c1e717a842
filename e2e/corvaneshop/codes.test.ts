import type { App } from '../core/app';
import { expect, flow } from '../core/flow';
import { expectAlert } from '../core/steps';

const check = 'kzr_buycodes/buycodes_validate';
const purchase = 'kzr_buycodes/buycodes_transaction';
const recent = 'kzr_buycodes/new_buycodes_get_transaction';
const old = 'kzr_buycodes/buykits_transaction_records';

async function openStarter(app: App) {
  await app.press('Buy Codes');
  await app.see('IMPORTANT: Please Read', 'PHP 800');
  await app.seeNot('Staff Package');
  await app.press(/Starter Package/);
}

async function fillOrder(app: App, upline: string) {
  await app.type('Client Name', 'Lito Cruz');
  await app.type('Email Address', 'lito@example.com');
  await app.type('Mobile Number', '09171234567');
  await app.type('Upline', upline);
  await app.type('Quantity', '2');
  await app.choose('Payment Option', 'WENZO');
}

flow('checks and buys registration codes', {}, async ({ app, server, member }) => {
  await openStarter(app);
  await app.see('PHP 800.00', 'PHP 650.00', 'One retailer account, with load', 'No records found.');
  await app.seeTimes(/^0$/, 2);
  await fillOrder(app, member.regcode);
  await server.interceptNext({ path: check, delay: 'untilReleased' });
  await app.press('Validate');
  await app.type('Quantity', '9');
  // If the check of the order ends while another screen is open, "back" leads to the summary.
  await app.open('MembersNavigator');
  await server.releaseRequests();
  await expect.poll(async () => (await server.requests(check))[0]?.status).toBe(200);
  await app.back();
  await app.seeRoute('TransactionSummary');
  await app.type('Transaction Password', member.transpass);
  await app.pressTwice('Confirm');
  await app.see(`sent to ${member.email} and lito@example.com respectively.`);
  expect(await server.requests(purchase)).toMatchObject([{ fields: { quantity: '2' } }]);
  await app.back();
  await app.see('Search services');
  expect((await server.member()).wallets.Wallet).toBe(8700);

  await openStarter(app);
  await app.see('STARTER', '1,600.00');
  await app.press('Get Receipt');
  await app.screenshot('bought');
  await expect.poll(() => app.openedLinks()).toHaveLength(1);
  const receipt = await (await fetch((await app.openedLinks())[0])).text();
  expect(receipt.match(/CV(\d{6}), PIN 123456, tracking number OR\1/g)).toHaveLength(2);
});

flow('keeps the form of a refused order', { width: 360 }, async ({ app, server, member }) => {
  await openStarter(app);
  await app.press('Validate');
  await app.seeTimes(/^This field is required$/, 6);
  await app.screenshot('empty');
  await fillOrder(app, 'NOBODY');
  await app.type('Mobile Number', '0917123456');
  await app.press('Validate');
  await app.see('Invalid mobile number');
  expect(await server.requests(check)).toEqual([]);
  await app.type('Mobile Number', '09171234567');
  await app.press('Validate');
  await expectAlert(app, 'Upline not found.');
  await app.type('Upline', member.regcode);
  await server.interceptNext({ path: check, body: 'Back soon' });
  await app.press('Validate');
  await expectAlert(app, 'SERVER ERROR!');
  await app.press('Validate');

  await app.press('Confirm');
  await app.see('This field is required.');
  await app.type('Transaction Password', 'wrong');
  await app.press('Confirm');
  await expectAlert(app, 'Invalid transaction password.');
  await app.seeField('Transaction Password', 'wrong');
  expect((await server.member()).wallets.Wallet).toBe(10_000);
  await app.type('Transaction Password', member.transpass);
  await app.press('Confirm');
  await app.see('successfully purchased');
  await app.press('Close');
  await app.see('Search services');
});

flow('never returns to a paid order for codes', {}, async ({ app, server, member }) => {
  await openStarter(app);
  await fillOrder(app, member.regcode);
  await app.press('Validate');
  await app.type('Transaction Password', member.transpass);
  await server.interceptNext({ path: purchase, delay: 'untilReleased' });
  await app.press('Confirm');
  await expect.poll(() => server.requests(purchase)).toHaveLength(1);
  await app.open('MembersNavigator');
  await server.releaseRequests();
  await expectAlert(app, 'Buy Codes, PHP 1,300.00');
  await app.back();
  await app.seeRoute('Packages');
});

flow('loads more purchases of codes and searches them', {}, async ({ app, server }) => {
  const T_DATA = Array.from({ length: 27 }, (_, index) => ({ trackno: `BC${index}` }));
  await server.interceptNext({ path: recent, body: { S: 1, M: '(27) records found', T_DATA } });
  await server.interceptNext({ path: old, times: 2, body: { S: 0, M: 'The archive is closed.' } });
  await openStarter(app);
  await app.seeTimes('Get Receipt', 5);
  await app.press('Load more');
  await app.seeTimes('Get Receipt', 10);
  await app.type('Search Transaction', 'bc');
  // A thousand cards would take seconds, so the others are drawn when the member scrolls.
  await app.inBrowser(() => app.seeTimes('Get Receipt', 20));
  await app.type('Search Transaction', 'bc6');
  await app.seeTimes('Get Receipt', 1);
  await app.seeNot('The archive is closed.');
  await app.press(/Old Transactions/);
  await expectAlert(app, 'The archive is closed.');
  await server.interceptNext({ path: old, body: { M: '(0) records found' } });
  await app.press('Refresh');
  await app.see('No records found.');
  await app.screenshot('none');
});
