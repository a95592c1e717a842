import { beforeEach, expect, test, vi } from 'vitest';
import { addToCart, changeCart } from './cart';
import {
  addProduct,
  type CartChange,
  type CartEntry,
  changeQuantity,
  removeOrdered,
  removeSelected,
  toCartProduct,
  toggleSelected,
  updatePrices,
} from './cartEntries';

const phone = vi.hoisted(() => ({ text: null as string | null, isFull: false, alert: vi.fn() }));
vi.mock('@/platform/storage', () => ({
  readText: async () => phone.text,
  async writeText(_: string, text: string) {
    if (phone.isFull) throw new Error('full');
    phone.text = text;
  },
}));
vi.mock('@/platform/alert', () => ({ alert: phone.alert }));
vi.mock('@/core/errors', () => ({ showError: (text: string) => phone.alert('Error!', text) }));
vi.mock('@/core/errorReporter', () => ({ ErrorReporter: () => {} }));

beforeEach(() => void Object.assign(phone, { text: null, isFull: false }));

/** Makes a cart from text such as "A|2* B|1"; a star marks a selected entry. */
const cartOf = (text: string): CartEntry[] =>
  text.split(' ').map((part) => ({
    cart: part.replace('*', ''),
    product_code: part[0],
    payout: part.endsWith('*'),
  }));
const textOf = (entries: CartEntry[]) =>
  entries.map(({ cart, payout }) => cart + (payout ? '*' : '')).join(' ');
const stored = () => textOf(JSON.parse(phone.text ?? ''));

test.each<[string, CartChange, string]>([
  ['a new product goes to the end', addProduct({ product_code: 'C' }, 2), 'A|2* B|1 C|2'],
  ['a known one keeps its place and selection', addProduct({ product_code: 'A' }, 3), 'A|5* B|1'],
  ['minus lowers', changeQuantity('A', -1), 'A|1* B|1'],
  ['minus stops at 1', changeQuantity('B', -1), 'A|2* B|1'],
  ['selecting one leaves the others', toggleSelected('B'), 'A|2* B|1*'],
  ['a second press deselects it', toggleSelected('A'), 'A|2 B|1'],
  ['removes the selected ones', removeSelected, 'B|1'],
  ['an order takes its entries, selected or not', removeOrdered('B|1'), 'A|2*'],
  ['an order leaves what was added meanwhile', removeOrdered('A|1,C|4'), 'A|1 B|1'],
])('%s', (_, change, after) => {
  expect(textOf(change(cartOf('A|2* B|1')))).toBe(after);
});

test('an entry is stored in a fixed format, with its first name and price', async () => {
  const soap = {
    product_code: 'A',
    product_name: 'Soap',
    price: '99.50',
    gc_allow: '1',
    gc_price: 120,
    pv: 5,
  };
  await addToCart(soap, 2);
  await addToCart({ ...soap, product_name: 'New soap', price: 1 }, 2);
  expect(phone.text).toBe(
    '[{"cart":"A|4","product_code":"A","product_name":"Soap","price":"99.50","payout":false,"gc_allow":"1","gc_price":120}]',
  );
});

test('a numeric product code matches its text', () => {
  const product = { product_code: 100 as unknown as string, price: 5 };
  const stored = [{ cart: '100|2', product_code: '100', payout: true }];
  const entries = updatePrices(
    [product],
    false,
  )(addProduct(toCartProduct(product, false), 1)(stored));
  expect(textOf(entries)).toBe('100|3*');
  expect(removeOrdered('100|3')(entries)).toEqual([]);
});

test.each([
  [false, 120],
  [true, 96],
])(
  'an order uses the current prices and only the products on sale (dealer: %s)',
  (isDealer, price) => {
    const listed = {
      product_code: 'A',
      price: 120,
      dealer_price: 96,
      gc_allow: '1',
      gc_price: 150,
    };
    const forged = { product_code: 'B|1,A', price: 1 };
    const old = { payout: true, price: 1 };
    const entries = [
      { ...old, cart: 'A|2', product_code: 'A' },
      { ...old, cart: 'B|1,A|1', product_code: 'B|1,A' },
      { ...old, cart: 'C|1', product_code: 'C' },
    ];
    const after = updatePrices([listed, forged], isDealer)(entries);
    expect(after.map(({ payout }) => payout)).toEqual([true, false, false]);
    expect(after[0]).toMatchObject({ cart: 'A|2', price, gc_price: 150 });
  },
);

test('simultaneous changes are all saved', async () => {
  const changes = [
    addProduct({ product_code: 'A' }, 1),
    addProduct({ product_code: 'B' }, 1),
    changeQuantity('A', 1),
  ];
  await Promise.all(changes.map((change) => changeCart(change)));
  expect(stored()).toBe('A|2 B|1');
});

test.each(['{"cart":"A|1"}', '[{', '[null,{"cart":"B"}]'])('%s is an empty cart', async (text) => {
  phone.text = text;
  await addToCart({ product_code: 'A' }, 1);
  expect(stored()).toBe('A|1');
});

test('a failed write shows an error, and the next change works', async () => {
  phone.isFull = true;
  await addToCart({ product_code: 'A' }, 1);
  expect(phone.alert).toHaveBeenLastCalledWith('Error!', expect.any(String));
  phone.isFull = false;
  await addToCart({ product_code: 'B' }, 1);
  expect(stored()).toBe('B|1');
});
