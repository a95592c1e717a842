import { afterEach, expect, test, vi } from 'vitest';
import { parsePoint } from '@/platform/maps/map';
import { nightsOf } from '@/shared/stays/stayFields';
import type { RentalRoom } from './records';
import {
  amenitiesOf,
  bookingBody,
  conversationOf,
  inclusionOf,
  messageTo,
  notesOf,
  roomsForGuests,
  statusOf,
  stayPrice,
} from './rules';

const priced = (...prices: RentalRoom['room_price'][]) =>
  prices.map((room_price, index) => ({ id: 9 - index, property_id: index + 1, room_price }));
const guest = {
  session: '',
  regcode: 'F000007',
  fullname: 'Ana Santos',
  email: 'a@b.example',
  mobile: '09170000007',
};
const property = { id: 1, regcode_owner: 'F000002' };

afterEach(() => void vi.useRealTimers());

test.each([
  ['Balcony', 'Laundry'],
  ['Balcony', ''],
  ['', 'Laundry'],
  ['', ''],
])('a room stores the notes "%s" and "%s" separately', (description, services) => {
  const inclusion = inclusionOf(description, services);
  expect(inclusion).not.toBe('');
  expect(notesOf({ id: 1, inclusion })).toEqual({ description, services });
});

test.each([
  [['100', '80'], '2027-03-04', 540],
  [['1,500'], '2027-03-02', 1500],
  [['450.5'], '2027-03-03', 900],
  [[150], '2027-03-01', 150],
  [['100', 'free'], '2027-03-02', 0],
  [[undefined], '2027-03-02', 0],
])('rooms at %j from March 1 to %s cost %d', (prices, checkOut, total) => {
  expect(stayPrice(priced(...prices), nightsOf({ checkIn: '2027-03-01', checkOut }))).toBe(total);
});

test('only rooms for the whole party are offered', () => {
  const rooms = ['2', '3 guests', 4, 'many', '1,000'].map((room_quantity, id) => ({
    id,
    room_quantity,
  }));
  expect(roomsForGuests(rooms, 3).map(({ id }) => id)).toEqual([1, 2, 4]);
});

test.each([
  [1, 'Available'],
  ['1', 'Available'],
  [0, 'Unavailable'],
  ['', 'Unavailable'],
  [2, 'Occupied'],
  [undefined, 'Occupied'],
])('the status %j is shown as %s', (status, label) => {
  expect(statusOf({ id: 1, status })).toBe(label);
});

test.each([
  [['45'], '', { price: '045.00', room_id: '9' }],
  [
    ['1,000', '500'],
    ' Late ',
    { price: '1500.00', room_id: '9|^@^|8', special_instruction: ' Late ' },
  ],
])('the booking of %j', (prices, instruction, fields) => {
  vi.setSystemTime(new Date(2027, 2, 5, 14, 30));
  const search = {
    property_location: '',
    occupancy_count: 1,
    checkIn: '2027-03-06',
    checkOut: '2027-03-07',
    adult: 1,
    children: 0,
    totalDays: 1,
  };
  const body = bookingBody({ property, selected: priced(...prices), search }, guest, instruction);
  expect(body).toMatchObject({ ...fields, property_id: 1, date_booked: '2027-03-05 02:30 PM' });
  expect('special_instruction' in body).toBe(instruction !== '');
  expect(body.transaction_no).toMatch(/^OSTRELAF000007[1-9]\d{9}$/);
});

test.each([undefined, 'none', '{}', '[null]'])(
  'a property with %j has neither amenities nor a map',
  (text) => {
    expect(amenitiesOf({ id: 1, amenities: text })).toEqual([]);
    expect(parsePoint({ latitude: text, longitude: 121 })).toBeUndefined();
  },
);

test('a conversation has the messages with one owner about one property', () => {
  const own = { ...messageTo(property, guest, 'own', ''), time: 2 };
  const answer = {
    ...own,
    id: 'answer',
    time: 1,
    sender_regcode: 'F000002',
    receiver_regcode: 'F000007',
  };
  const all = [own, { ...own, property_id: 2 }, { ...answer, sender_regcode: 'F000003' }, answer];
  expect(conversationOf(all, property, 'F000007')).toEqual([answer, own]);
});
