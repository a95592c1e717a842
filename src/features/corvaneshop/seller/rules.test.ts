import { expect, test } from 'vitest';
import { byCategory, stockLists, totalItems } from './rules';

test.each([
  [[], []],
  [
    ['Pet Care', 'BEAUTY_CARE_SET', 'Pet Care'],
    ['Beauty care_set: 1', 'Pet care: 0,2'],
  ],
  [
    ['other', undefined, 'Other'],
    [': 1', 'Other: 0', 'Other: 2'],
  ],
])('groups %o as %o', (categories, groups) => {
  const products = categories.map((category, index) => ({ product_code: `${index}`, category }));
  expect(
    byCategory(products).map(
      ({ title, items }) => `${title}: ${items.map((item) => item.product_code)}`,
    ),
  ).toEqual(groups);
});

test('counts stock and submissions, even if the numbers are texts', () => {
  const { inStock, outStock } = stockLists(
    [0, '0', 3, undefined].map((inventory) => ({ product_code: 'A', inventory })),
  );
  expect([inStock.length, outStock.length]).toEqual([2, 2]);
  expect(totalItems({ PENDING: { count: '2' }, DENIED: { count: 3 } })).toBe(5);
});
