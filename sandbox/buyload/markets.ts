/*
 * Holds fixed catalogues of airtime and vouchers sold abroad, with the routes that list them and
 * sell from them. Each sale hands the request body to findProduct, which compares it with the
 * catalogue rows, and the price then comes from the row found and not from the request. The
 * catalogues are built once, when the module loads, and the handlers only read them. Every sale
 * here passes loadOtpPurpose to sell.
 */
import { refuse } from '../core/refusal.ts';
import { action, mobileAction } from '../core/routes.ts';
import {
  ipAddress,
  matching,
  membersOwn,
  object,
  oneOf,
  optional,
  text,
  transpass,
  type Validator,
} from '../core/validators.ts';
import { forexRates } from '../shared/forexRates.ts';
import { findProduct, loadOtpPurpose, sell } from './sale.ts';

const etisalat = [25, 55, 110, 525].map((amount) => ({
  telcoid: '4',
  item_code: `E${amount}`,
  productcode: `ETL${amount}`,
  productname: `Etisalat ${amount}`,
  description: `AED ${amount} of airtime`,
  amount,
}));

/**
 * Numbers the brands upwards from firstId and crosses each with three face values. A product id is
 * the brand id times 1000 plus the value, so ids stay distinct only while the values are below
 * 1000. Dune Mobile is brand 11, and its voucher of 50 has id 11050, plan code DUNE50 and price
 * "49.5".
 */
function branded(currency: string, firstId: number, names: string[]) {
  const T = names.map((name, index) => ({ id: firstId + index, name, telco: name.split(' ')[0] }));
  const P = T.flatMap(({ id, name, telco }) =>
    [20, 50, 100].map((value) => ({
      id: id * 1000 + value,
      brand_id: id,
      plancode: `${telco.toUpperCase()}${value}`,
      productname: `${name} ${value}`,
      description: `${name} voucher of ${currency} ${value}`,
      unit_price: String(value - 0.5),
    })),
  );
  return { T, P };
}

const uae = branded('AED', 11, ['Dune Mobile', 'Falcon Games', 'Oasis TV']);
const qatar = branded('QAR', 21, ['Pearl Mobile', 'Dhow Talk']);

/**
 * The ids here become part of the product codes below: Lion Mobile is 31, so its plan of 10 is
 * SG31-10.
 */
const networks = ['Lion Mobile', 'Orchid Tel'].map((telconame, index) => ({
  telcoid: String(31 + index),
  telconame,
}));

const singapore = networks.flatMap(({ telcoid, telconame }) =>
  [10, 18, 50].map((amount) => ({
    telcoid,
    productcode: `SG${telcoid}-${amount}`,
    productname: `${telconame} ${amount}`,
    description: `${telconame} airtime for ${amount * 3} days`,
    amount: amount.toFixed(2),
  })),
);

const hongKong = [50, 100, 300].map((amount) => ({
  currency: 'HKD',
  productcode: `HARBOUR${amount}`,
  productname: `Harbour Mobile ${amount}`,
  description: `HKD ${amount} of airtime`,
  amount,
}));

/**
 * The handler returns the given object itself, so its keys (T, P or D) are part of the reply's
 * shape and differ between markets.
 */
const priceList = (key: string, prices: object) =>
  mobileAction(`kzr_tolvo_api/availablePlancode/${key}`, { sign: 'session' }, () => prices);

/** Some requests contain the session record from the login, which must be this member's. */
const ownSession: Validator<unknown> = (value, member) =>
  object({ REGCODE: text, SYSTEM_KEY_TOKEN: object({ token: text }) })(value).REGCODE ===
    member?.regcode || refuse("data must be the member's session record.");

const mobile = (pattern: RegExp) => matching(pattern, 'must be a mobile number');
const buyerFields = { email: membersOwn('email'), ip: ipAddress };
const planFields = { ...buyerFields, plancode: text, transpass };
const voucherFields = { ...buyerFields, product_id: text, quantity: oneOf('1') };
/**
 * The catalogue's productcode arrives in requests as plancode, and findProduct compares by request
 * field name.
 */
const planCode = ({ productcode }: { productcode: string }) => ({ plancode: productcode });

export default [
  priceList('etisalat', { P: etisalat }),
  priceList('uaeLoad', uae),
  priceList('qarLoad', qatar),
  priceList('sgdLoad', { T: networks, P: singapore }),
  priceList('hkdLoad', { D: hongKong }),

  action(
    'kzr_airtime_loading_nes/newEtisalat_loading_confirmation',
    {
      sign: 'session',
      schema: {
        ...planFields,
        session: text,
        data: ownSession,
        telco: object({ title: oneOf('Etisalat'), category: oneOf('4'), telcoid: oneOf('4') }),
        syscode: object({ item_code: text, amount: text }),
        mobile: mobile(/^[\d ]{1,15}$/),
      },
    },
    ({ member, body }) => {
      // The request nests item_code and amount in syscode, so they are lifted to the top level,
      // where findProduct looks. Values are compared as strings, so the text "25" matches the
      // number 25, and a request for that plan must agree on ETL25, E25 and 25 together.
      const plan = findProduct(etisalat, { ...body, ...body.syscode }, (each) => ({
        ...planCode(each),
        item_code: each.item_code,
        amount: each.amount,
      }));
      return sell(member, 'AED', plan.amount, loadOtpPurpose);
    },
  ),
  action(
    'kzr_paythem/getVouchers',
    { sign: 'password', schema: { ...voucherFields, mobile: optional(text) } },
    ({ member, body }) => {
      const plan = findProduct(uae.P, body, ({ id }) => ({ product_id: id }));
      // quantity can only be "1", so the unit price is the whole price.
      return sell(member, 'AED', plan.unit_price, loadOtpPurpose);
    },
  ),
  action(
    'kzr_paythem/getVouchers_qatar',
    {
      sign: 'password',
      schema: {
        ...voucherFields,
        session: text,
        data: ownSession,
        telco: text,
        syscode: text,
        mobile: mobile(/^\d{8,}$/),
      },
    },
    ({ member, body }) => {
      // A product row holds only its brand's id, so the telco is looked up in T. The voucher of 50
      // from Pearl Mobile needs product_id 21050, syscode PEARL50 and telco Pearl.
      const plan = findProduct(qatar.P, body, ({ id, plancode, brand_id }) => ({
        product_id: id,
        syscode: plancode,
        telco: qatar.T.find((brand) => brand.id === brand_id)?.telco,
      }));
      return sell(member, 'QAR', plan.unit_price, loadOtpPurpose);
    },
  ),
  action(
    'kzr_airtime_loading_nes/sgd_loading_confirmation',
    { sign: 'session', schema: { ...planFields, mobile: mobile(/^\d{11,12}$/) } },
    ({ member, body }) => {
      const dollars = Number(findProduct(singapore, body, planCode).amount);
      // The rate becomes a whole number of ten-thousandths before multiplying, which keeps binary
      // fractions out of the product. At a rate of 43.5, a plan of 18 dollars gives 18 * 435000 /
      // 100 = 78300 centavos, charged as 783.
      const centavos = Math.round((dollars * Math.round(forexRates.SGD * 10_000)) / 100);
      return sell(member, 'Wallet', centavos / 100, loadOtpPurpose);
    },
  ),
  action(
    'kzr_airtime_loading/hkd_loading_validation',
    { sign: 'session', schema: { ...planFields, mobile: text } },
    ({ member, body }) =>
      sell(member, 'HKD', findProduct(hongKong, body, planCode).amount, loadOtpPurpose),
  ),
];
