import { expect, test, vi } from 'vitest';
import type { Biller } from '@/shared/billers/billers';
import { categoriesOf } from './categories';
import {
  paymentBody,
  paymentOf,
  savedValues,
  toFormFields,
  validate,
  withCurrentFee,
} from './form';

vi.mock('expo-crypto', () => ({}));

const biller: Biller = {
  billerCode: '851',
  billerName: ' PAYAPA ',
  billerDesc: 'PAYAPA PLANS',
  billerCategory: 'MEMORIAL',
  billerGroup: 'MEMORIAL',
  billerProvider: 'FIRST',
  provider: 'SECOND',
  transFee: 10,
};

test('categories have a fixed order, with unknown ones first', () => {
  const codes = ['WATER', 'CABLE_TV_INTERNET', 'TOP_UP', 'ELECTRIC', 'BOATS', 'WATER'];
  const groups = categoriesOf(codes.map((billerCategory) => ({ ...biller, billerCategory })));
  expect(groups.map(({ title, items }) => `${title} ${items.length}`).join()).toBe(
    'Cable tv_internet 1,Boats 1,Electric 1,Water 2,Top up 1',
  );
});

test.each([
  ['a pattern may match anywhere', '\\d{3}', 'ab123c', undefined],
  ['no placeholder, no example', '^\\d+$', 'ab', 'Invalid format'],
  ['a broken pattern checks nothing', '([', 'ab', undefined],
  ['0 is a value', undefined, 0, undefined],
])('%s', (_, regex, value, message) => {
  expect(validate(1, { fieldName: 'a', regex }, { a: value })).toBe(message);
});

test('unreadable options make an empty choice, and a number as placeholder becomes a text', () => {
  const fields = [{ fieldName: 'a', fieldType: 'DropDown', fieldList: '[{', fieldPlaceholder: 12 }];
  expect(toFormFields(1, fields)).toMatchObject([
    { kind: 'choice', options: [], placeholder: '12' },
  ]);
});

test('biller 851 gets the full name in one field, and pictures are sent unchanged', () => {
  const fields = ['fname', 'lname', 'attachFile'].map((fieldName) => ({ fieldName }));
  const bill = paymentOf(biller, fields, {
    fname: 'Ana',
    lname: 'Santos',
    attachFile: { uri: 'file:a' },
  });
  expect(paymentBody(bill, { transpass: 'x' })).toEqual({
    billerCode: '851',
    billerName: 'PAYAPA',
    provider: 'FIRST',
    transpass: 'x',
    fname: 'Ana',
    lname: 'Santos',
    subscribername: 'Ana Santos',
    attachFile: 'file:a',
  });
});

test('a saved biller keeps neither past dates nor an old fee', () => {
  const fields = ['old', 'new'].map((fieldName) => ({ fieldName, fieldType: 'date' }));
  const saved = paymentOf(biller, fields, { old_day: '2020-01-31', new_day: '2999-01-31' });
  expect(saved.old).toMatch(/^2020-01-31T00:00:00[+-]\d\d:\d\d$/);
  expect(savedValues(saved)).toEqual({ old_day: '', new_day: '2999-01-31' });
  expect(withCurrentFee(saved, [{ ...biller, billerCode: 851, transFee: 12 }]).transFee).toBe(12);
  expect(withCurrentFee(saved, []).transFee).toBe(10);
});
