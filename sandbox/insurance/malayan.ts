/*
 * Simulates the sale of personal accident policies, with a list of options, the rates of a policy
 * and the purchase. The full set of policies is built at load from five sums and three periods,
 * and requests only look it up. The client picks an option, asks for the rates by policy number,
 * and sends amount and charge back with the purchase, where they are compared with the table
 * before the debit.
 */
import { regions } from '../../src/shared/places/regions.ts';
import { debit } from '../core/ledger.ts';
import { refuse } from '../core/refusal.ts';
import { jsonGet, jsonPost } from '../core/routes.ts';
import {
  day,
  email,
  ipAddress,
  matching,
  number,
  object,
  oneOf,
  optional,
  text,
  transpass,
} from '../core/validators.ts';

const service = '/insurance/malayan/v2';

/**
 * The position in this list gives the option number and is part of each policy's id and number, so
 * add new sums at the end to keep the existing ones.
 */
const sums = [100_000, 60_000, 50_000, 40_000, 25_000];

/** Columns: id, name and share of the sum insured. Not sorted by id. */
const benefits = [
  ['10', 'Fire Cash Assistance', 0.1],
  ['1', 'Accidental Death', 1],
  ['2', 'Total Permanent Disability (accidental cause)', 1],
  ['4', 'Burial Expenses Benefit (following accidental death)', 0.1],
] as const;

/** Columns: months, and the premium in pesos for a sum of 100,000. */
const periods = [
  [3, 200],
  [6, 360],
  [12, 620],
];

/**
 * Makes 15 policies, and scales each premium from the price for 100,000. The sum 60,000 for 6
 * months is option 2, with id 206, number 'PA-2-6' and premium 360 * 60,000 / 100,000 = 216. The
 * premium is sent as text, while `srp` carries the same value as a number.
 */
const policies = sums.flatMap((sum, index) =>
  periods.map(([months, price]) => ({
    id: (index + 1) * 100 + months,
    option_number: index + 1,
    duration: String(months),
    policynumber: `PA-${index + 1}-${months}`,
    premium: String((price * sum) / 100_000),
    srp: (price * sum) / 100_000,
    option: {
      coverages: benefits.map(([id, coverage_name, share]) => ({
        id,
        coverage_name,
        amount: sum * share,
      })),
    },
  })),
);

const policyOf = (given: string) =>
  policies.find(({ policynumber }) => policynumber === given) ?? refuse('Policy not found.');

/**
 * In pesos. The last three add up to the charge: 8 + 3 + 1 = 12.
 */
const terms = { discount: 20, charge: 12, outletNet: 8, netRevenue: 3, grossPerUnilevel: 1 };

const names = { firstname: text, middlename: optional(text), lastname: text };

export default [
  jsonGet(`${service}/get_options_count`, {}, () => ({ count: String(sums.length) })),

  jsonGet(`${service}/get_policies`, { schema: { option_number: number } }, ({ body }) =>
    policies.filter(({ option_number }) => option_number === body.option_number),
  ),

  jsonPost(`${service}/get_rates`, { schema: { regcode: text, policy: text } }, ({ body }) => ({
    amount: policyOf(body.policy).premium,
    ...terms,
  })),

  jsonPost(
    `${service}/proceed_transaction`,
    {
      schema: {
        policy: text,
        regcode: text,
        transpass,
        personal_details: object({
          ...names,
          dateofbirth: day,
          occupation: text,
          email,
          mobilenumber: matching(/^\d{11}$/, 'must be eleven digits'),
          region: oneOf(...regions.map(({ name }) => name)),
          province: text,
          city: text,
          unit: text,
          zipcode: matching(/^\d{4}$/, 'must be four digits'),
        }),
        beneficiary: object({ ...names, relationship: text }),
        charge: object({
          amount: number,
          charge: number,
          outletNet: number,
          netRevenue: number,
          grossPerUnilevel: number,
        }),
        ip: ipAddress,
      },
    },
    ({ member, body }) => {
      const premium = Number(policyOf(body.policy).premium);
      const { amount, charge } = body.charge;
      // If the app couldn't load the rates, it pays the premium without discount and fee.
      const hasRates = charge === terms.charge;
      // The amount must be the full premium, before the discount. The charge may only be 12 or 0,
      // and it decides below whether the discount applies.
      if (amount !== premium || !(hasRates || charge === 0))
        refuse('The price has changed. Please go back and try again.');
      // For a premium of 216 with rates, the ledger gets an amount of (216 - 20) * 100 = 19,600
      // centavos and a charge of 1,200. With a charge of 0 it gets 21,600 and no charge.
      const { trackingNumber } = debit(member, {
        type: 'insurance',
        amount: (premium - (hasRates ? terms.discount : 0)) * 100,
        charge: charge * 100,
        otpPurpose: 'bills payment',
      });
      return {
        status: 'SUCCESS',
        trackingNo: trackingNumber,
        ecoc_number: `ECOC-${trackingNumber.slice(2)}`,
      };
    },
  ),
];
