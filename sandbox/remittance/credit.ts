/*
 * Sends wallet money to banks and e-wallets: lists the channels of a category, quotes the charge
 * and then posts the cashout. The quote and the cashout both go through channelFor, so they apply
 * the same limits and charge. The cashout must send back the quoted figures and is refused if they
 * differ. Categories hold pesos, while amounts from requests are centavos.
 */
import { checkLimits, debit } from '../core/ledger.ts';
import { rawReply } from '../core/rawReply.ts';
import { refuse } from '../core/refusal.ts';
import { jsonPost } from '../core/routes.ts';
import {
  digits,
  ipAddress,
  money,
  moneyInput,
  oneOf,
  text,
  transpass,
} from '../core/validators.ts';

/** Charges and maximums are in pesos. */
const categories = {
  BANK: { quoteCategory: 'BANK', serviceCharge: 10, maximum: 200_000_000 },
  EWALLET: { quoteCategory: 'E-WALLETS', serviceCharge: 15, maximum: 50_000 },
};

/**
 * as const keeps the category names as literal types, which lets them index categories. Each
 * channel takes its maximum from there, so a limit is changed in one place.
 */
const channels = (
  [
    ['BANK', 'PH_AIB', 'Al-Amanah Islamic Investment Bank'],
    ['BANK', 'PH_ABP', 'AllBank Inc.'],
    ['BANK', 'PH_BTB', 'Bantay Trust Bank'],
    ['BANK', 'PH_HSB', 'Habagat Savings Bank'],
    ['BANK', 'PH_LRB', 'Luntian Rural Bank of the Visayas'],
    ['BANK', 'PH_SCB', 'Silangan Commercial Bank'],
    ['EWALLET', 'PH_BRY', 'Barya Wallet'],
    ['EWALLET', 'PH_PTK', 'Pitaka'],
    ['EWALLET', 'PH_SKL', 'Sukli Pay'],
  ] as const
).map(([channel_category, channel_code, channel_name]) => ({
  channel_code,
  channel_category,
  channel_name,
  currency: 'PHP',
  amount_limits: {
    minimum: 1,
    maximum: categories[channel_category].maximum,
    minimum_increment: 0.01,
  },
}));

/**
 * Sent with each quote, and the cashout schema demands the same three values back under other
 * names: income, compincome and unilvl.
 */
const shares = { unilevel_allocation: 1.5, net_revenue: 4, gross_per_unilevel: 0.25 };

/** `amount` is in centavos. */
function channelFor(code: string, amount: number) {
  const channel =
    channels.find((each) => each.channel_code === code) ?? refuse('Channel not found.');
  const { minimum, maximum } = channel.amount_limits;
  // Limits are converted from pesos to centavos to match amount: the e-wallet maximum of 50,000
  // becomes 5,000,000.
  checkLimits(amount, minimum * 100, maximum * 100);
  // Merges the category into the channel, so callers can read serviceCharge and quoteCategory from
  // one object.
  return { ...channel, ...categories[channel.channel_category] };
}

const caller = { regcode: text, session: text, ip: ipAddress };

export default [
  jsonPost(
    '/cashoutv2/get_xendit_payment_channel',
    { schema: { currency: oneOf('PHP'), channel_category: oneOf('BANK', 'EWALLET') } },
    ({ body }) => channels.filter((each) => each.channel_category === body.channel_category),
  ),

  jsonPost(
    '/cashoutv2/get_xendit_cashout_rates',
    { schema: { ...caller, amount: moneyInput, category: text, channel: text } },
    ({ body }) => {
      const { quoteCategory, serviceCharge } = channelFor(body.channel, body.amount);
      // The quote names the category by quoteCategory, E-WALLETS, whereas the cashout compares
      // trans_type with channel_category, EWALLET. The two spellings are not interchangeable.
      if (body.category !== quoteCategory) refuse('The channel does not belong to this category.');
      return { serviceCharge, ...shares };
    },
  ),

  jsonPost(
    '/cashoutv2/create_xendit_cashout',
    {
      schema: {
        ...caller,
        channel_code: text,
        account_holder_name: text,
        account_number: digits,
        amount: moneyInput,
        currency: oneOf('PHP'),
        trans_type: text,
        transpass,
        charge: money,
        income: oneOf(shares.unilevel_allocation),
        compincome: oneOf(shares.net_revenue),
        unilvl: oneOf(shares.gross_per_unilevel),
      },
    },
    ({ member, body: { amount, charge, ...body } }) => {
      // Looks the channel up and checks the limits afresh, so the cashout does not depend on an
      // earlier quote.
      const channel = channelFor(body.channel_code, amount);
      if (body.trans_type !== channel.channel_category)
        refuse('The channel does not belong to this category.');
      // charge arrives in centavos: a bank's 10 pesos must come in as 1000.
      if (charge !== channel.serviceCharge * 100) refuse('charge does not match the quote.');
      // Account numbers starting with four zeros play the unknown account. The reply still has
      // code 200 but lacks data, and returning before the debit leaves the wallet untouched.
      if (body.account_number.startsWith('0000'))
        return rawReply({ code: 200, message: 'We could not find this account.' });
      // The ledger's tracking number doubles as the reference_id in the reply.
      const { trackingNumber } = debit(member, { type: 'credit to bank', amount, charge });
      const data = { reference_id: trackingNumber };
      return rawReply({ code: 200, message: 'Transaction has been posted.', data });
    },
  ),
];
