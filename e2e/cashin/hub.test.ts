import { expect, flow } from '../core/flow';
import { expectAlert } from '../core/steps';
import { openHub, tile } from './steps';

const list = '/kzr_funding_service/fetchServices';
const soon = 'This service will be available soon.';

flow('shows the methods and the channels', {}, async ({ app }) => {
  await openHub(app);
  expect(await app.texts(/^(Popular|Online banking|Over-the|Bills payment\(|Others)/)).toEqual([
    'Popular Methods',
    'Online banking',
    'Over-the-counter',
    'Bills payment(e-wallet online banking)',
    'Others',
  ]);
  await app.seeNot('QR Ph');
  await app.seeNot(/^Credit Card$/);
  await app.press('QRPH');
  await app.see('QR Ph, from any bank or e-wallet', 'A charge of PHP 15.00 is added.');
  await app.back();

  await app.press(tile('Debit/Credit Card'));
  await app.press('JCB');
  await app.press('Dismiss');
  await app.press(tile('Debit/Credit Card'));
  await app.press('Continue');
  await app.seeRoute('CreditCard');
});

const flags = { cash_in: true, wenzo_reload_thru_dragonpay: true };

flow('offers only the available methods', { member: { flags } }, async ({ app, server }) => {
  const DATA = [{ name: 'E-wallet' }, { name: 'Recent Transaction', isActive: true }];
  await server.interceptNext({ path: list, body: { S: 1, DATA } });
  await app.press('Cash In');
  await app.see('Others');
  await app.seeNot('Online Banking');
  await app.press('QRPH');
  await expectAlert(app, soon);
  await app.press('E-wallet');
  await expectAlert(app, 'This service is not available to your account.');
  await app.press('Recent Transaction', 2);
  await expectAlert(app, soon);

  await app.back();
  await server.interceptNext({ path: list, status: 500 });
  await app.press('Cash In');
  // The channels have failed to load, so the app loads them again.
  await app.press('QRPH');
  await expectAlert(app, 'Internal Error occured.');
  await app.see('Isla Bank');
  await app.press('QRPH');
  await app.see('QR Ph, from any bank or e-wallet');
  await app.back();
  await app.press('Recent Transaction');
  await app.see('Dragonpay Transactions', 'There is no recent transaction.');
  await app.seeNot('Current Page');
});

flow('shows the screens that no menu opens', {}, async ({ app, server }) => {
  const open = (screen: string, params?: Record<string, unknown>) =>
    app.open(`CashInNavigator/${screen}`, params);
  const deposit = { bankName: 'OCBC Bank', amount: 1500, transnumber: 'FR00000007' };

  await server.interceptNext({ path: list, body: { S: 0, M: 'Closed for today' } });
  await open('DragonpayServices');
  await app.see('Closed for today');
  await app.press('Refresh');
  await app.see('Isla Bank');
  await open('Wallets');
  await app.press('GCASH');
  await expectAlert(app, soon);
  await open('Cards');
  await app.see('LANDBANK');
  await open('BankTransRejected', deposit);
  await app.see('REJECTED', 'May 05, 2022 • 11:55 AM');
  await open('BankTransCancel', deposit);
  await app.see('CANCELLED', 'PHP 1,500.00');
  await app.press('Resubmit Proof of Payment');
  await app.see('(SGD-CA)');
  await open('OutletPending', { totalamount: 525, amount1: 500 });
  await app.see('Amount Due: 525.00 PHP');
  await open('ViaOutlet');
  await app.type('Enter Amount to Cash In', '100.50');
  await app.press('Proceed');
  await app.see('PHP 125.50');
  await app.press('Proceed');
  await app.see('Top up completed!', 'PHP 125.50');
  await open('BankTransSuccess', {
    username: 'mARIA',
    receiverRegcode: 'F1',
    total: 1500,
    trackingno: 'FR7',
  });
  await app.see('Maria', 'PHP 1,500.00', 'Transaction No. FR7');
  await app.press('New Transaction');
  await app.seeRoute('BankTransfer');
});
