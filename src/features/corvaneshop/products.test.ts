import { expect, test } from 'vitest';
import { isSoldOut, searchProducts } from './products';
import { itemCountText } from './rules';

test('an empty stock is sold out, an unknown one is not', () => {
  const stocks = [0, '0', '', 1, undefined, 'many'];
  expect(stocks.filter((inventory) => isSoldOut({ inventory }))).toEqual([0, '0', '']);
});

test.each([
  ['PEN', ['Pencil', 'Pilot Pen']],
  [' ', ['Pilot Pen']],
  ['', ['Pencil', 'Soap', undefined, 'Pilot Pen']],
])('the search for "%s"', (search, found) => {
  const products = ['Pencil', 'Soap', undefined, 'Pilot Pen'].map((product_name) => ({
    product_code: 'P',
    product_name,
  }));
  expect(searchProducts(products, search).map(({ product_name }) => product_name)).toEqual(found);
});

test.each([
  ['A|2,B|3', 2, '5 Items • 2 Products'],
  ['A|2,B', 2, '2 Products'],
  [undefined, undefined, ''],
])('the counts of %s', (cart, products, text) => {
  expect(itemCountText(cart, products)).toBe(text);
});
