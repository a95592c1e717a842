import { expect, flow } from '../core/flow';
import { confirmWithOtp, expectAlert } from '../core/steps';

flow('converts wallet money to load fund', {}, async ({ app, server }) => {
  await app.open('BuyloadNavigator/Regular');
  await app.press('+ Add Load Funds');
  await app.see('FREE OF CHARGE');
  for (const [amount, message] of [
    ['', 'This field is required.'],
    ['0.5', 'Invalid. Please input a valid amount.'],
  ] as const) {
    await app.type('Amount', amount);
    await app.press('Next');
    await app.see(message);
  }
  expect(await server.requests('validate_transaction_otp')).toEqual([]);

  await app.type('Amount', '10000.01');
  await app.press('Next');
  await app.type('Transaction Password', 'Secret#1');
  await confirmWithOtp(app, 'Confirm and Convert');
  await expectAlert(app, 'Insufficient balance.');
  await app.press('Back');

  await app.type('Amount', '300.10');
  await app.press('Next');
  await app.see('PHP 0.00', 'PHP 300.10');
  await app.type('Transaction Password', 'Secret#1');
  await confirmWithOtp(app, 'Confirm and Convert');
  await app.see('Sucessfully converted!!', 'Wenzo Wallet', 'PHP 300.10', 'Transaction No. CV');
  const { wallets } = await server.member();
  expect(wallets).toMatchObject({ Wallet: 9699.9, 'Load Wallet': 10_300.1 });

  await app.press('New Transaction');
  await app.seeField('Amount', '');
  await app.press('Back');
  await app.see('Available Balance: 10,300.10');
});
