/*
 * Lists two product catalogues by category and sells from them, one charged to the SGD wallet and
 * the other to the MYR wallet. A purchase has to repeat the listed fields of its product, price
 * included, and findProduct refuses it unless a single row agrees with all of them. Product codes
 * are counted from a row's position, so a row inserted in the middle renumbers those after it.
 * Neither sale passes an OTP purpose to sell.
 */
import { mobileAction } from '../core/routes.ts';
import { ipAddress, matching, number, oneOf, optional, text } from '../core/validators.ts';
import { findProduct, sell } from './sale.ts';

/** Columns: category, operator, name, price in Singapore dollars, and description. */
const npn = (
  [
    ['E-LOAD FIX DENO', 'Isla Mobile', 'LOAD100', 2.8, 'PHP 100 of airtime'],
    ['E-LOAD FIX DENO', 'Isla Mobile', 'LOAD500', 13.5, 'PHP 500 of airtime'],
    ['E-LOAD FIX DENO', 'Lion Mobile', 'TOPUP20', 20, 'SGD 20 of airtime'],
    ['PIN', 'Tawag Abroad', 'CALL10', 10, '120 minutes to the Philippines'],
    ['PIN', 'Orchid Tel', 'DATA25', 25, '50 GB for 30 days'],
    ['APIPIN', 'Tala Arena', 'STARS15', 14.9, '600 star points'],
    ['E-VOUCHER', 'Quay Market', 'GIFT1000', 999.5, 'Groceries and household goods'],
  ] as const
).map(([category, operator, product_name, amount, description], index) => ({
  id: index + 1,
  category,
  operator,
  product_name,
  product_code: `N${101 + index}`,
  description,
  product_description: `${description}, sent by SMS`,
  amount,
  cost: (amount * 0.96).toFixed(2),
  action_id: category === 'E-LOAD FIX DENO' ? 1 : 2,
}));

/** Columns: category, operator, price in ringgit and, for some, a discount. */
const anypay = (
  [
    ['PREPAID MOBILE', 'Rimba Mobile', 10],
    ['PREPAID MOBILE', 'Rimba Mobile', 80, 3.5],
    ['PREPAID MOBILE', 'Selat Tel', 100, 5],
    ['GAMING PIN', 'Tala Arena', 20, 0.6],
    ['GAMING PIN', 'Balangay Online', 50, 1.5],
    ['INTERNET DATA PLAN', 'Langit Satellite', 60, 1.2],
    ['MOBILE PIN', 'Tawag Abroad', 30, 0.9],
    ['OTHERS', 'Wayang Films', 45],
  ] as [string, string, number, number?][]
).map(([category, operator, amount, discount], index) => ({
  category,
  operator,
  code: `${operator.split(' ')[0].toUpperCase()}${amount}`,
  product_code: `A${201 + index}`,
  product_name: `${operator} MYR ${amount}`,
  amount,
  discount,
}));

/**
 * The accepted categories are taken from the products themselves, with repeats removed by the Set,
 * so a row with a new category can be requested without another change here. The seven npn rows
 * give four categories.
 */
const catalogue = (aggregator: string, products: { category: string }[]) =>
  mobileAction(
    `kzr_buyload_api/${aggregator}_fetch_products`,
    { schema: { category: oneOf(...new Set(products.map(({ category }) => category))) } },
    ({ body }) => ({ D: products.filter(({ category }) => category === body.category) }),
  );

/**
 * plancode has a different meaning in each purchase: npn_send compares it with the product's name,
 * anypay_send with its product code.
 */
const purchaseFields = {
  operator: text,
  plancode: text,
  debited_amount: number,
  ip_address: ipAddress,
};

export default [
  catalogue('npn', npn),
  mobileAction(
    'kzr_buyload_api/npn_send',
    {
      sign: 'transaction',
      schema: {
        ...purchaseFields,
        productCategory: text,
        mobile_no: matching(/^\d{1,10}$/, 'must be a number without its prefix'),
        menu_id: text,
        cost: text,
        action_id: text,
        wallet_currency: oneOf('SGD'),
      },
    },
    ({ member, body }) => {
      // cost is matched as text with two decimals, so "19.20" is accepted for TOPUP20 but "19.2"
      // is not. LOAD500 needs menu_id N102, cost "12.96", action_id 1 and debited_amount 13.5.
      const { amount } = findProduct(npn, body, (each) => ({
        productCategory: each.category,
        operator: each.operator,
        menu_id: each.product_code,
        plancode: each.product_name,
        cost: each.cost,
        action_id: each.action_id,
        debited_amount: each.amount,
      }));
      return sell(member, 'SGD', amount);
    },
  ),

  catalogue('anypay', anypay),
  mobileAction(
    'kzr_buyload_api/anypay_send',
    {
      sign: 'transaction',
      schema: {
        ...purchaseFields,
        type: oneOf('ANYPAY'),
        category: text,
        skucode: text,
        wallet_currency: oneOf('MYR'),
        load_amount: number,
        discounted_amount: optional(number),
        mobile_no: matching(/^\d+$/, 'must be a mobile number'),
      },
    },
    ({ member, body }) => {
      // The call is made for its refusal, and the product it returns is not needed. The debited
      // amount must be the price less the discount, rounded to cents: 80 with a discount of 3.5
      // gives 76.5. For a product without a discount, undefined is compared as text, so it matches
      // only a request that has no discounted_amount.
      findProduct(anypay, body, ({ amount, discount, ...each }) => ({
        category: each.category === 'PREPAID MOBILE' ? 'E-Loads' : 'Card Products',
        operator: each.operator,
        plancode: each.product_code,
        skucode: each.code,
        load_amount: amount,
        discounted_amount: discount,
        debited_amount: Math.round((amount - (discount ?? 0)) * 100) / 100,
      }));
      // The sent amount may be charged here only because findProduct has just matched it with the
      // catalogue; without that call the request would set its own price.
      return { M: 'Your load is being sent.', ...sell(member, 'MYR', body.debited_amount) };
    },
  ),
];
