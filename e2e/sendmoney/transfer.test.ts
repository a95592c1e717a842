import type { App } from '../core/app';
import { expect, flow } from '../core/flow';
import { createMember, SandboxClient } from '../core/sandboxClient';
import {
  confirmWithOtp,
  dismissAlert,
  expectNoSecrets,
  fill,
  otpChannelQuestion,
} from '../core/steps';

const create = '/v2-service/WenzoToWenzo-create';
const execute = '/v2-service/WenzoToWenzo-execute';
const send = 'Confirm and Send';

async function check(app: App, regcode: string, amount: string, password = 'Secret#1') {
  await fill(app, {
    "Dealer's Regcode": regcode,
    Amount: amount,
    'Transaction Password': password,
  });
  await app.press('Next');
}

flow('sends to a member', { member: { wallets: { Wallet: 255.5 } } }, async (sender) => {
  const { app, server, member } = sender;
  const { regcode } = await createMember({ firstName: 'Jose', lastName: 'Ramos' });
  const logged: string[] = [];
  await app.inBrowser(async (page) => void page.on('console', (line) => logged.push(line.text())));
  await app.press('Send Money');
  await app.press('Send to CorvanePay');
  await app.see('No record yet', 'Available Balance: 255.50');
  await check(app, regcode, '100');
  await app.see('PHP 105.00');
  await app.press('Back');
  await app.seeField('Transaction Password', 'Secret#1');
  await check(app, regcode, '250.50');
  await app.see('JOSE RAMOS', /^250\.5$/, 'PHP 5.00', 'PHP 255.50');
  await expectNoSecrets(app);

  await server.interceptNext({ path: '/user/details', delay: 'untilReleased', times: 5 });
  await confirmWithOtp(app, send);
  await app.see('Sucessfully sent!!', 'Jose ramos', regcode, 'PHP 250.50', 'PHP 255.50');
  const number = (await server.member()).report[0]?.trackingNumber;
  await app.see(`Transaction No. ${number}`);
  expect((await server.requests(create))[1]?.fields).toMatchObject({ amount: 250.5 });
  expect((await server.requests(execute)).map(({ fields }) => fields)).toMatchObject([
    { amount: 'PHP 250.50', regcode: member.regcode, receiverRegcode: regcode, trackingno: number },
  ]);
  expect((await server.member()).wallets.Wallet).toBe(0);
  expect((await new SandboxClient('', regcode).member()).wallets.Wallet).toBe(10_250.5);
  await expectNoSecrets(app);

  await app.press('New Transaction');
  await app.seeField('Transaction Password', '');
  await app.press(regcode);
  await app.seeField("Dealer's Regcode", regcode);
  await app.seeField('Amount', '');
  await app.screenshot('recent');
  await app.press('Back');
  await app.press('Back');
  // The new balance is from the transfer's reply: the requests for balances are still held back.
  await app.see('Search services', /^0\.00$/);
  await server.releaseRequests();

  // After the transfer, the app has deleted the password, so another confirmation fails.
  const checking = { trackingNo: 'WW1', regcode, amount: 1 };
  await app.open('SendMoneyNavigator/SendToCorvanePayConfirmation', { checking });
  await app.press(send);
  await app.see('Please go back and enter your transaction password again.');
  expect(logged.join()).not.toContain('Secret#1');
});

flow('opens no confirmation after a failed check', {}, async ({ app, server }) => {
  const { regcode } = await createMember({});
  await app.open('SendMoneyNavigator/SendToCorvanePay');
  await app.press('Next');
  await app.seeTimes('This field is required.', 3);
  await check(app, regcode, '.');
  await app.see('Invalid. Please input a valid amount.');
  expect(await server.requests(create)).toEqual([]);

  await server.interceptNext({ path: create, body: ' ' });
  await server.interceptNext({
    path: create,
    body: { code: 200, trackingNo: 'WW1', regcode, total: 'n/a' },
  });
  const refused: [string, string, string, string?][] = [
    ['SERVER ERROR!', regcode, '10'],
    ['SERVER ERROR!', regcode, '10'],
    ['Invalid amount.', regcode, '0'],
    ['Receiver not found.', 'NOBODY', '10'],
    ['Invalid transaction password.', regcode, '10', 'Wrong#1'],
  ];
  for (const [message, ...typed] of refused) {
    await check(app, ...typed);
    await app.see(message);
    await app.press('OK');
    await app.seeRoute('SendToCorvanePay');
  }

  // A late reply doesn't pull the member out of another feature.
  await server.interceptNext({ path: create, delay: 'untilReleased' });
  await check(app, regcode, '10');
  await app.open('BuyloadNavigator/Regular');
  await server.releaseRequests();
  await expect.poll(async () => (await server.requests(create)).at(-1)?.status).toBe(200);
  await app.see('SMART 10');
  await app.seeRoute('Regular');
  await app.back();
  await app.see('PHP 15.00');
});

flow('keeps the summary when a transfer fails', {}, async ({ app, server }) => {
  const { regcode } = await createMember({});
  await app.open('SendMoneyNavigator/SendToCorvanePay');
  await check(app, regcode, '1234.5');
  await app.press(send);
  await app.see(otpChannelQuestion);
  await app.back();
  await app.seeNot(otpChannelQuestion);
  await app.press(send);
  await app.press('EMAIL');
  await app.see('Email Validation');
  await app.back();
  await app.seeNot('Email Validation');
  expect(await server.requests(execute)).toEqual([]);

  for (const [message, body] of [
    ['Insufficient balance', { code: 400, message: 'Insufficient balance' }],
    ['may have gone through', ' '],
  ] as const) {
    await server.interceptNext({ path: execute, body });
    await confirmWithOtp(app, send);
    await app.see(message);
    await app.press('OK');
    await app.seeNot(message);
    await app.seeRoute('SendToCorvanePayConfirmation');
  }

  // After an unknown outcome, the member must go back and enter the password again, so one press
  // can't pay twice.
  await app.press(send);
  await dismissAlert(app, 'Please go back and enter your transaction password again.');
  await app.press('Back');
  await app.seeField('Amount', '1234.5');
  await app.seeField('Transaction Password', '');
  await app.type('Transaction Password', 'Secret#1');
  await app.press('Next');

  // While a transfer is pending, going back and opening its summary again doesn't allow a second
  // one.
  await server.interceptNext({ path: execute, delay: 'untilReleased' });
  await confirmWithOtp(app, send);
  await expect.poll(() => server.requests(execute)).toHaveLength(3);
  await app.press('Back');
  await app.press('Next');
  await app.press(send);
  await dismissAlert(app, 'still being processed');
  await server.releaseRequests();
  await app.see(/Send to CorvanePay WW\d+, PHP 1,239\.50/);
  await app.press('View Receipt');
  await app.see('PHP 1,239.50');
  await app.press('New Transaction');
  await app.seeField("Dealer's Regcode", '');
  expect((await server.member()).wallets.Wallet).toBe(8760.5);
});
