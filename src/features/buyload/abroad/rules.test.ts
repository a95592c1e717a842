import { expect, test } from 'vitest';
import { validateFields } from '@/components/form/useForm';
import { mobileField } from '../rules';
import { groupByCardType, markets } from './markets';
import { badgeOf, countriesOf, dingPlans, dingPrice, myrDebit } from './rules';

const required = 'This field is required.';
const invalid = 'Invalid mobile number';

test.each([
  ['Etisalat', '', required],
  ['Etisalat', '+-x', required],
  ['Etisalat', '971 50', undefined],
  ['UAE', '', undefined],
  ['QATAR', '', required],
  ['QATAR', '555-1234', invalid],
  ['QATAR', '55512345', undefined],
  ['SGD', '', required],
  ['SGD', '6581234567', invalid],
  ['SGD', '65812345678', undefined],
  ['SGD', '658123456789', undefined],
  ['SGD', '6581234567890', invalid],
  ['SGD', '+6581234567', invalid],
  ['HKD', '', required],
  ['HKD', '5', undefined],
] as const)('%s and the number "%s"', (name, typed, message) => {
  const spec = { ...mobileField, ...markets[name].mobile };
  expect(validateFields([spec], { mobile: spec.filter?.(typed) ?? typed }).mobile).toBe(message);
});

const set = {
  T: [
    { id: 1, name: 'One', telcoid: '4', telconame: 'Four' },
    { id: '2', name: 'Two', telcoid: 4, telconame: 'Vier' },
  ],
  P: [
    { id: 'a', brand_id: 1, telcoid: 4, amount: 5, unit_price: '5' },
    { id: 'b', brand_id: 2, telcoid: '4', currency: 'HKD', amount: '9.50' },
  ],
  D: [
    { id: 'c', currency: 'HKD' },
    { id: 'd', currency: 'USD' },
  ],
};

test.each([
  ['Etisalat', [':b']],
  ['UAE', ['One:a', 'Two:']],
  ['QATAR', ['One:a', 'Two:']],
  ['SGD', ['Four:b', 'Vier:a']],
  ['HKD', [':c']],
] as const)('the plans of %s', (name, shelves) => {
  const found = groupByCardType(markets[name], set);
  expect(found.map(({ title, items }) => `${title}:${items.map(({ id }) => id)}`)).toEqual(shelves);
  expect(groupByCardType(markets[name], {}).flatMap(({ items }) => items)).toEqual([]);
});

test('every brand has a tab of its own', () => {
  const T = [{ id: 1 }, { id: 2, name: 'Dune' }, { id: 3, name: 'Dune' }];
  const titles = groupByCardType(markets.UAE, { T }).map(({ title }) => title);
  expect(titles).toEqual(['Others', 'Dune', 'Dune (2)']);
});

const plans = [
  ...[
    'Mobile Minutes',
    'Minutes Mobile',
    'Mobile Data',
    'Mobile Minutes Data',
    'Mobile Minutes TV',
    'TV Utility',
  ].map((words) => ({ Benefits: words.split(' ') })),
  {},
];

test.each([
  ['Top-Up', 'IMPH', 0],
  ['Data', 'IMPH', 2],
  ['Bundle', 'IMPH', 3],
  ['Top-Up', '1KPH', 5],
] as const)("Ding's %s of %s", (tab, operator, index) => {
  expect(dingPlans(plans, tab, operator)).toEqual([plans[index]]);
});

test.each([
  [100, 1, 115, 113.72],
  [100, '3', 115, 113.72],
  [100, 2, 115, 113.97],
  [100, '5', 115, 113.97],
  [100, 7, 115, 113.6],
  ['100', undefined, 115, 113.6],
  [12, 16, 13.8, 13.63],
  [1000, 16, 1150, 1136.03],
  [1.1, 2, 1.27, 1.26],
  [undefined, 1, 0, 0],
])("Ding's price of %s at level %s", (received, level, amount, total) => {
  expect(dingPrice(received, level)).toEqual({ amount, total });
});

test.each([
  [80, 3.5, '76.50'],
  ['100', '5', '95'],
  [10.1, 0.2, '9.90'],
  [45, undefined, '45'],
  ['ask', 1, ''],
])('MYR %s less %s', (amount, discount, debited) => {
  expect(myrDebit({ amount, discount })).toBe(debited);
});

test('a badge shows whole units', () => {
  expect([999.5, '19.49', undefined].map(badgeOf)).toEqual(['1,000', '19', '0']);
});

test('a country that is listed twice uses its first prefix', () => {
  const twice = [1809, 1829].map((Prefix) => ({ CountryName: 'Isle', CountryIso: 'IS', Prefix }));
  expect(countriesOf([...twice, {}])).toEqual([{ name: 'Isle', code: 'IS', prefix: '+1809' }]);
});
