import type { App } from '../core/app';
import { expect, flow } from '../core/flow';
import { completeOtp, expectAlert, walletBalance } from '../core/steps';
import { expectDeclined, openedLink, openHub, payPageLink, tile } from './steps';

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
  await expectDeclined(window, record, 'Continue');
  await app.seeField('Card Number', number);
  await app.press('Continue');

  await app.see('353011XXXXXX0000', 'PHP 50.00', 'PHP 1,050.00');
  await app.returnToForeground();
  await expectDeclined(window, pay, 'Pay Now');
  await app.returnToForeground();
  await app.pressTwice('Pay Now');
  const page = await openedLink(app);
  await app.press('Pay Now');
  expect(await openedLink(app, 2)).toBe(page);
  expect(await server.requests(pay)).toHaveLength(2);
  expect(await server.requests(status)).toEqual([]);
  expect((await fetch(page.replace('1050.00', '1.00'))).status).toBe(400);
  expect((await fetch(page.replace('digest=', 'digest=0'))).status).toBe(400);

  // An earlier status check that ends late must not replace the newer status.
  await server.interceptNext({
    path: status,
    delay: 'untilReleased',
    body: { data: { status: 'REQUIRES_ACTION' } },
  });
  await app.returnToForeground();
  await expect.poll(() => server.requests(status)).toHaveLength(1);
  await fetch(await payPageLink(page, 'Pay'));
  await app.returnToForeground();
  await app.see('Successful Transaction!');
  await server.releaseRequests();
  await expect.poll(async () => (await server.requests(status))[0]?.status).toBe(200);
  await app.see('Successful Transaction!');
  expect(await server.requests(status)).toHaveLength(2);
  for (const secret of [number, 'Secret#1']) expect(await app.savedStore()).not.toContain(secret);
  await app.press('Confirm');
  await app.seeRoute('Home');
  await app.see('11,000.00');
});

flow('asks for an OTP for a debit card, and shows a failure', {}, async ({ app, server }) => {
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
  await completeOtp(app);
  await app.seeRoute('DebitSummary');
  expect(await server.requests(record)).toMatchObject([
    { fields: { price: '20.50', card_type: 'DEBIT CARD' } },
  ]);
  await app.press('Pay Now');
  await fetch(await payPageLink(await openedLink(app), 'Fail'));
  await app.returnToForeground();
  await app.see('Transaction Failed!');
  expect(await walletBalance(server)).toBe(10_000);
});

flow('pays nothing before the fee is known', {}, async ({ app, server }) => {
  await server.interceptNext({ path: rates, body: { code: 400, message: 'Declined' } });
  await toSummary(app);
  await expectAlert(app, 'Declined');
  await server.interceptNext({ path: rates, body: { total: 1050, charge: 'n/a' } });
  await app.press('Pay Now');
  await expectAlert(app, 'SERVER ERROR!');
  await app.press('Pay Now');
  await app.see('PHP 1,050.00');
  expect(await server.requests(pay)).toEqual([]);

  await server.interceptNext({ path: pay, body: { code: 200, data: {} } });
  await app.press('Pay Now');
  await expectAlert(app, 'this payment may have gone through');
  await app.press('Pay Now');
  await app.press('No');
  await app.press('Pay Now');
  await app.press('Yes');
  await fetch(await payPageLink(await openedLink(app), 'Cancel'));
  await server.interceptNext({
    path: status,
    status: 503,
    body: { code: 503, message: 'Try later.' },
  });
  // The app doesn't check the payment's status while another screen covers the summary.
  await app.open('HotelNavigator');
  await app.returnToForeground();
  await app.see('For manual booking');
  await app.back();
  await app.returnToForeground();
  await expectAlert(app, 'Try later.');
  await app.returnToForeground();
  await app.see('Transaction Cancelled!');
});

flow('opens the payment page when the member returns', {}, async ({ app, server }) => {
  await toSummary(app);
  await server.interceptNext({ path: pay, delay: 'untilReleased' });
  await app.press('Pay Now');
  await expect.poll(() => server.requests(pay)).toHaveLength(1);
  await app.goToBackground();
  await server.releaseRequests();
  await expect.poll(async () => (await server.requests(pay))[0]?.status).toBe(200);
  await app.advanceTime(1);
  expect(await app.openedLinks()).toEqual([]);
  await app.returnToForeground();
  await openedLink(app);
  expect(await server.requests(status)).toEqual([]);
});

flow('checks the status at once if there is no payment page', {}, async ({ app, server }) => {
  await toSummary(app);
  await server.interceptNext({ path: pay, body: { data: { id: 'pr-1' } } });
  await server.interceptNext({ path: status, body: { data: { status: 'PENDING' } } });
  await app.press('Pay Now');
  await expectAlert(app, 'This payment is still pending.');
  await server.interceptNext({ path: status, body: { data: { status: 'SUCCEEDED' } } });
  await app.press('Pay Now');
  await app.see('Successful Transaction!');
  expect(await app.openedLinks()).toEqual([]);
});
