import { expect, test } from 'vitest';
import type { FlightSearchQuery, Repricing } from './records';
import {
  convertMinutes,
  hasFare,
  hasReceipt,
  listedPrice,
  noFlightsMessage,
  offerError,
  priceNotice,
  repricedFare,
  searchBody,
} from './rules';

const query: FlightSearchQuery = {
  origin: 'MNL',
  destination: 'CEB',
  leavedate: '2027-03-10',
  returndate: '',
  adult: 2,
  children: 0,
  infant: 1,
  senior: false,
  pwd: false,
  totalPassenger: 3,
  class: 'ECONOMY',
  airline: 'ALL',
  type: '1',
};
const there = { src: { code: 'MNL' }, dest: { code: 'CEB' }, date: '2027-03-10' };
const back = { src: { code: 'CEB' }, dest: { code: 'MNL' }, date: '2027-03-12' };

test.each([
  [{}, {}],
  [{ type: '2', returndate: '2027-03-12' }, { sectorInfos: [there, back] }],
  [{ airline: '5J' }, { prefAirlines: [{ code: '5J' }] }],
  [{ senior: true }, { senior: true }],
  [{ pwd: true }, { pwd: true }],
])('the search body for %j', (asked, sent) => {
  expect(searchBody({ ...query, ...asked })).toStrictEqual({
    sectorInfos: [there],
    paxCount: { adt: '2', chd: '0', inf: '1' },
    route: 'ALL',
    class: 'ECONOMY',
    multiCity: false,
    ...sent,
  });
});

const fare = (amount: number | string) => ({ totalFare: { total: { amount } } });
const some = [{ key: 'a', fares: fare(500) }];
const unpriced = [{ key: 'a' }, { key: 'b', fares: fare('N/A') }];

test.each([
  ['Domestic', '1', { onwardJourneys: some, returnJourneys: [] }, undefined],
  ['Domestic', '1', {}, 'No onward flight available'],
  ['Domestic', '1', { onwardJourneys: unpriced }, 'No onward flight available'],
  ['Domestic', '2', { onwardJourneys: some }, 'No return flight available'],
  ['International', '1', { onwardJourneys: some, combinedJourneys: [] }, undefined],
  [
    'International',
    '2',
    { onwardJourneys: [], returnJourneys: [], combinedJourneys: some },
    undefined,
  ],
  ['International', '2', { onwardJourneys: some }, 'No flight available'],
] as const)('a search, %s of type %s, that found %j', (activeFlight, type, lists, lack) => {
  const searchedFlight = { ...(lists as object), isDomestic: activeFlight === 'Domestic' };
  expect(noFlightsMessage({ activeFlight, type, searchedFlight })).toBe(lack);
});

test.each([
  ['only', 500, 20, 535],
  ['onward', '500', '20', 525],
  ['return', 400, '20', 410],
  ['onward', 0.1, '0.05', 15.13],
  ['return', 0.2, '0.05', 0.22],
] as const)('the %s list with a fare of %s and a markup of %s', (list, amount, markup, price) => {
  expect(listedPrice({ key: 'a', fares: fare(amount) }, { totalCharge: '15', markup }, list)).toBe(
    price,
  );
});

test('formats travel times', () => {
  expect([45, 59, 60, 125, undefined].map(convertMinutes)).toEqual([
    '45m',
    '0hr 59m',
    '1hr 0m',
    '2hr 5m',
    '',
  ]);
});

const fareChange = { oldFare: 500, newFare: '1,520.50' };

test.each<[Repricing['reviewStatuses'], unknown]>([
  [{ searchExpired: true, fareChange }, 'Search Expired'],
  [{ soldOut: true, fareChange }, 'Flight Not Available'],
  [{ fareChange, soldOut: true }, undefined],
  [{ timeChange: true }, 'Flight Not Available'],
  [{ timeChange: { message: 'Leaves at 9:00' } }, 'Leaves at 9:00'],
  [{}, undefined],
])('the statuses %j end the offer with %j', (reviewStatuses, end) => {
  expect(offerError({ reviewStatuses })).toEqual(end);
});

test.each([
  [{ fare: fare(500) }, 500, true],
  [{ reviewStatuses: { fareChange } }, 1520.5, true],
  [{ reviewStatuses: { fareChange: { oldFare: 500 } } }, 0, false],
  [{ fare: fare('') }, '', false],
  [{}, undefined, true],
])('the repricing %j has the fare %s and can be booked: %s', (repricing, amount, isBooked) => {
  expect([repricedFare(repricing), hasFare(repricing)]).toEqual([amount, isBooked]);
});

test.each([
  [{ fare: fare('500.30') }, undefined],
  [{ fare: fare(500.31) }, 'Price has been changed.'],
  [{ reviewStatuses: { fareChange } }, 'Price has been changed from 500 to 1,520.50'],
])('a listed fare of 500.30, repriced as %j', (repricing, notice) => {
  expect(priceNotice(repricing, 500.1 + 0.2)).toBe(notice);
});

test.each([
  ['PENDING', 'VF1', true],
  ['PENDING', 'CV1', false],
  ['ABORTED', 'VF1', false],
  ['FAILED', undefined, false],
])('a %s booking %s has a receipt: %s', (status, trackingno, has) => {
  expect(hasReceipt({ status, trackingno })).toBe(has);
});
