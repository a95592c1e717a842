import { expect, test } from 'vitest';
import { dashboardData, responseData } from './dashboard/rules';
import { incomes } from './income/rules';
import { reportRows } from './reports/rules';
import { type Branch, treeOf, type Vacancy } from './tree/rules';
import { productDescription, receiptRows } from './vouchers/rules';

/** "B<A:L" means that B is on the left under A. */
const members = (text: string) =>
  text.split(' ').map((each) => {
    const [reg_code, upline_reg_code, pos] = each.split(/[<:]/);
    return { reg_code, upline_reg_code, pos };
  });

/** A vacant position is written as its upline and side, "AL". */
function drawn(place: Branch | Vacancy): string {
  if (!('member' in place)) return place.placement + place.position;
  const below = place.children.map(drawn).join(' ');
  return place.member.reg_code + (below && `(${below})`);
}

test.each([
  ['a member alone', 'A', 'A', 'A(AL AR)'],
  ['one at the right', 'A B<A:R', 'A', 'A(AL B(BL BR))'],
  ['one at the left', 'A B<A:L', 'A', 'A(B(BL BR) AR)'],
  ['two, the right one listed first', 'A C<A:R B<A:L', 'A', 'A(B(BL BR) C(CL CR))'],
  ['four levels of five', 'A B<A:L C<B:L D<C:L E<D:L', 'A', 'A(B(C(D CR) BR) AR)'],
  ['from a member further down', 'A B<A:L C<B:R', 'B', 'B(BL C(CL CR))'],
  ['a member who is the own upline', 'A<A:L', 'A', 'A(AL AR)'],
  ['a circle', 'A<B:L B<A:L', 'A', 'A(B(A(B AR) BR) AR)'],
  ['a list without its top', 'B<A:L', 'A', undefined],
])('the tree: %s', (_, list, top, expected) => {
  const tree = treeOf(members(list), top);
  expect(tree && drawn(tree)).toBe(expected);
});

test.each([
  [{ group_sales: '1000' }, 'Group Sales', 'P 1,000.00'],
  [{ group_sales: 0.5 }, 'Group Sales', 'P 0.50'],
  [{ group_sales: 'n/a' }, 'Group Sales', 'P 0.00'],
  [{}, 'Group Sales', 'P 0.00'],
  [{ kesto: 0 }, 'Kesto Directs', '0'],
  [{ downlines: '1200' }, 'Downlines', '1200'],
  [{}, 'Directs', ''],
])('the dashboard of %o shows %s as "%s"', (body, name, amount) => {
  const figures = dashboardData(body).flatMap(({ data }) => data);
  expect(figures.find((figure) => figure.name === name)?.amount).toBe(amount);
});

test('a record without an account code is left out, and missing values stay undefined', () => {
  expect(responseData('downline', { reg_code: 'F2' })).toEqual([]);
  expect(responseData('unknown', { regcode: 'F1' })).toEqual([]);
  const values = responseData('unilevel', { regcode: 'F1', amount: 5 }).map(([, value]) => value);
  expect(values).toEqual(['F1', undefined, 5, undefined, undefined, 5, undefined]);
});

test.each([
  ['100', '65'],
  ['100.7', '65.63'],
  ['100.05', '65.05'],
  ['1000', '875'],
  ['12345.67', '11086.1'],
])('network income of %s becomes %s', (amount, converted) => {
  expect(incomes.network.converted(amount)).toBe(converted);
});

test.each([
  [
    { amount: 1500, accountname: 'Ana', regcode: 'F1' },
    'Regcode F1|Account Name Ana|Amount PHP 1,500.00',
  ],
  [{ regcode: '', reg_code: 'F2', totalGC: '1000' }, 'Regcode F2|Total GC 1,000.00'],
  [{ amount: 0, wenzo: '0' }, 'Wenzo PHP 0.00'],
  [{ amount: 'pending' }, 'Amount pending'],
  [{ other: 1 }, ''],
])('the report rows of %o', (record, expected) => {
  const rows = reportRows(record).map((row) => row.join(' '));
  expect(rows.join('|')).toBe(expected);
});

test('a description is cut after 100 characters', () => {
  const cut = (length: number) =>
    productDescription({ product: { product_desc: 'x'.repeat(length) } }).slice(97);
  expect([cut(100), cut(101)]).toEqual(['xxx', 'xxx...']);
});

test('a receipt without details shows points at the default value', () => {
  expect(receiptRows({})).toContainEqual(['Converted Points', 2]);
  expect(receiptRows({})).toContainEqual(['Voucher Value', 'PHP 500.00']);
});
