import { expect, test } from 'vitest';
import type { CartEntry } from '../cartEntries';
import { type Choices, checkoutError, locations, shippingFee, subtotalOf } from './order';

const entry = (cart: string, prices: Partial<CartEntry>): CartEntry => ({
  cart,
  product_code: cart[0],
  payout: true,
  ...prices,
});

const soap = entry('A|2', { price: '100.75', gc_allow: '1', gc_price: 150 });
const tea = entry('B|3', { price: 0.1, gc_allow: '1', gc_price: '0.10' });
const oil = entry('C|1', { price: 50, gc_allow: '0', gc_price: 60 });
const boughtAgain = entry('D|1', { price: 20 });

const delivery: Choices = {
  paymentMethod: 'WENZO',
  paymentTerm: 'For Delivery',
  contactPerson: 'Lito',
  contactno: '0917',
  locationP: locations[2],
  province: { name: 'Cebu', id: 5 },
  city: 'Mandaue',
  address: '12 Rizal St',
};

test.each([
  ['WENZO', [], 0],
  ['WENZO', [soap, tea, oil, boughtAgain], 271.8],
  ['Gift Check', [soap, tea, oil, boughtAgain], 300.3],
] as const)('the subtotal by %s keeps its centavos', (method, entries, sum) => {
  expect(subtotalOf([...entries], method)).toBe(sum);
});

const rates = {
  S: 1,
  0: { visayas_visayas: '150.50', manila_luzon: 'n/a' },
  1: { manila_island: 9 },
};

test.each<[Partial<Choices>, unknown]>([
  [{}, '150.50'],
  [{ paymentTerm: 'For Pickup' }, 0],
  [{ locationP: undefined }, undefined],
  [{ locationP: locations[1] }, undefined],
  [{ locationP: locations[4] }, undefined],
])('the fee with %j is %s', (changes, fee) => {
  expect(shippingFee({ ...delivery, ...changes }, rates)).toBe(fee);
});

const gift = { paymentMethod: 'Gift Check' } as const;

test.each<[string, CartEntry[], Partial<Choices>, number | undefined, string | undefined]>([
  ['the wallet pays for anything', [oil, boughtAgain], {}, 0, undefined],
  [
    'products without gift checks',
    [oil, soap, boughtAgain],
    { ...gift, city: '' },
    0,
    'option: C, D.',
  ],
  ['the balance comes before details', [soap], { ...gift, city: '' }, 299.99, 'Insufficient GC'],
  ['an exact balance passes', [soap], gift, 300, undefined],
  ['an unknown balance passes', [soap], gift, undefined, undefined],
  ['blanks are no street', [soap], { address: ' ' }, 0, 'complete delivery'],
  ['pickup needs its outlet', [soap], { paymentTerm: 'For Pickup' }, 0, 'complete pickup'],
  ['an unknown total is refused', [entry('E|1', {})], {}, 0, 'no price'],
])('%s', (_, entries, changes, balance, words) => {
  const problem = checkoutError(entries, { ...delivery, ...changes }, balance);
  expect(problem).toEqual(words && expect.stringContaining(words));
});

test.each([
  ['WENZO', 'has no price'],
  ['Gift Check', 'not allowed in the payment option: E.'],
] as const)('an empty price does not count as 0 with %s', (paymentMethod, problem) => {
  const blank = entry('E|1', { price: '', gc_allow: '1', gc_price: '' });
  expect(checkoutError([blank], { ...delivery, paymentMethod })).toContain(problem);
});
