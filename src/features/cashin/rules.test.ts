import { createHash } from 'node:crypto';
import { expect, test } from 'vitest';
import { settings } from '@/core/settings.generated';
import { slipFolder } from './bank/accounts';
import { cardAmountRules, isExpired } from './cards/rules';
import {
  channelGroups,
  inquiryMessage,
  notesOf,
  paymentPageOf,
  paymentsOf,
  withinLimits,
} from './dragonpay/rules';
import { GetPaymentChannel, wenzopayOrder } from './gateways/rules';

const range = 'Amount should be ₱50.00 - ₱1000';

test.each([
  ['50', false],
  ['1000.', false],
  ['200', false],
  ['49.99', range],
  ['1000.01', range],
  ['.', range],
])('the limits of a channel for the amount %s', (amount, message) => {
  expect(withinLimits({ minAmount: '50.00', maxAmount: 1000 })(amount, {})).toBe(message);
});

test('a limit that is not a number is ignored', () => {
  expect(withinLimits({ minAmount: 'none' })('9999999', {})).toBe(false);
});

test.each([
  ['20', undefined],
  ['700000', undefined],
  ['19.99', 'Minimum amount is Php 20.'],
  ['.', 'Minimum amount is Php 20.'],
  ['700000.01', 'Maximum amount is Php 700,000.'],
])('the limits of a card for the amount %s', (amount, message) => {
  expect(cardAmountRules.map((rule) => rule(amount, {})).find(Boolean)).toBe(message);
});

test.each([
  ['2030', '06', false],
  ['2031', '01', false],
  ['2030', '05', true],
  ['2029', '12', true],
  ['2023', undefined, false],
])('in June 2030 a card of %s/%s has expired: %s', (year, month, expired) => {
  expect(isExpired({ year, month }, new Date(2030, 5, 30))).toBe(expired);
});

test('unknown categories come first, the known ones in their fixed order', () => {
  const categories = [undefined, 'OVER-THE-COUNTER', 'ZED', 'ONLINE BANKING', 'ALPHA', 'OTHERS'];
  const groups = channelGroups(categories.map((category) => ({ category })));
  expect(groups.map(({ title, items }) => `${title} ${items.length}`)).toEqual([
    'Zed 1',
    'Alpha 1',
    'Online banking 1',
    'Over-the-counter 1',
    'Others 2',
  ]);
});

test.each([
  [{ S: 201, TxnId: 'T1', Msg: 'Paid.' }, 'Txn ID: T1\nPaid.'],
  [{ S: 201, Msg: '' }, 'Txn ID: T0'],
  [{ S: 1, M: 'Not known yet.' }, 'Not known yet.'],
  [{ S: 1, M: [{ status: 'F' }] }, 'Txn ID: T0'],
])('an inquiry about T0 answered with %j', (answer, text) => {
  expect(inquiryMessage(answer, 'T0')).toBe(text);
});

test('notes lose only their HTML tags', () => {
  expect(notesOf({ remarks: '<b>Fee</b> if < 100\nor > 900' })).toBe('Fee if < 100\nor > 900');
});

test.each([
  [15, '115.00'],
  ['0.10', '100.10'],
  [undefined, '100.00'],
  ['n/a', '100.00'],
])('with the charge %s the payment page asks for %s', (charge, total) => {
  const order = { txnid: 'T1', amount: '100', email: 'a+b&c@x.ph', procId: 'ISLA' };
  const digest = createHash('sha1')
    .update(`DRLT:T1:${total}:PHP:PAYMENT:a+b&c@x.ph:${settings.dragonpayPassKey}`)
    .digest('hex');
  expect(paymentPageOf(order, charge).split('/Pay.aspx?')[1]).toBe(
    `merchantid=DRLT&txnid=T1&amount=${total}&ccy=PHP&description=PAYMENT&email=a%2Bb%26c@x.ph&digest=${digest}&procId=ISLA`,
  );
});

test('only records with an amount count as payments', () => {
  const page = { S: 1, total_pages: 2, last: { amount: 3 }, 1: { amount: '2' }, 0: { amount: '' } };
  expect(paymentsOf(page)).toEqual([{ amount: '2' }, { amount: 3 }]);
});

test.each([
  ['09171234567', '639171234567'],
  ['+639171234567', '639171234567'],
  ['639171234567', '639171234567'],
  ['+6591234567', '+6591234567'],
])('Wenzopay gets the number %s as %s', (MOBILE, CUST_PHONE) => {
  const order = wenzopayOrder({ amount: '500', charge: 17.5 }, { MOBILE });
  expect(order).toMatchObject({ CUST_PHONE, AMOUNT: '517.50' });
});

test('Maya and Coins have their own codes', () => {
  expect(['Maya', 'Coins', 'Gcash'].map(GetPaymentChannel)).toEqual([
    'PYMY',
    'BSP Regulated Banks and E-wallets',
    'Gcash',
  ]);
});

test("the slips' folder contains a login only if one is set", () => {
  const store = { ...settings, slipStoreHost: 'h', slipStoreUser: '', slipStorePassword: '' };
  expect(slipFolder(store)).toBe('ftp://h:800/Fund_Request/');
  expect(slipFolder({ ...store, slipStoreUser: 'u', slipStorePassword: 'p' })).toBe(
    'ftp://u:p@h:800/Fund_Request/',
  );
});
