import { expect, test } from 'vitest';
import { formatDate } from '@/core/dates';
import { pabiliVehicles } from '../vehicles';
import {
  addStop,
  dayPattern,
  getComputation,
  orZero,
  pickupLimits,
  purchaseMessages,
  reducer,
} from './rules';

test.each([
  [0, 5250, 3, true, true, '5.3', '153.00'],
  [0, 250, 2, false, false, '0.3', '52.00'],
  [0, 1150, 2, false, false, '1.1', '57.00'],
  [0, 0, 1, false, false, '0.0', '50.00'],
  [1, 12_340, 4, true, false, '12.3', '822.00'],
  [2, 30_000, 2, false, true, '30.0', '1450.00'],
  [0, undefined, 2, true, false, '0', '0'],
])(
  'vehicle %i over %s m and %i stops',
  (vehicle, getDistance, stops, cash, purchase, km, total) => {
    const { totalKm, totalPrice } = getComputation({
      selectVehicle: pabiliVehicles[vehicle],
      getDistance,
      setAddressStop: Array(stops).fill({ address: 'A' }),
      setCashHandlingEnable: cash,
      setPurchaseEnable: purchase,
    });
    expect([totalKm, totalPrice].map(orZero)).toEqual([km, total]);
  },
);

test.each([
  ['2027-01-31T10:00', 'Today, 31 January 2027, 11:00 AM', 'Wednesday, 03 March 2027, 10:00 AM'],
  ['2028-01-31T23:30', 'Tomorrow, 01 February 2028, 12:30 AM', 'Thursday, 02 March 2028, 11:30 PM'],
  ['2026-12-31T23:00', 'Tomorrow, 01 January 2027, 12:00 AM', 'Sunday, 31 January 2027, 11:00 PM'],
])('pickup times at %s', (time, ...wordings) => {
  const now = new Date(time);
  const { minimumDate, maximumDate } = pickupLimits(now);
  expect([minimumDate, maximumDate].map((each) => formatDate(each, dayPattern(each, now)))).toEqual(
    wordings,
  );
});

const apple = { name: 'Apple', quantity: '1pcs' };
const required = 'This field is required';

test.each([
  [[], '0', undefined],
  [[{ name: ' ', quantity: ' ' }], '2000', undefined],
  [[apple, { name: 'Rice' }], '50', { items: [{}, { quantity: required }] }],
  [[{}], '', { items: [{ name: required, quantity: required }], total: `${required}.` }],
])('the purchase of %j for "%s"', (PurchaseItem, TotalEstimated, messages) => {
  expect(purchaseMessages({ PurchaseItem, TotalEstimated })).toEqual(messages);
});

test.each([
  [{ type: 'add' }, [apple, { name: 'Rice' }, {}]],
  [{ type: 'remove', index: 0 }, [{ name: 'Rice' }]],
  [{ type: 'update', index: 1, data: { quantity: '2' } }, [apple, { name: 'Rice', quantity: '2' }]],
] as const)('the shopping list after %j', (action, list) => {
  expect(reducer([apple, { name: 'Rice' }], action)).toEqual(list);
});

test.each([
  [[], ['', 'X']],
  [['A'], ['A', 'X']],
  [
    ['A', ''],
    ['A', 'X'],
  ],
  [
    ['', 'B'],
    ['', 'B', 'X'],
  ],
])('another stop after %j', (before, after) => {
  const stops = addStop(
    before.map((address) => ({ address })),
    { address: 'X' },
  );
  expect(stops.map(({ address }) => address)).toEqual(after);
});
