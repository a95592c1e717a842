/*
 * Moves money in three ways: between two members' wallets in one currency, from an agent's peso
 * wallet to a customer in exchange for foreign cash, and from a member's peso wallet into their
 * own foreign one. Each way debits first and gives the debit's tracking number to the credit, so
 * both ledger entries share it. Rates are pesos per foreign unit: converting to pesos multiplies
 * and converting from pesos divides. The rate routes calculate and check but move nothing.
 */
import { manilaDateTime } from '../core/formats.ts';
import { credit, debit } from '../core/ledger.ts';
import { type Member, memberByCode } from '../core/members.ts';
import { refuse } from '../core/refusal.ts';
import { action } from '../core/routes.ts';
import { ipAddress, money, number, oneOf, text, type Validator } from '../core/validators.ts';
import { forexRates } from '../shared/forexRates.ts';
import { consumeTransferOtp } from '../shared/transactionOtp.ts';

type Currency = keyof typeof forexRates;

const names: Record<Currency, string> = {
  SGD: 'Singapore Dollar',
  AED: 'UAE Dirham',
  QAR: 'Qatari Riyal',
  HKD: 'Hong Kong Dollar',
  USD: 'US Dollar',
  MYR: 'Malaysian Ringgit',
};

/** All amounts are in pesos. */
const brackets = [
  { start_amount: 0.01, end_amount: 1000, service_charge: 30 },
  { start_amount: 1000.01, end_amount: 5000, service_charge: 75 },
  { start_amount: 5000.01, end_amount: 50_000, service_charge: 150 },
];

/** An amount as the member typed it, also "12." or ".5". Returns cents. */
const amount: Validator<number> = (value) =>
  number(value) > 0 ? money(number(value)) : refuse('Invalid amount.');

function receiverOf(regcode: string, sender: Member) {
  const receiver = memberByCode(regcode) ?? refuse('Receiver not found.');
  // The members are compared as objects, so the check works however the code was typed, as long as
  // it leads to the same member.
  return receiver === sender ? refuse('You cannot send to your own account.') : receiver;
}

const fundRequest = (name: string, wallet: Currency, needsSms: boolean) =>
  action(
    `kzr_funding_service/${name}_fundrequest`,
    { sign: 'transaction', schema: { session: text, d_regcode: text, amount, ip: ipAddress } },
    ({ member, body }) => {
      const receiver = receiverOf(body.d_regcode, member);
      // Follows the receiver check, so a wrong code for the receiver does not use up the OTP.
      if (needsSms) consumeTransferOtp(member);
      // Debit and credit use this same order, so the amount and the wallet cannot differ between
      // the two sides.
      const order = { type: `${wallet} fund transfer`, amount: body.amount, wallet };
      const { trackingNumber, balanceAfter } = debit(member, order);
      credit(receiver, { ...order, trackingNumber });
      // The sender's new balance is returned under the currency code as its key, such as SGD.
      return { M: 'Fund transfer successful.', TN: trackingNumber, [wallet]: balanceAfter };
    },
  );

const sourceCurrency = oneOf('AED', 'HKD', 'MYR');
const transferFields = { amount, currency: sourceCurrency, sourcetype: oneOf('Cash', 'Deposit') };

/**
 * The customer pays amount and fees to the agent in this currency. The agent's wallet pays only the
 * amount, in pesos.
 */
function transferOf({ amount, currency }: { amount: number; currency: Currency }) {
  const rate = forexRates[currency];
  // The rate is first turned into whole ten-thousandths, so only the final division can leave a
  // fraction. With a rate of 15.1234, 100.00 gives 10_000 * 151_234 / 10_000 = 151_234 centavos,
  // or 1,512.34 pesos.
  const pesos = Math.round((amount * Math.round(rate * 10_000)) / 10_000);
  // The brackets are in pesos and the amount in centavos, hence the factor of 100. Only end_amount
  // is read, so the brackets must stay in ascending order: 151_234 is above 100_000 but within
  // 500_000 and falls in the second one.
  const bracket =
    brackets.find(({ end_amount }) => pesos <= end_amount * 100) ??
    refuse('The amount is above the transfer limit.');
  // The bracket's peso charge is converted to the customer's currency: 75 / 15.1234 gives "4.96".
  // It is text with two decimals, while sysfee is a number.
  return { pesos, fees: { sysfee: 2, charge: (bracket.service_charge / rate).toFixed(2) } };
}

const conversionFields = { amount, currency: oneOf('SGD', 'AED', 'QAR', 'HKD') };

/**
 * Turns centavos into cents of the currency. At a rate of 40, 1_000 centavos give 25 cents, while
 * 10 centavos round to 0, which `||` treats as too small.
 */
const centsOf = ({ amount, currency }: { amount: number; currency: Currency }) =>
  Math.round(amount / forexRates[currency]) || refuse('The amount is too small.');

export default [
  action('kzr_wenzo_service/get_foreign_exchange_rate', {}, () => ({
    T_DATA: Object.entries(forexRates).map(([code, rate], index) => ({
      ids: index + 1,
      currency: `${names[code as Currency]} (${code})`,
      rate: rate.toFixed(4),
      datetime: manilaDateTime(),
    })),
  })),

  fundRequest('sgd', 'SGD', true),
  fundRequest('sandbox_aed', 'AED', false),
  fundRequest('qatar', 'QAR', true),
  fundRequest('hkd', 'HKD', true),
  fundRequest('myr', 'MYR', false),

  action(
    'kzr_wenzo_service/forexwenzo_currencyrates',
    { sign: 'session', schema: { session: text, amount: number, currency: sourceCurrency } },
    ({ body }) => ({ R: forexRates[body.currency], INFO: brackets }),
  ),
  action(
    'kzr_wenzo_service/forexwenzo_rates',
    { sign: 'session', schema: transferFields },
    ({ body }) => transferOf(body).fees,
  ),
  action(
    'kzr_wenzo_service/forextransfer_to_wenzo_confirm_latest',
    { sign: 'transaction', schema: { ...transferFields, clientregcode: text, ip: ipAddress } },
    ({ member, body }) => {
      const receiver = receiverOf(body.clientregcode, member);
      // Uses only the peso amount, as the fees are not part of the wallet transfer. transferOf
      // also refuses an amount above the last bracket here, before any debit.
      const order = { type: 'forex transfer', amount: transferOf(body).pesos };
      const { trackingNumber } = debit(member, order);
      credit(receiver, { ...order, trackingNumber });
      return { TN: trackingNumber };
    },
  ),

  action(
    'kzr_wenzo_service/wenzo_to_forextrade_new',
    { sign: 'session', schema: conversionFields },
    ({ member: { wallets }, body }) => {
      // The amount is in peso centavos, whatever currency was chosen.
      if (body.amount > wallets.Wallet) refuse('Insufficient balance.');
      // Only a preview: WZ is the peso balance and FA the foreign balance as they would be after
      // the conversion. The confirm route calculates the amount again and does not use these
      // values.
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
    { sign: 'transaction', schema: { ...conversionFields, ip: ipAddress } },
    ({ member, body }) => {
      const type = 'wenzo conversion';
      const { trackingNumber } = debit(member, {
        type,
        amount: body.amount,
        otpPurpose: 'bills payment',
      });
      // The two sides differ in unit: the debit took peso centavos, and this adds cents of the
      // chosen currency to that currency's wallet.
      credit(member, { type, amount: centsOf(body), wallet: body.currency, trackingNumber });
      return { M: 'Conversion successful.', TN: trackingNumber };
    },
  ),
];
