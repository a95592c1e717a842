import { expect, test } from 'vitest';
import { limitToAdults, maxPassengers, passengerSlots } from './passengers';

const party = ([adult, children, infant]: number[]) => ({ adult, children, infant });

test.each([
  ['one adult', [1, 0, 0], [9, 8, 1]],
  ['nobody', [0, 0, 0], [9, 0, 0]],
  ['an infant for each adult', [2, 1, 2], [6, 5, 2]],
  ['nine', [4, 3, 2], [4, 3, 2]],
])('the maximum numbers of passengers for %s', (_, counted, most) => {
  expect(maxPassengers(party(counted))).toEqual(party(most));
});

test('seniors and PWD fly without children', () => {
  for (const box of [{ senior: true }, { pwd: true }])
    expect(maxPassengers({ ...party([2, 0, 0]), ...box })).toEqual(party([9, 0, 0]));
});

test.each([
  [
    [2, 0, 2],
    [1, 0, 1],
  ],
  [
    [3, 1, 2],
    [2, 1, 2],
  ],
  [
    [1, 2, 1],
    [0, 0, 0],
  ],
])('one adult fewer than %j leaves %j', (before, after) => {
  expect(limitToAdults(before[0] - 1, party(before))).toEqual(party(after));
});

test.each([
  [
    {},
    ['Adult Passenger #1', 'Adult Passenger #2', 'Children Passenger #1', 'Infant Passenger #1'],
  ],
  [{ pwd: true }, ['PWD Passenger #1', 'PWD Passenger #2']],
  [{ senior: true, pwd: true }, ['Senior Passenger #1', 'Senior Passenger #2']],
])('the forms with %j', (boxes, headings) => {
  expect(passengerSlots({ ...party([2, 1, 1]), ...boxes }).map(({ heading }) => heading)).toEqual(
    headings,
  );
});
