import { expect, test } from 'vitest';
import { validateFields } from '@/components/form/useForm';
import {
  countIn,
  inclusionText,
  orderFields,
  packagesForSale,
  shownPurchases,
  unitPrice,
} from './rules';

const good = {
  client_name: 'Lito',
  client_email: 'lito@example.com',
  client_mobile: '09171234567',
  upline: 'F000001',
  quantity: '1',
  payment_type: 'WENZO',
};

test.each([
  [{ client_name: ' ', client_mobile: 'abcdefghijk', quantity: '0' }, {}],
  [{ client_email: '' }, { client_email: 'This field is required' }],
  [{ client_email: 'lito+1@example.com' }, { client_email: 'Invalid Email' }],
  [{ client_email: 'lito@example.info' }, { client_email: 'Invalid Email' }],
  [{ client_mobile: '0917123456' }, { client_mobile: 'Invalid mobile number' }],
])('the order form with %o shows %o', (typed, errors) => {
  expect(validateFields(orderFields, { ...good, ...typed })).toEqual(errors);
});

test('offers the packages with a valid price, except one', () => {
  const valid = [
    { amount: 800, discount: '150' },
    { amount: '99.00', discount: 99 },
  ];
  const others = [
    { amount: '' },
    { amount: 5, discount: 'ask' },
    { amount: 5, discount: 6 },
    {},
    { id: '36', amount: 1 },
  ];
  expect(packagesForSale([...valid, ...others])).toEqual(valid);
});

test('reads the price, contents and number of packages', () => {
  expect(unitPrice({ amount: '800.30', discount: '0.10' })).toBe(800.2);
  expect(inclusionText('<p>A&nbsp;<b>kit</b></p>')).toBe('A kit');
  expect([countIn({ M: '(12) records found' }), countIn({ M: 'None' }), countIn()]).toEqual([
    12, 0, 0,
  ]);
});

test.each([
  [3, '', 5, 3, 'nothing'],
  [5, '', 5, 5, 'more'],
  [12, '', 10, 10, 'more'],
  [12, '', 15, 12, 'nothing'],
  [12, 'bc', 5, 12, 'nothing'],
  [12, 'BC1', 5, 3, 'end'],
  [3, 'BC1', 5, 1, 'nothing'],
  [12, 'C1', 5, 0, 'nothing'],
])('%i purchases, search "%s", page of %i: %i and %s', (length, search, size, shown, below) => {
  const records = Array.from({ length }, (_, index) => ({ trackno: `BC${index}` }));
  const { items, hasMore, showsEnd } = shownPurchases(records, search, size);
  expect([items.length, hasMore ? 'more' : showsEnd ? 'end' : 'nothing']).toEqual([shown, below]);
});
