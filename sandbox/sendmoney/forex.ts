import { stamp } from '../core/formats.ts';
import { address, type Kind, money, number, oneOf, text } from '../core/kinds.ts';
import { give, pay } from '../core/ledger.ts';
import { type Member, memberByCode } from '../core/members.ts';
import { refuse } from '../core/refusal.ts';
import { action } from '../core/routes.ts';
import { forexRates } from '../shared/forexRates.ts';
import { spendSmsCheck } from '../shared/transactionOtp.ts';

type Currency = keyof typeof forexRates;

const names: Record<Currency, string> = {
  SGD: 'Singapore Dollar',
  AED: 'UAE Dirham',
  QAR: 'Qatari Riyal',
  HKD: 'Hong Kong Dollar',
  USD: 'US Dollar',
  MYR: 'Malaysian Ringgit',
};

/** In pesos. */
const brackets = [
  { start_amount: 0.01, end_amount: 1000, service_charge: 30 },
  { start_amount: 1000.01, end_amount: 5000, service_charge: 75 },
  { start_amount: 5000.01, end_amount: 50_000, service_charge: 150 },
];

/** Amounts come as they were typed, also "12." and ".5"; gives cents. */
const amount: Kind<number> = (value) =>
  number(value) > 0 ? money(number(value)) : refuse('Invalid amount.');

function receiverOf(regcode: string, sender: Member) {
  const receiver = memberByCode(regcode) ?? refuse('Receiver not found.');
  return receiver === sender ? refuse('You cannot send to your own account.') : receiver;
}

const fundRequest = (name: string, wallet: Currency, asksSms: boolean) =>
  action(
    `kzr_funding_service/${name}_fundrequest`,
    { sign: 'transaction', takes: { session: text, d_regcode: text, amount, ip: address } },
    ({ member, body }) => {
      const receiver = receiverOf(body.d_regcode, member);
      if (asksSms) spendSmsCheck(member);
      const order = { type: `${wallet} fund transfer`, amount: body.amount, wallet };
      const { trackingNumber, balanceAfter } = pay(member, order);
      give(receiver, { ...order, trackingNumber });
      return { M: 'Fund transfer successful.', TN: trackingNumber, [wallet]: balanceAfter };
    },
  );

const source = oneOf('AED', 'HKD', 'MYR');
const transfer = { amount, currency: source, sourcetype: oneOf('Cash', 'Deposit') };

/** The client hands over the fees with the amount, in its currency: no wallet pays them. */
function transferOf({ amount, currency }: { amount: number; currency: Currency }) {
  const rate = forexRates[currency];
  const pesos = Math.round((amount * Math.round(rate * 10_000)) / 10_000);
  const bracket =
    brackets.find(({ end_amount }) => pesos <= end_amount * 100) ??
    refuse('The amount is above the limit of a transfer.');
  return { pesos, fees: { sysfee: 2, charge: (bracket.service_charge / rate).toFixed(2) } };
}

const conversion = { amount, currency: oneOf('SGD', 'AED', 'QAR', 'HKD') };

const centsOf = ({ amount, currency }: { amount: number; currency: Currency }) =>
  Math.round(amount / forexRates[currency]) || refuse('The amount is too small.');

export default [
  action('kzr_wenzo_service/get_foreign_exchange_rate', {}, () => ({
    T_DATA: Object.entries(forexRates).map(([code, rate], place) => ({
      ids: place + 1,
      currency: `${names[code as Currency]} (${code})`,
      rate: rate.toFixed(4),
      datetime: stamp(),
    })),
  })),

  fundRequest('sgd', 'SGD', true),
  fundRequest('stand_in_aed', 'AED', false),
  fundRequest('qatar', 'QAR', true),
  fundRequest('hkd', 'HKD', true),
  fundRequest('myr', 'MYR', false),

  action(
    'kzr_wenzo_service/forexwenzo_currencyrates',
    { sign: 'session', takes: { session: text, amount: number, currency: source } },
    ({ body }) => ({ R: forexRates[body.currency], INFO: brackets }),
  ),
  action(
    'kzr_wenzo_service/forexwenzo_rates',
    { sign: 'session', takes: transfer },
    ({ body }) => transferOf(body).fees,
  ),
  action(
    'kzr_wenzo_service/forextransfer_to_wenzo_confirm_latest',
    { sign: 'transaction', takes: { ...transfer, clientregcode: text, ip: address } },
    ({ member, body }) => {
      const receiver = receiverOf(body.clientregcode, member);
      const order = { type: 'forex transfer', amount: transferOf(body).pesos };
      const { trackingNumber } = pay(member, order);
      give(receiver, { ...order, trackingNumber });
      return { TN: trackingNumber };
    },
  ),

  action(
    'kzr_wenzo_service/wenzo_to_forextrade_new',
    { sign: 'session', takes: conversion },
    ({ member: { wallets }, body }) => {
      if (body.amount > wallets.Wallet) refuse('Insufficient balance.');
      return {
        M: 'Rate verified.',
        C: body.currency,
        R: forexRates[body.currency],
        WZ: (wallets.Wallet - body.amount) / 100,
        FA: (wallets[body.currency] + centsOf(body)) / 100,
      };
    },
  ),
  action(
    'kzr_wenzo_service/wenzo_to_forextrade_confirm_new',
    { sign: 'transaction', takes: { ...conversion, ip: address } },
    ({ member, body }) => {
      const type = 'wenzo conversion';
      const { trackingNumber } = pay(member, { type, amount: body.amount, code: 'bills payment' });
      give(member, { type, amount: centsOf(body), wallet: body.currency, trackingNumber });
      return { M: 'Conversion successful.', TN: trackingNumber };
    },
  ),
];
