/*
 * Simulates an older style of accident insurance sale, with a plan list, rates, a purchase and a
 * public receipt page. The client must return the rates object unchanged when it buys, which ties
 * the payment to the quoted price. A purchase debits the member and then stores a receipt in
 * memory under the tracking number, where the receipt page finds it.
 */
import { isDeepStrictEqual } from 'node:util';
import { debit } from '../core/ledger.ts';
import { portalReceipt } from '../core/rawReply.ts';
import { refuse } from '../core/refusal.ts';
import { jsonGet, jsonPost, webGet } from '../core/routes.ts';
import {
  anything,
  day,
  email,
  ipAddress,
  matching,
  number,
  optional,
  text,
  transpass,
} from '../core/validators.ts';

const service = '/insurance/malayan';

/** Columns: name, sum insured and premium in pesos. */
const plans = (
  [
    ['Personal Accident Plus', '100,000', 500],
    ['Personal Accident Basic', '60,000', 300],
    ['Personal Accident Starter', null, 150],
  ] as const
).map(([productname, sum, premium], index) => ({
  id: index + 1,
  policynumber: `PA0010${index + 1}`,
  productname,
  description:
    sum &&
    `Pays up to PHP ${sum} for accidental death or disability, for one year. Burial assistance is 10% of that amount.`,
  premium,
}));

/**
 * In pesos, like the premiums; both are multiplied by 100 for the ledger.
 */
const fee = 15;

/**
 * A premium of 300 gives the amount '300' as text, but the charge 15 and the total 315 as numbers.
 * The purchase compares strictly, so these types and the null `promo` must survive the round trip.
 */
const ratesOf = (premium: number) => ({
  amount: String(premium),
  charge: fee,
  totalCharge: premium + fee,
  promo: null,
});

/**
 * Shared by all members, because the public receipt page looks receipts up by number alone.
 */
const receipts = new Map<string, Record<string, string>>();

const caller = { session: text, regcode: text };
/**
 * Refuses the letters a to z and ñ, and empty text. Digits, spaces and punctuation pass, which
 * addresses need.
 */
const capitals = matching(/^[^a-zñ]+$/, 'must be in capitals');

export default [
  jsonGet(`${service}/get_policy_number`, {}, () => plans.map(({ premium: _, ...plan }) => plan)),

  jsonPost(`${service}/get_rates`, { schema: { ...caller, policy: number } }, ({ body }) =>
    ratesOf((plans.find(({ id }) => id === body.policy) ?? refuse('Plan not found.')).premium),
  ),

  jsonPost(
    `${service}/proceed_transaction`,
    {
      schema: {
        ...caller,
        policy: text,
        lname: capitals,
        fname: capitals,
        mname: optional(capitals),
        dob: day,
        occupation: capitals,
        beneName: capitals,
        address: capitals,
        email,
        mobile: matching(/^\d{11}$/, 'must be eleven digits'),
        transpass,
        charge: anything,
        ip: ipAddress,
      },
    },
    ({ member, body }) => {
      // The purchase names the plan by its policy number, such as 'PA00102', whereas get_rates
      // takes the numeric id 2.
      const { premium, productname } =
        plans.find(({ policynumber }) => policynumber === body.policy) ??
        refuse('Policy not found.');
      if (!isDeepStrictEqual(body.charge, ratesOf(premium)))
        refuse('The price has changed. Please go back and try again.');
      const { trackingNumber } = debit(member, {
        type: 'insurance',
        amount: premium * 100,
        charge: fee * 100,
      });
      // Stored only after the debit, which supplies the number used as the key. For a premium of
      // 300 the total reads 'PHP 315.00'.
      receipts.set(trackingNumber, {
        'Transaction No.': trackingNumber,
        Plan: productname,
        Assured: `${body.fname} ${body.lname}`,
        Total: `PHP ${(premium + fee).toFixed(2)}`,
      });
      return {
        trackingNo: trackingNumber,
        ECOCGEN4Out: { ECOCGEN: { Ecocnumber: `MI-${trackingNumber.slice(2)}` } },
      };
    },
  ),

  webGet('/portal/malayan_receipt/:number', { isPublic: true }, ({ params }) =>
    portalReceipt(
      'Malayan Receipt',
      receipts.get(params.number) ?? refuse('Policy not found.', 404),
    ),
  ),
];
