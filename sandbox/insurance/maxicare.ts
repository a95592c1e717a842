/*
 * Simulates the sale of prepaid health cards: a product list, the details of one product and the
 * purchase. All the texts and codes of a card are derived from one row when the module loads, for
 * instance 'MX001' and 'PLAN60K' from value 1 and limit 60,000. The client copies name, codes and
 * price from the details into the purchase, which must agree with the card before the member is
 * debited.
 */
import { settings } from '../../src/core/settings.generated.ts';
import { debit } from '../core/ledger.ts';
import { refuse } from '../core/refusal.ts';
import { action, mobileAction } from '../core/routes.ts';
import { day, email, ipAddress, matching, oneOf, text } from '../core/validators.ts';

/** The service writes line breaks as a backslash and an "n". */
const lines = (...points: string[]) => points.map((point) => `• ${point}`).join('\\n');

/** Columns: value, name, price, yearly limit in pesos, and whether hospital stays are covered. */
const cards = (
  [
    [1, 'Maxi Titanium', '2499', 60_000, true],
    ['4', 'Maxi Platinum', '3999.50', 100_000, true],
    [5, 'Prima Silver', '999', 15_000, false],
    ['6', 'Prima Gold', '12999', 40_000, false],
    [7, 'E-Ready Platinum', '1149', 25_000, true],
    [8, 'E-Ready Titanium', '799', 15_000, true],
    [11, 'Family Dental and Eye Care Voucher', '650', 5_000, false],
  ] as const
).map(([value, name, price, limit, hasStay]) => ({
  value,
  name,
  price,
  service: 'MAXICARE',
  product_code: `MX${String(value).padStart(3, '0')}`,
  plan_code: `PLAN${limit / 1000}K`,
  highlights: lines(
    `Up to PHP ${limit.toLocaleString('en')} for one year`,
    'No medical examination is needed',
  ),
  coverage:
    'Care at accredited clinics and hospitals all over the country, from the seventh day after the card was registered.',
  includes: lines(
    "Doctors' fees",
    'Laboratory tests and X-rays that a doctor orders',
    'Medicines that are given during the treatment',
  ),
  inpatient_coverage: hasStay ? lines('A bed in a shared room', 'Use of the operating room') : null,
  excludes: lines('Medicines to take home', 'Care outside the Philippines'),
  additional_benefits: hasStay ? 'Advice from a nurse by phone, day and night.' : null,
  exclusions_and_limitations: lines(
    'Conditions that were known or treated in the twelve months before the purchase, and their complications',
    'Injuries from dangerous sports, such as:\\n\\tdiving\\n\\tmotor racing',
    'Pregnancy, childbirth and cosmetic treatment',
    'Only the person named at the purchase can use the card. It is not transferable, and any unused limit expires after one year.',
  ),
}));

/**
 * The two product actions accept just this configured value, while the purchase checks for an IP
 * address instead.
 */
const ip_address = oneOf(settings.placeholderIp);
/**
 * Must start with a letter and may contain spaces after it, so hyphens, full stops and accented
 * letters such as ñ are refused.
 */
const name = matching(/^[A-Za-z][A-Za-z ]*$/, 'must have only letters A to Z');

/**
 * The values are partly numbers and partly text, and the list sends them as they are. The details
 * action turns each into text before it compares, so '1' finds the number 1 and '4' the text '4'.
 */
export default [
  mobileAction('kzr_maxicare_api/get_products', { schema: { ip_address } }, () => ({
    D: cards.map(({ value, name: label }) => ({ value, label })),
  })),

  mobileAction(
    'kzr_maxicare_api/product_details',
    { schema: { ip_address, id: text } },
    ({ body }) => ({
      D: [cards.find(({ value }) => String(value) === body.id) ?? refuse('Product not found.')],
    }),
  ),

  action(
    'kzr_maxicare_api/transac',
    {
      sign: 'transaction',
      passwordKey: 'trans_pass',
      schema: {
        service: oneOf('MAXICARE'),
        product_name: text,
        product_code: text,
        plan_code: text,
        amount: text,
        first_name: name,
        last_name: name,
        birth_date: day,
        occupation: text,
        contact_number: matching(/^\d{11}$/, 'must be eleven digits'),
        email,
        address: text,
        ip_address: ipAddress,
      },
    },
    ({ member, body }) => {
      // The product code picks the card because plan codes can repeat: both 15,000 limits give
      // 'PLAN15K'. An unknown code leaves `card` undefined, so the name comparison fails and the
      // request is refused. The price is compared as text, so '3999.5' doesn't match '3999.50'.
      const card = cards.find(({ product_code }) => product_code === body.product_code);
      if (
        card?.name !== body.product_name ||
        card.plan_code !== body.plan_code ||
        card.price !== body.amount
      )
        refuse('This product is not available.');
      // The price is text in pesos and the ledger takes centavos, so '3999.50' becomes 399,950.
      const amount = Number(card.price) * 100;
      return {
        TN: debit(member, { type: 'insurance', amount, otpPurpose: 'bills payment' })
          .trackingNumber,
      };
    },
  ),
];
