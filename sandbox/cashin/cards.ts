/*
 * Runs a card cash-in in steps: a card is registered for a price, the charge is quoted, the
 * payment is opened and its status is asked for. The id from the first step leads to the price in
 * cardsOf, and the id of the payment leads to its state in paymentsOf. Both maps are kept per
 * member, so an id works only for the member who got it. Amounts are whole centavos and become
 * pesos only in the quoted rates.
 */
import { randomUUID } from 'node:crypto';
import { checkLimits } from '../core/ledger.ts';
import { perMember } from '../core/members.ts';
import { consumeOtp } from '../core/otp.ts';
import { rawReply } from '../core/rawReply.ts';
import { refuse } from '../core/refusal.ts';
import { jsonPost } from '../core/routes.ts';
import {
  ipAddress as ip,
  matching,
  membersOwn,
  oneOf,
  text,
  transpass,
} from '../core/validators.ts';
import { cardStatuses, type OutsidePayment, pathOf } from '../shared/payPages.ts';
import { openCashInPayment, twoDecimals } from './common.ts';

const cardsOf = perMember(() => new Map<string, number>());
const paymentsOf = perMember(() => new Map<string, OutsidePayment>());

/**
 * Keyed by the first digit of the card number. The card_number pattern admits only 3, 4 and 5, so
 * the lookup always finds a name; a new network needs a change in both places.
 */
const networks: Record<string, string> = { 3: 'JCB', 4: 'VISA', 5: 'MASTERCARD' };

/**
 * A charge of 3.5 percent plus PHP 15.00, in centavos: for 1,000.00 it is 3500 + 1500 = 5000, or
 * 50.00.
 */
const chargeOf = (amount: number) => Math.round(amount * 0.035) + 15_00;

export default [
  jsonPost(
    '/cashin-v2/create_credit_card_info_xendit',
    {
      schema: {
        card_number: matching(
          /^[345]\d{14,15}$/,
          'must be the number of a JCB, Visa or Mastercard',
        ),
        expiry_month: matching(/^(0[1-9]|1[0-2])$/, 'must be a month'),
        expiry_year: matching(/^\d{4}$/, 'must be a year'),
        cvv: matching(/^\d{3}$/, 'must be three digits'),
        cardholder_name: text,
        email: membersOwn('email'),
        transpass,
        price: twoDecimals,
        session: text,
        card_type: oneOf('CREDIT CARD', 'DEBIT CARD'),
        ip,
      },
    },
    ({ member, body: { card_number: number, expiry_month, expiry_year, price, card_type } }) => {
      // Year and month have a fixed width, so comparing them as text follows the calendar. A card
      // stays valid through its expiry month, taken in UTC: 2031-03 passes in March 2031 and is
      // refused in April.
      if (`${expiry_year}-${expiry_month}` < new Date().toISOString().slice(0, 7))
        refuse('This card has expired.');
      checkLimits(price, 20_00, 700_000_00);
      // Only debit cards need an OTP. Coming after the expiry and limit checks, this leaves the
      // OTP unused when either of them refuses.
      if (card_type === 'DEBIT CARD') consumeOtp(member.regcode, 'bills payment');
      const id = `pm-${randomUUID()}`;
      cardsOf(member).set(id, price);
      const card_information = {
        country: 'PH',
        masked_card_number: `${number.slice(0, 6)}XXXXXX${number.slice(-4)}`,
        network: networks[number.charAt(0)],
      };
      return { id, card: { currency: 'PHP', card_information } };
    },
  ),

  jsonPost(
    '/cashin-v2/check_rates_credit_card_xendit',
    {
      schema: {
        channel: oneOf(...Object.values(networks)),
        amount: twoDecimals,
        country: oneOf('PH'),
        currency: oneOf('PHP'),
      },
    },
    ({ body: { amount } }) =>
      rawReply({ charge: chargeOf(amount) / 100, total: (amount + chargeOf(amount)) / 100 }),
  ),

  jsonPost(
    '/cashin-v2/pay_via_credit_card_xendit',
    { schema: { amount: twoDecimals, payment_method_id: text, ip } },
    ({ member, body, origin }) => {
      const price = cardsOf(member).get(body.payment_method_id) ?? refuse('Card not found.');
      // The request must send the total, while the price comes from the registration: a price of
      // 1,000.00 needs an amount of 1,050.00.
      if (body.amount !== price + chargeOf(price))
        refuse('amount must be the price plus the charge.');
      const payment = openCashInPayment('Card authentication', member, price, chargeOf(price));
      paymentsOf(member).set(payment.id, payment);
      return { id: payment.id, actions: [{ url: origin + pathOf(payment) }] };
    },
  ),

  jsonPost(
    '/cashin-v2/check_status_credit_card_xendit',
    { schema: { request_payment_id: text } },
    ({ member, body }) => {
      const payment =
        paymentsOf(member).get(body.request_payment_id) ?? refuse('Payment not found.');
      return { status: cardStatuses[payment.state] };
    },
  ),
];
