/*
 * Sells mobile and television load for several countries, paid in dirhams. The country table is
 * flattened into operators, and each operator is combined with its plans into `products`, all when
 * the module loads. The app goes from countries to the operators that fit a phone number, then to
 * an operator's plans, and at last sends a purchase, which must agree with one of the products.
 * The logos are drawn here too, from an operator's position in the list.
 */
import { pictureReply } from '../core/rawReply.ts';
import { refuse } from '../core/refusal.ts';
import { action, webGet } from '../core/routes.ts';
import { ipAddress, number, oneOf, optional, text } from '../core/validators.ts';
import { forexRates } from '../shared/forexRates.ts';
import { findProduct, loadOtpPurpose, sell } from './sale.ts';

/**
 * Adds the peso itself at a rate of 1, so that Philippine plans go through the same conversion as
 * the others.
 */
const pesoRates = { ...forexRates, PHP: 1 };

const countries = (
  [
    ['Hong Kong', 'HK', '852', 'HKD', { HMHK: 'Harbour Mobile' }],
    ['Malaysia', 'MY', '60', 'MYR', { RMMY: 'Rimba Mobile' }],
    ['Philippines', 'PH', '63', 'PHP', { IMPH: 'Isla Mobile', '1KPH': 'Isla Satellite TV' }],
    ['Qatar', 'QA', '974', 'QAR', { PMQA: 'Pearl Mobile' }],
    ['Singapore', 'SG', '65', 'SGD', { LMSG: 'Lion Mobile', OTSG: 'Orchid Tel' }],
    ['United Arab Emirates', 'AE', '971', 'AED', { DMAE: 'Dune Mobile', OCAE: 'Oasis Cell' }],
  ] as const
).map(([CountryName, CountryIso, Prefix, currency, names]) => ({
  record: { CountryName, CountryIso, Prefix },
  currency,
  names,
}));

/**
 * The order matters: an operator's position decides the colour of its logo.
 */
const operators = countries.flatMap(({ record, currency, names }) =>
  Object.entries(names).map(([code, name]) => ({ ...record, currency, code, name })),
);

type Operator = (typeof operators)[number];

/** Columns: value in the operator's currency, purpose and benefits. */
const mobilePlans = [
  [12, 'airtime', ['Mobile', 'Minutes']],
  [100, 'airtime', ['Mobile', 'Minutes']],
  [50, 'data', ['Mobile', 'Data']],
  [150, 'calls and data', ['Mobile', 'Minutes', 'Data']],
] as const;

const televisionPlans = [
  [300, 'television', ['TV', 'Utility']],
  [1000, 'television', ['TV', 'Utility']],
] as const;

/** Plans are paid in dirhams, with a fee of 5 %. */
const plansOf = ({ code, currency }: Operator) =>
  (code === '1KPH' ? televisionPlans : mobilePlans).map(([value, kind, Benefits]) => ({
    SkuCode: `${code}${value}`,
    DefaultDisplayText: `${currency} ${value} of ${kind}`,
    Benefits,
    Maximum: {
      SendValue: Math.round((value * pesoRates[currency] * 105) / forexRates.AED) / 100,
      SendCurrencyIso: 'AED',
      ReceiveValue: value,
      ReceiveCurrencyIso: currency,
    },
  }));

/**
 * Prices are worked out once, here. For a Dune Mobile plan of 100 the two dirham rates cancel out:
 * 100 × 105 is 10500, and rounding and dividing by 100 gives 105. The factor 105 holds both the
 * fee and the shift to hundredths, so the result has at most two decimals.
 */
const products = operators.flatMap((operator) =>
  plansOf(operator).map((plan) => ({ operator, plan })),
);

/**
 * The number must begin with the country's prefix, without "+" or a leading zero: "639171234567"
 * fits the Philippines, while "+639171234567" and "09171234567" do not.
 */
const isOwnNumber = ({ Prefix }: Operator, phone: string) =>
  new RegExp(`^${Prefix}\\d{7,10}$`).test(phone);

const operatorOf = (code: string) =>
  operators.find((each) => each.code === code) ?? refuse('Operator not found.', 404);

const listReply = (Items: object[]) => ({ D: { Items } });

export default [
  action('kzr_buyload_api/ding_get_countries', {}, () =>
    listReply(countries.map(({ record }) => record)),
  ),
  action(
    'kzr_buyload_api/ding_get_providers',
    { schema: { countryiso: text, phone_number: text } },
    ({ body, origin }) =>
      listReply(
        operators
          .filter(
            (each) => each.CountryIso === body.countryiso && isOwnNumber(each, body.phone_number),
          )
          .map(({ code, name }) => ({
            ProviderCode: code,
            Name: name,
            LogoUrl: `${origin}/operators/${code}`,
          })),
      ),
  ),
  webGet('/operators/:code', { isPublic: true }, ({ params }) => {
    const operator = operatorOf(params.code);
    // Steps of 77 degrees keep neighbours in the list apart in colour. A hue over 360 wraps
    // around: the ninth operator gets 616, which is 256.
    const colour = `hsl(${operators.indexOf(operator) * 77},60%,42%)`;
    // SVG measures y downwards, so each bar starts at 30 minus its height and all of them end at
    // 30. The bar of height 8 starts at 22.
    const bars = [8, 14, 20].map(
      (height, index) =>
        `<rect x="${10 + index * 7.5}" y="${30 - height}" width="5" height="${height}" rx="2" fill="#fff"/>`,
    );
    return pictureReply(
      `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 40 40"><rect width="40" height="40" rx="10" fill="${colour}"/>${bars.join('')}</svg>`,
    );
  }),
  action('kzr_buyload_api/ding_get_plan_codes', { schema: { provider_code: text } }, ({ body }) =>
    listReply(plansOf(operatorOf(body.provider_code))),
  ),
  action(
    'kzr_buyload_api/ding_send',
    {
      sign: 'transaction',
      schema: {
        category: oneOf('E-Loads'),
        operator: text,
        plancode: text,
        skucode: text,
        wallet_currency: oneOf('AED'),
        load_amount: number,
        converted_amount: number,
        discounted_amount: number,
        debited_amount: number,
        mobile_no: text,
        email: optional(text),
        ip_address: ipAddress,
      },
    },
    ({ member, body }) => {
      // The three amounts in dirhams must all be the plan's `SendValue`, while `load_amount` is in
      // the operator's currency.
      const { operator } = findProduct(products, body, ({ operator, plan }) => ({
        operator: operator.name,
        plancode: plan.DefaultDisplayText,
        skucode: plan.SkuCode,
        load_amount: plan.Maximum.ReceiveValue,
        converted_amount: plan.Maximum.SendValue,
        discounted_amount: plan.Maximum.SendValue,
        debited_amount: plan.Maximum.SendValue,
      }));
      // The number and the email address are checked before `sell`, so a refusal here comes before
      // any payment.
      if (!isOwnNumber(operator, body.mobile_no)) refuse('Invalid mobile number.');
      // Load for the Emirates is a PIN, which is also sent by e-mail.
      const isPin = operator.CountryIso === 'AE';
      // The schema leaves the email address optional because it is needed for the Emirates alone.
      if (isPin && !body.email) refuse('Please enter your email address.');
      const { TN } = sell(member, body.wallet_currency, body.debited_amount, loadOtpPurpose);
      // The PIN is made from the tracking number without its first two characters: "AB123" would
      // give "5820123".
      return { TN, pin: isPin ? `5820${TN.slice(2)}` : undefined };
    },
  ),
];
