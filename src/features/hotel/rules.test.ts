import { expect, test } from 'vitest';
import { bookingRecord, policyFields } from './rules';

const person = (number: number) => ({ first_name: `F${number}`, last_name: `L${number}` });

test.each([
  [[], ''],
  [[1], 'F1|^@^|L1'],
  [[1, 2], 'F1|^@^|L1|*||^@^|F2|^@^|L2'],
])('the guests %j in the record', (numbers, guests) => {
  expect(bookingRecord({ room_lead_guests: numbers.map(person) }).guests).toBe(guests);
});

test.each([
  [{ adult_count: 3, room_count: 2, room_rate: 950.5 }, ['3', '2', '950.5']],
  [null, ['', '', '']],
])('counts and rate of %j are sent as texts', (stay, texts) => {
  const record = bookingRecord({ package: stay, contact_person: person(3) });
  expect([record.adult_count, record.room_count, record.room_rate]).toEqual(texts);
  expect(record).toMatchObject({ children_count: '0', contact_person_name: 'F3|^@^|L3' });
});

test('a policy request fills in what the rate lacks', () => {
  const search = { hotel_id: 'WijN', checkIn: '2027-03-01', checkOut: '2027-03-02' };
  expect(policyFields({ ...search, room: 2, count: 3, selected: {} })).toMatchObject({
    search: { room_count: 2, adult_count: 3, children: null },
    package: { rate_type: null, room_details: { floor: null, beds: [], non_refundable: true } },
  });
});
