import type { App } from '../core/app';
import { expect, flow } from '../core/flow';
import { expectAlert, giveCode, wallet } from '../core/steps';
import { buttonOf, declined, opened, openHub, tile } from './steps';

const record = 'create_credit_card_info_xendit';
const rates = 'check_rates_credit_card_xendit';
const pay = 'pay_via_credit_card_xendit';
const status = 'check_status_credit_card_xendit';
const number = '3530111333300000';
const nextYear = String(new Date().getFullYear() + 1);

async function fillCard(app: App, year = nextYear) {
  await app.type('Card Holder Name', 'Ana Santos');
  await app.type('Card Number', number);
  await app.type('CVV', '987');
  await app.choose('Expiry Month', '02');
  await app.choose('Expiry Year', year);
  await app.type('Transaction Password', 'Secret#1');
}

async function toSummary(app: App) {
  await app.open('CashInNavigator/CreditCardDetails', { amount: '1000' });
  await fillCard(app);
  await app.press('Continue');
}

flow('pays with a JCB card', {}, async (window) => {
  const { app, server } = window;
  await openHub(app);
  await app.press(tile('Debit/Credit Card'));
  await app.press('JCB');
  await app.press('Continue');
  await app.see('Via Credit Card');
  await app.type('Amount', '.');
  await app.press('Continue');
  await app.see('Minimum amount is Php 20.', 'This field is required.');
  await app.type('Amount', '1000');
  await app.choose('Fund Type', 'Wenzo Fund');
  await app.press('Continue');

  await app.see('Credit Card Information');
  await app.press('Continue');
  await app.see('CVV is required.');
  await fillCard(app, '2024');
  await app.press('Continue');
  await app.see('Invalid Year', 'Invalid Month.');
  expect(await server.requests(record)).toEqual([]);
  await app.choose('Expiry Year', nextYear);
  await declined(window, record, 'Continue');
  await app.seeField('Card Number', number);
  await app.press('Continue');

  await app.see('353011XXXXXX0000', 'PHP 50.00', 'PHP 1,050.00');
  await app.comeBack();
  await declined(window, pay, 'Pay Now');
  await app.comeBack();
  await app.pressTwice('Pay Now');
  const page = await opened(app);
  await app.press('Pay Now');
  expect(await opened(app, 2)).toBe(page);
  expect(await server.requests(pay)).toHaveLength(2);
  expect(await server.requests(status)).toEqual([]);
  expect((await fetch(page.replace('1050.00', '1.00'))).status).toBe(400);
  expect((await fetch(page.replace('digest=', 'digest=0'))).status).toBe(400);

  // The answer to an earlier return comes last.
  await server.next({
    path: status,
    delay: 'released',
    body: { data: { status: 'REQUIRES_ACTION' } },
  });
  await app.comeBack();
  await expect.poll(() => server.requests(status)).toHaveLength(1);
  await fetch(await buttonOf(page, 'Pay'));
  await app.comeBack();
  await app.see('Successful Transaction!');
  await server.release();
  await expect.poll(async () => (await server.requests(status))[0]?.status).toBe(200);
  await app.see('Successful Transaction!');
  expect(await server.requests(status)).toHaveLength(2);
  for (const secret of [number, 'Secret#1']) expect(await app.saved()).not.toContain(secret);
  await app.press('Confirm');
  await app.seeRoute('Home');
  await app.see('11,000.00');
});

flow('a debit card needs a code, and its payment can fail', {}, async ({ app, server }) => {
  await openHub(app);
  await app.press('Debit Card');
  await app.see('Via Debit/Credit Card');
  await app.type('Amount', '20.5');
  await app.choose('Fund Type', 'Wenzo Fund');
  await app.press('Continue');
  await app.see('Debit Card Information');
  await fillCard(app);
  await app.press('Continue');
  await app.see('MOBILE');
  expect(await server.requests(record)).toEqual([]);
  await giveCode(app);
  await app.seeRoute('DebitSummary');
  expect(await server.requests(record)).toMatchObject([
    { fields: { price: '20.50', card_type: 'DEBIT CARD' } },
  ]);
  await app.press('Pay Now');
  await fetch(await buttonOf(await opened(app), 'Fail'));
  await app.comeBack();
  await app.see('Transaction Failed!');
  expect(await wallet(server)).toBe(10_000);
});

flow('pays no total but that of its own rates', {}, async ({ app, server }) => {
  await server.next({ path: rates, body: { code: 400, message: 'Declined' } });
  await toSummary(app);
  await expectAlert(app, 'Declined');
  await server.next({ path: rates, body: { total: 1050, charge: 'n/a' } });
  await app.press('Pay Now');
  await expectAlert(app, 'SERVER ERROR!');
  await app.press('Pay Now');
  await app.see('PHP 1,050.00');
  expect(await server.requests(pay)).toEqual([]);

  await server.next({ path: pay, body: { code: 200, data: {} } });
  await app.press('Pay Now');
  await expectAlert(app, 'this payment may have gone through');
  await app.press('Pay Now');
  await app.press('No');
  await app.press('Pay Now');
  await app.press('Yes');
  await fetch(await buttonOf(await opened(app), 'Cancel'));
  await server.next({ path: status, status: 503, body: { code: 503, message: 'Try later.' } });
  // Below another screen it keeps quiet.
  await app.open('HotelNavigator');
  await app.comeBack();
  await app.see('For manual booking');
  await app.back();
  await app.comeBack();
  await expectAlert(app, 'Try later.');
  await app.comeBack();
  await app.see('Transaction Cancelled!');
});

flow('opens the payment page once its member is back', {}, async ({ app, server }) => {
  await toSummary(app);
  await server.next({ path: pay, delay: 'released' });
  await app.press('Pay Now');
  await expect.poll(() => server.requests(pay)).toHaveLength(1);
  await app.leave();
  await server.release();
  await expect.poll(async () => (await server.requests(pay))[0]?.status).toBe(200);
  await app.wait(1);
  expect(await app.links()).toEqual([]);
  await app.comeBack();
  await opened(app);
  expect(await server.requests(status)).toEqual([]);
});

flow('asks at once about a payment without a page', {}, async ({ app, server }) => {
  await toSummary(app);
  await server.next({ path: pay, body: { data: { id: 'pr-1' } } });
  await server.next({ path: status, body: { data: { status: 'PENDING' } } });
  await app.press('Pay Now');
  await expectAlert(app, 'This payment is still pending.');
  await server.next({ path: status, body: { data: { status: 'SUCCEEDED' } } });
  await app.press('Pay Now');
  await app.see('Successful Transaction!');
  expect(await app.links()).toEqual([]);
});
