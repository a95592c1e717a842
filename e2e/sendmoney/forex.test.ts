import { expect, flow } from '../core/flow';
import { createMember, SandboxClient } from '../core/sandboxClient';
import {
  confirmWithOtp,
  expectAlert,
  expectNoSecrets,
  fill,
  otpChannelQuestion,
  requiredMessage,
  submitOtp,
} from '../core/steps';

const invalid = 'Invalid. Please input a valid amount.';

const walletsOf = async (regcode: string) =>
  (await new SandboxClient('', regcode).member()).wallets;
const sentTo = async (server: SandboxClient, path: string) =>
  (await server.requests(path)).map(({ fields }) => fields);

flow('lists the forex rates', {}, async ({ app, server }) => {
  const path = 'get_foreign_exchange_rate';
  await app.press('Send Money');
  await app.press('Forex Rates');
  await app.see('Singapore Dollar (SGD)', 'PHP 43.2175', 'PHP 15.3000');
  await app.screenshot('rates');

  const T_DATA = [{ currency: 'Gold Ounce', rate: '150,000.1234567', datetime: 'today, 9 AM' }];
  await server.interceptNext({ path, body: { S: 1, T_DATA } });
  await app.press('Refresh');
  await app.see('PHP 150,000.1234567', 'today, 9 AM');

  await server.interceptNext({ path, body: { S: 0, M: 'The market is closed.' } });
  await app.press('Refresh');
  await expectAlert(app, 'The market is closed.');
  await app.see('We could not load the rates.');

  await server.interceptNext({ path, body: { S: 1, T_DATA: [] } });
  await app.press('Refresh');
  await app.see('No rates available');
});

// All balances differ, so that a test fails if a screen shows the wrong wallet's.
const wallets = { SGD: 1000, AED: 2000, QAR: 3000, HKD: 4000, MYR: 5000 };

for (const [tile, method, currency, name, tag, needsSms, left] of [
  ['SGD Fund', 'sgd', 'SGD', 'SGD', 'SGD FUND TRANSFER', true, '749.25'],
  ['AED Fund', 'sandbox_aed', 'AED', 'AED', 'AED FUND TRANSFER', false, '1,749.25'],
  ['Qatar Fund', 'qatar', 'QAR', 'QATAR', 'FUND TRANSFER', true, '2,749.25'],
  ['HKD Fund', 'hkd', 'HKD', 'HKD', 'HKD FUND TRANSFER', true, '3,749.25'],
  ['MYR Fund', 'myr', 'MYR', 'MYR', 'FUND TRANSFER', false, '4,749.25'],
] as const) {
  const options = { member: { wallets, smsBeforeTransfers: true } };
  flow(`sends from the ${tile}`, options, async ({ app, server }) => {
    const path = `kzr_funding_service/${method}_fundrequest`;
    const { regcode } = await createMember({});
    if (currency === 'AED') {
      await app.press('Search services');
      await app.type('Search services', 'aed');
    } else await app.press('Send Money');
    await app.press(tile);
    await fill(app, { RegCode: regcode, Amount: '250.75', 'Transaction Password': 'Secret#1' });

    await server.interceptNext({ path, delay: 'untilReleased' });
    await app.pressTwice('Next');
    if (needsSms) await submitOtp(app);
    await expect.poll(() => server.requests(path)).toHaveLength(1);
    expect(await app.isEnabled('Next')).toBe(false);
    await server.releaseRequests();

    await app.see(new RegExp(`^${tag}$`), 'Fund transfer successful.', `${name} Fund Transfer`);
    await app.see(regcode, `${currency} 250.75`, `Your new ${name} Balance:`, left);
    await app.see('Tracking No. CV', 'Save', 'Share');
    expect(await sentTo(server, path)).toMatchObject([{ d_regcode: regcode, amount: '250.75' }]);
    expect((await server.member()).wallets[currency]).toBe(wallets[currency] - 250.75);
    expect((await walletsOf(regcode))[currency]).toBe(10_250.75);
    await expectNoSecrets(app);

    await app.press('New Transaction');
    await app.see(`Available Balance: ${left}`);
    for (const field of ['RegCode', 'Amount', 'Transaction Password'])
      await app.seeField(field, '');
    await app.press('Back');
    await app.seeRoute(currency === 'AED' ? 'AllService' : 'SendMoney');
  });
}

flow('keeps the form when a fund request fails', {}, async ({ app, server }) => {
  const { regcode } = await createMember({});
  for (const [screen, errorsLeft] of [
    ['AedFund', 3],
    ['SgdFund', 0],
  ] as const) {
    await app.open(`SendMoneyNavigator/${screen}`);
    await app.press('Next');
    await app.seeTimes(requiredMessage, 3);
    await fill(app, { RegCode: 'F-1 ñ', Amount: '.', 'Transaction Password': 'Secret#1' });
    await app.seeTimes(requiredMessage, errorsLeft);
  }
  await app.seeField('RegCode', 'F1ñ');
  await app.press('Next');
  await app.see(invalid);
  expect(await server.requests('validate_transaction_otp')).toEqual([]);

  for (const [message, RegCode, Amount] of [
    ['Receiver not found.', 'NOBODY', '5'],
    ['Invalid amount.', regcode, '0'],
    ['Insufficient balance.', regcode, '10000.01'],
  ] as const) {
    await fill(app, { RegCode, Amount });
    await app.press('Next');
    await expectAlert(app, message);
    await app.seeField('Amount', Amount);
  }
  await app.seeField('Transaction Password', 'Secret#1');
});

flow('transfers a foreign amount', { width: 360 }, async ({ app, server }) => {
  const { regcode } = await createMember({});
  await app.press('Send Money');
  await app.press('Forex Corvane Transfer');
  await app.press('Proceed');
  await app.seeTimes(requiredMessage, 4);
  expect(await app.isEnabled('Source Currency')).toBe(false);

  await app.type("Dealer's Regcode", regcode);
  await app.choose('Source Type', 'Cash');
  await app.choose('Source Currency', 'AED');
  await app.see('Important Reminder:', 'PHP 1,000.01 - PHP 5,000.00', 'PHP 75.00');
  await app.screenshot('reminder');
  await app.press('Close');
  await app.type('Transfer Amount', '.');
  await app.press('Proceed');
  await app.see(invalid);
  expect(await server.requests('forexwenzo_rates')).toEqual([]);

  await app.type('Transfer Amount', '120.50');
  await server.interceptNext({ path: 'currencyrates', body: { S: 0, M: 'No rate today.' } });
  await app.choose('Source Currency', 'HKD');
  await expectAlert(app, 'No rate today.');
  await app.seeTimes(/^0\.00$/, 2);
  await app.press('Proceed');
  await app.press('Close');
  await app.see('873.63');
  expect(await server.requests('forexwenzo_rates')).toEqual([]);
  for (const _ of ['first', 'again']) {
    await app.choose('Source Currency', 'AED');
    await app.press('Close');
  }
  const sent = (await sentTo(server, 'currencyrates')).map(({ amount }) => amount);
  expect(sent).toEqual(['1', ...Array(4).fill('120.50')]);

  await server.interceptNext({
    path: 'forexwenzo_rates',
    body: { S: 1, sysfee: 2, charge: 'n/a' },
  });
  await app.press('Proceed');
  await expectAlert(app, 'SERVER ERROR!');
  await app.see('15.30', '1,843.65');
  await app.screenshot('entry');
  await app.press('Proceed');
  await app.see('Convert to AED Load Fund', regcode, /^15\.3$/, '1,843.65');
  await app.see('AED 2.00', 'AED 4.90', 'AED 127.40');
  await app.press('Confirm and Send');
  await app.see(requiredMessage);
  await app.type('Transaction Password', 'Wrong#1');
  await app.press('Confirm and Send');
  await expectAlert(app, 'Invalid transaction password.');
  await app.seeField('Transaction Password', 'Wrong#1');

  await app.type('Transaction Password', 'Secret#1');
  await app.pressTwice('Confirm and Send');
  await app.see('Sucessfully sent!!', 'AED Load Fund', regcode, 'AED 127.40', 'Transaction No. CV');
  const order = { clientregcode: regcode, sourcetype: 'Cash', amount: '120.50', currency: 'AED' };
  expect(await sentTo(server, 'wenzo_confirm_latest')).toMatchObject([order, order]);
  expect(await sentTo(server, 'forexwenzo_rates')).not.toHaveProperty('0.session');
  expect((await server.member()).wallets.Wallet).toBe(8156.35);
  expect((await walletsOf(regcode)).Wallet).toBe(11_843.65);
  await expectNoSecrets(app);

  await app.press('New Transaction');
  await app.seeField('Transfer Amount', '');
  await app.see('Available Balance: 8,156.35');
});

flow('converts pesos into a currency fund', {}, async ({ app, server }) => {
  const path = 'wenzo_to_forextrade_confirm_new';
  const question = 'Are you sure you want to proceed?';
  async function verify(...shown: string[]) {
    await app.seeNot('Submit');
    await app.press('Verify Rate');
    await app.see(...shown);
  }

  await app.press('Send Money');
  await app.press('Wenzo Conversion');
  await app.press('Verify Rate');
  await app.seeTimes(requiredMessage, 2);
  await app.choose('Currency', 'SGD');
  await app.type('Amount', '.');
  await verify(invalid);
  expect(await server.requests('forextrade_new')).toEqual([]);
  await app.type('Amount', '10000.01');
  await app.press('Verify Rate');
  await expectAlert(app, 'Insufficient balance.');

  await app.type('Amount', '500');
  await verify('1 SGD = PHP', '43.22', '9,500.00');
  await app.type('Amount', '800');
  await verify('9,200.00');
  await app.choose('Currency', 'HKD');
  await verify('Rate verified.', '1 HKD = PHP', '7.25', 'HKD Balance After', '10,110.34');
  await app.screenshot('quote');

  await app.press('Submit');
  await app.press('Yes');
  await app.type('Transaction Password', 'Secret#1');
  await app.see(requiredMessage);
  await app.press('Submit');
  await app.see(question);
  await app.back();
  await app.seeNot(question);
  await app.seeNot(otpChannelQuestion);

  await server.interceptNext({ path, body: { S: 0, M: 'The market is closed.' } });
  await app.press('Submit');
  await confirmWithOtp(app, 'Yes');
  await expectAlert(app, 'The market is closed.');
  await app.seeField('Transaction Password', 'Secret#1');

  await app.press('Submit');
  await confirmWithOtp(app, 'Yes');
  await app.see('Conversion successful.', 'Transaction No. CV');
  await app.screenshot('result');
  const order = { amount: '800', currency: 'HKD' };
  expect(await sentTo(server, path)).toMatchObject([order, order]);
  await expectNoSecrets(app);
  await app.press('Close');
  await app.see('Search services', '9,200.00');
  await app.press('HKD');
  await app.see('10,110.34');
});
