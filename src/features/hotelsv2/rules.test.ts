import { expect, test } from 'vitest';
import { amenitiesOf, descriptionOf, feesOf, shownProperties } from './rules';

const all = [{ id: 1, name: 'Harbour Inn' }, { id: 2, name: 'Inn Two' }, { id: 3 }];

test.each([
  [[3, 1], '', [1, 3]],
  [['1'], '', []],
  [[1, 2, 3], 'INN', [1, 2]],
  [[1, 2, 3], ' inn', [1]],
])('the free hotels %j, filtered by "%s"', (ids, text, shown) => {
  const free = ids.map((id) => ({ id }));
  expect(shownProperties(all, free, text).map(({ id }) => id)).toEqual(shown);
});

test('only amenities that the hotel has are listed', () => {
  const amenities = { freeWiFi: true, sauna: false, Pool: true };
  expect(amenitiesOf({ id: 1, amenities })).toEqual(['Free Wi Fi', 'Pool']);
});

test.each([
  [{}, false],
  [{ charge: 50 }, false],
  [{ charge: null, total: 100 }, false],
  [{ charge: '', total: 100 }, false],
  [{ charge: 50, total: 'soon' }, false],
  [{ charge: 0, total: 0 }, false],
  [{ charge: 0, total: 100 }, true],
  [{ charge: '50.00', total: '2,419.00' }, true],
])('whether a room can be paid with the rates %j', (rates, canBePaid) =>
  expect(feesOf(rates) !== undefined).toBe(canBePaid),
);

test.each([
  ['{"description":"Twin"}', 'Twin'],
  [{ description: 'Twin' }, 'Twin'],
  ['{broken', ''],
  [undefined, ''],
])('the room of %j', (details, text) => expect(descriptionOf(details)).toBe(text));
