import { expect, flow } from '../core/flow';
import { dismissAlert, expectNoSecrets, fill, requiredMessage } from '../core/steps';

const channels = 'get_xendit_payment_channel';
const quote = 'get_xendit_cashout_rates';
const create = 'create_xendit_cashout';
const pay = 'Confirm and Pay';
const holder = { 'Account Holder Name': 'Luz Abad', 'Account Number': '12345678' };

flow('credits a bank account once', { member: { flags: {} } }, async ({ app, server }) => {
  await app.press('Remittance');
  await app.see('International Partners');
  await app.press('Credit to Bank');
  await app.press('Bank');
  await app.see('Search Bank', 'Habagat Savings Bank');
  await app.type('Search', 'LBANK');
  await app.seeNot('Habagat Savings Bank');
  await app.press('AllBank Inc.');
  await app.press('Confirm');
  await dismissAlert(app, 'amount must be an amount');
  await fill(app, { ...holder, Amount: '250.50' });
  await server.interceptNext({ path: quote, body: { code: 200, data: { serviceCharge: null } } });
  await app.press('Confirm');
  await dismissAlert(app, 'SERVER ERROR! PLEASE TRY AGAIN LATER');
  const pending = { code: 411, message: 'Verification is pending.' };
  await server.interceptNext({ path: quote, status: 400, body: pending });
  await app.press('Confirm');
  await dismissAlert(app, pending.message);
  await app.press('Confirm');
  await app.see('Transaction Summary', 'Charge', '260.50');
  await app.press(pay);
  await app.see(requiredMessage);

  for (const [body, message] of [
    [{ code: 200, message: 'Transaction has been posted' }, 'Transaction has been posted'],
    [{ code: 200, message: 'Success' }, /may have gone through/],
    [
      { code: 200, message: 'In queue.', data: { status: 'PENDING' } },
      /gone through.*"In queue\."/,
    ],
    ['OK', /may have gone through/],
  ] as const) {
    await app.type('Transaction Password', 'Secret#1');
    await server.interceptNext({ path: create, body });
    await app.press(pay);
    await app.see(message);
    await app.press('OK');
    await app.seeRoute('XenditSummary');
  }
  await app.type('Transaction Password', 'Secret#1');
  await app.pressTwice(pay);
  await app.see('Cashout Posted!', 'Cash out via Bank', /^260\.5$/, /Transaction No\. CV\d+/);
  expect(await server.requests(create)).toHaveLength(5);
  expect((await server.member()).wallets.Wallet).toBe(9739.5);
  await expectNoSecrets(app);
  await app.back();
  await app.see('Search services');
});

flow('credits an e-wallet within its limits', {}, async ({ app, server }) => {
  await app.open('RemittanceNavigator/XenditCashout');
  await server.interceptNext({
    path: channels,
    status: 400,
    body: { message: 'No channels today.' },
  });
  await app.press('E-Wallet');
  await dismissAlert(app, 'No channels today.');
  await app.type('Search', 'Sukli');
  await app.see('We could not load this list.');
  await app.press('Refresh');
  await app.see('Search E-Wallet', 'Sukli Pay');
  await app.press('Clear');
  await app.seeNot('AllBank Inc.');
  await app.press('Pitaka');
  await fill(app, { ...holder, Amount: '50001' });
  await app.press('Confirm');
  await dismissAlert(app, 'The amount must be between PHP 1.00 and PHP 50,000.00.');
  await app.type('Amount', '1,000');
  // If the member is in another feature when the quote arrives, the summary opens behind it.
  await server.interceptNext({ path: quote, delay: 'untilReleased' });
  await app.press('Confirm');
  await app.open('BuyloadNavigator/Regular');
  await server.releaseRequests();
  await expect.poll(async () => (await server.requests(quote)).at(-1)?.status).toBe(200);
  await app.see('SMART 10');
  await app.seeRoute('Regular');
  await app.back();
  await app.see('E-WALLET', '1015.00');
  await app.type('Transaction Password', 'Wrong#1');
  await app.press(pay);
  await dismissAlert(app, 'Invalid transaction password.');
  await app.type('Transaction Password', 'Secret#1');
  await app.press(pay);
  await app.see('Cash out via E-WALLET', /^1015$/);
  expect((await server.member()).wallets.Wallet).toBe(8985);
});
