/*
 * Tests pricing and booking against a single one-way search for one adult, made while the module
 * loads. The tests share the stored search and its priced fare, so the booking test prices the
 * flight again and does not rely on the test before it.
 */
import { expect, test } from 'vitest';
import { daysFromToday } from '../core/formats.ts';
import { createTestClient } from '../shared/flights/testClient.ts';
import routes from './booking.ts';
import { textsOf } from './fares.ts';

const ask = createTestClient(routes);

const party = { adult: 1, children: 0, infant: 0, senior: 0 };

/**
 * PR has one row in the timetable, served by abacus, so the result holds one fare and `ids` names
 * that provider.
 */
const found = ask('merged_ticketing_service/search_flights_domestic', {
  ...party,
  origin: 'MNL',
  destination: 'CEB',
  airline: 'PR',
  leavedate: daysFromToday(3),
  seatclass: 'A',
  totalPassenger: 1,
  selectedCabin: 'Any',
  date_title: '01 Jan 2030',
});
const { itinerary, pricing } = textsOf(found.result[0].onward[0]);
const ids = { requestid: found.RQID, provider: 'abacus' };

/**
 * Sends a valid one-way request unless `changes` override a field. `return_flightid` is left out
 * because a one-way trip must not have it.
 */
const price = (changes: object, service = 'abacus_ticketing_service') =>
  ask(`${service}/pricing_rates_request`, {
    ...party,
    ...ids,
    flighttype: '2',
    onward: itinerary,
    onwardPricing: pricing,
    onward_flightid: '',
    return: '',
    returnPricing: '',
    ...changes,
  }).M;

test('a pricing request must match its provider', () => {
  // An abacus itinerary has eleven fields. The first eight are those that the other providers send
  // too, so this cuts off the three extra ones.
  const eightFields = itinerary.split('|^@^|', 8).join('|^@^|');
  expect(price({ onward: eightFields })).toBe('Invalid itinerary.');
  expect(price({ provider: 'via' }, 'merged_ticketing_service')).toBe('Invalid itinerary.');
  expect(price({ onward_flightid: undefined })).toBe('Invalid flight ID.');
  expect(price({ onwardPricing: `${pricing},MarkupFee:100` })).toBe('Invalid pricing.');
  // The id is a real one, but it belongs to quillon's requests.
  expect(price({ requestid: found.quillon_RQID })).toMatch('NO LONGER AVAILABLE');
  expect(price({})).toBe('Success');
});

/**
 * Written with commas for reading; `book` puts in the real separator.
 */
const ana = 'T:A,TL:2,FN:Ana,LN:Reyes,DOB:05/03/1990,S:,OB:1,RB:0,N:1';

const book = (passenger: string, changes = {}) =>
  ask('merged_ticketing_service/domestic_booking_request', {
    ...ids,
    passenger: passenger.replaceAll(',', '|^@^|'),
    phone: '9171234567',
    email: 'ana@example.com',
    street: 'Mabini',
    city: 'Manila',
    zipcode: '1000',
    transpass: 'Secret#1',
    ...changes,
  }).M;

test('a booking must match the priced fare, and is accepted once', () => {
  price({});
  expect(book(ana, { provider: 'via' })).toBe('This flight was not priced.');
  // The trailing separator adds an empty second record, which does not fit the pattern.
  expect(book(`${ana}|*|`)).toBe('Invalid passenger details.');
  // A one-way trip has no return baggage.
  expect(book(ana.replace('RB:0', 'RB:1'))).toBe('Invalid baggage.');
  expect(book(`${ana}|*|${ana}`)).toBe('Passengers do not match the search.');
  expect(book(ana)).toMatch('Your flight is booked.');
  // The first booking has used up the priced fare.
  expect(book(ana)).toBe('This flight was not priced.');
});
