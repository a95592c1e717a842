import type { App } from '../core/app';
import { expect, flow } from '../core/flow';
import { confirmWithOtp, expectNoSecrets, fill, submitOtp } from '../core/steps';

const rates = 'kzr_wenzo_ecpay/wenzo_get_charges';
const transact = 'kzr_wenzo_ecpay/transact_wenzo';
const send = 'Confirm and Send';
const noSession = 'NO ACTIVE SESSION. PLEASE LOG IN AGAIN';
const withSms = { member: { smsBeforeTransfers: true } };

const orders = {
  GCash: { 'GCash Mobile Number': '09171234567', 'Customer Name': 'LIZA CRUZ', Amount: '500' },
  PayMaya: { 'Money Code': 'Añ1-234', 'Mobile Number': '09181234567', Amount: '150.75' },
};

async function next(app: App, values: Record<string, string>) {
  await fill(app, values);
  await app.press('Next');
}

flow('sends to GCash', withSms, async ({ app, server }) => {
  await app.press('Send Money');
  await app.press('GCash');
  await app.see('Minimum of PHP 100.00 to Maximum of PHP 40,000.00');
  await next(app, orders.GCash);
  await submitOtp(app);
  await app.see('Transaction Summary', 'PHP 15.00', 'PHP 515.00');
  await app.press(send);
  await app.see(/^This field is required$/);
  await app.type('Transaction Password', 'Secret#1');
  await confirmWithOtp(app, send);
  await app.see('Sucessfully sent!!', 'Liza cruz (GCASH)', 'PHP 500.00', 'Transaction No. CV');
  expect(await server.requests(transact)).toMatchObject([
    { fields: { service: 'GCASH', first_field: '09171234567', amount: '500', total: '515' } },
  ]);
  await expectNoSecrets(app);

  await app.press('New Transaction');
  await app.see('Available Balance: 9,485.00');
  await app.seeField('Amount', '');
  await app.press('09171234567');
  await app.seeField('GCash Mobile Number', '09171234567');
  await app.screenshot('recent');

  await expect.poll(() => app.savedStore()).toContain('09171234567');
  await app.reload();
  await app.press('Send Money');
  await app.press('GCash');
  await app.see('09171234567');
});

flow('sends to PayMaya without an OTP on the summary', withSms, async ({ app, server }) => {
  await app.press('Send Money');
  await app.press('PayMaya');
  await next(app, orders.PayMaya);
  await submitOtp(app);
  await app.see('Añ1234', 'PHP 170.85');
  await app.type('Transaction Password', 'Secret#1');
  await server.interceptNext({ path: transact, body: { S: 0, M: noSession } });
  await app.press(send);
  await app.see(noSession);
  await app.press('OK');
  await app.pressTwice(send);
  await app.see('Sucessfully sent!!', 'PAYMAYA', '09181234567', 'PHP 170.85');
  const order = { fields: { service: 'PAYMAYA', amount: '150.75', total: '170.85' } };
  expect(await server.requests(transact)).toMatchObject([order, order]);
  expect((await server.member()).wallets.Wallet).toBe(9829.15);
});

flow('shows what is wrong with an order', {}, async ({ app, server }) => {
  const wrong = {
    GCash: [
      [{ Amount: '99' }, 'The minimum transaction amount is ₱100.'],
      [{ Amount: '40001' }, 'The maximum transaction amount is ₱40,000.'],
      [{ Amount: '150.25' }, 'Invalid. Please input a valid amount.'],
      [{ 'GCash Mobile Number': '0917123456' }, 'Invalid mobile number.'],
    ],
    PayMaya: [
      [{ Amount: '99.99' }, 'Amount should be between ₱100 - ₱50,000'],
      [{ Amount: '.' }, 'Invalid. Please input a valid amount.'],
    ],
  } as const;
  for (const wallet of ['GCash', 'PayMaya'] as const) {
    await app.open(`SendMoneyNavigator/SendTo${wallet}`);
    await app.press('Next');
    await app.seeTimes('This field is required.', 3);
    await fill(app, orders[wallet]);
    for (const [values, message] of wrong[wallet]) {
      await next(app, values);
      await app.see(message);
    }
    await app.screenshot(`wrong ${wallet}`);
  }
  expect(await server.requests(rates)).toEqual([]);
});

flow('opens no summary after a failed fee or SMS check', withSms, async ({ app, server }) => {
  await app.open('SendMoneyNavigator/SendToGCash');
  await fill(app, orders.GCash);
  for (const [message, fault] of [
    ['SERVER ERROR!', { path: rates, body: { S: 1, R: { charge: 'n/a' } } }],
    [
      'Not today.',
      { path: 'validate_transaction_otp', body: { code: 403, message: 'Not today.' } },
    ],
    ['No texts.', { path: 'transaction_sendOTP', body: { code: 400, message: 'No texts.' } }],
  ] as const) {
    await server.interceptNext(fault);
    await app.press('Next');
    await app.see(message);
    await app.press('OK');
  }
  await app.press('Next');
  await app.see('Mobile Validation');
  await app.back();
  await app.seeNot('Mobile Validation');
  await app.seeRoute('SendToGCash');

  // If the server sends no fee, the app shows 0. The transfer below fails for another reason: the
  // session has ended.
  await server.interceptNext({ path: rates, body: { S: 1 } });
  await app.press('Next');
  await submitOtp(app);
  await app.see('PHP 0.00');
  await app.type('Transaction Password', 'Secret#1');
  await server.interceptNext({ path: transact, body: { S: 0, M: noSession } });
  await confirmWithOtp(app, send);
  await app.see(noSession);
  await app.press('OK');
  await app.see('Login');
});
