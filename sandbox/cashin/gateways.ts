/*
 * Opens cash-in payments by e-wallet or card and replies with the address of the page where the
 * member pays. The handlers only check the request and open the payment; the wallet is credited by
 * openCashInPayment's callback once it is paid. One flow adds a charge: the client asks for the
 * rates, then sends them back with the total, and the charge is worked out again before the
 * payment opens. Amounts are held in centavos throughout.
 */
import { formatPesos } from '../core/formats.ts';
import { refuse } from '../core/refusal.ts';
import { jsonPost } from '../core/routes.ts';
import {
  email,
  ipAddress as ip,
  matching,
  membersOwn,
  money,
  moneyInput,
  object,
  oneOf,
  optional,
  text,
  transpass,
  type Validator,
} from '../core/validators.ts';
import { pathOf } from '../shared/payPages.ts';
import { openCashInPayment, requireFlag, twoDecimals } from './common.ts';

const payerFields = {
  fname: text,
  lname: text,
  mname: optional(text),
  email: membersOwn('email'),
  phone: membersOwn('mobile'),
  mobile: membersOwn('mobile'),
  amount: moneyInput,
  transpass,
  currency: oneOf('PHP'),
  ip,
};

/**
 * The keys are also the accepted values of ewalletservice, so a wallet added here is accepted at
 * once, for members who have its flag.
 */
const flagOfWallet: Record<string, string> = {
  Gcash: 'paynamics_gcash',
  PYMY: 'paynamics_maya',
  ShopeePay: 'paynamics_shopee',
  GrabPay: 'paynamics_grab',
  'BSP Regulated Banks and E-wallets': 'paynamics_coins',
};

/**
 * Builds a schema from a list of names separated by spaces, all with the same validator:
 * "billing_" and "city" give billing_city. A double space in the list would add a field named by
 * the prefix alone.
 */
const fieldsLike = (prefix: string, names: string, kind: Validator<unknown>) =>
  Object.fromEntries(names.split(' ').map((name) => [prefix + name, kind]));

const address = (prefix: string) => ({
  ...fieldsLike(prefix, 'address1 address2 city country state', text),
  ...fieldsLike(prefix, 'zip', matching(/^\d{4}$/, 'must be four digits')),
});

/**
 * Payments above this amount are refused: by "/paynamics/card" with an error code, by the others
 * with code 200.
 */
const maxAmount = 100_000_00;
const overLimitReply = {
  response_advise: 'Transaction has failed.',
  response_message: 'The amount is above the limit of PHP 100,000.00.',
};

const cardType = oneOf('International', 'Local');
/**
 * 2.5 percent for local cards and 3.5 for the others, rounded to a centavo: 1,000.00 costs 25.00
 * or 35.00. The quote and the transaction must both use this function, or correct rates would be
 * refused.
 */
const chargeOf = (amount: number, type: string) =>
  Math.round(amount * (type === 'Local' ? 0.025 : 0.035));

export default [
  jsonPost(
    '/paynamics/wallet',
    { schema: { ...payerFields, ewalletservice: oneOf(...Object.keys(flagOfWallet)) } },
    ({ member, body: { amount, ewalletservice }, origin }) => {
      // The flag is checked before the amount, so a member without it gets that refusal whatever
      // the amount.
      requireFlag(member, flagOfWallet[ewalletservice] ?? '');
      if (amount < 20_00) refuse('Minimum amount is 20.');
      if (amount > maxAmount) return overLimitReply;
      return {
        payment_action_info: origin + pathOf(openCashInPayment('Paynamics', member, amount)),
        response_advise: 'Transaction is pending.',
      };
    },
  ),

  jsonPost(
    '/paynamics/card',
    {
      schema: {
        ...payerFields,
        cardservice: oneOf('creditcard'),
        ...address('billing_'),
        ...address('shipping_'),
      },
    },
    ({ member, body: { amount }, origin }) => {
      if (amount > maxAmount) refuse(overLimitReply.response_message);
      // No charge is passed, so the member pays exactly what the wallet receives.
      return { cc_info: origin + pathOf(openCashInPayment('Paynamics', member, amount)) };
    },
  ),

  jsonPost(
    '/cashinv2/wenzopay_rates_updated',
    { schema: { amount: moneyInput, cardType, session: text } },
    ({ body: { amount, cardType } }) => {
      if (amount < 1_00) refuse('Amount must not be less than 1.00');
      if (amount > 1_000_000_000_00) refuse(overLimitReply.response_message);
      // The amount is sent back as formatted text but the charge as a number in pesos, such as 25
      // for 1,000.00 on a local card.
      return { amount: formatPesos(amount), charge: chargeOf(amount, cardType) / 100, cardType };
    },
  ),

  jsonPost(
    '/cashinv2/create_wenzopay_transaction',
    {
      schema: {
        AMOUNT: twoDecimals,
        CUST_CITY: oneOf('Valenzuela'),
        CUST_COUNTRY: oneOf('Philippines'),
        CUST_EMAIL: email,
        ...fieldsLike('CUST_', 'NAME FIRST_NAME LAST_NAME', text),
        CUST_PHONE: matching(/^639\d{9}$/, 'must begin with 639'),
        ...fieldsLike(
          'CUST_SHIP_',
          'CITY COUNTRY NAME LAST_NAME FIRST_NAME PHONE STATE STREET_ADDRESS1 STREET_ADDRESS2 ZIP',
          oneOf(''),
        ),
        CUST_STATE: oneOf('NA'),
        CUST_STREET_ADDRESS1: oneOf('NA'),
        CUST_ZIP: oneOf('1445'),
        PRODUCT_DESC: oneOf('CASH IN'),
        transpass,
        rates: object({ amount: money, charge: money, cardType }),
        ip,
      },
    },
    ({ member, body: { AMOUNT, rates }, origin }) => {
      const { amount, charge } = rates;
      // The rates come from the client, so the charge is recomputed and the total compared:
      // 1,000.00 on a local card needs a charge of 25.00 and an AMOUNT of 1,025.00.
      if (charge !== chargeOf(amount, rates.cardType) || AMOUNT !== amount + charge)
        refuse('AMOUNT must be the amount plus the charge.');
      // The limit applies to the amount before the charge, so exactly 100,000.00 is accepted on a
      // local card although AMOUNT is then 102,500.00.
      if (amount > maxAmount) return overLimitReply;
      return { url: origin + pathOf(openCashInPayment('Wenzopay', member, amount, charge)) };
    },
  ),
];
