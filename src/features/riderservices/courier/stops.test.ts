/*
 * Pins down the messages of `stopError` and the remarks built by `courierStop`. Each faulty stop
 * is a valid one with some fields replaced, and it is tried both as the pickup and as the second
 * drop-off.
 */
import { expect, test } from 'vitest';
import { courierStop, newStop, type Stop, stopError } from './stops';

const right = { ...newStop(), address: 'Rizal Park', name: 'Ana 2', phone: '09171234567' };
const name = ['Please input a valid name', 'Please input a valid Drop Off name (2)'];
const eleven = [
  'Pickup Contact number should be a valid 11-digit number',
  'Dropoff (2) Contact number should be a valid 11-digit number',
];

// Each row has the faulty fields, the messages for pickup and drop-off, and the drop-off's title
// if it isn't "Error". Rows with two faults fix the order of checks: address before name, name
// before phone.
test.each<[Partial<Stop>, string[], string?]>([
  [
    { address: '', name: '' },
    ["Please input valid pick up address'", 'Please input a valid Drop Off Address (2)'],
    'Notice',
  ],
  [{ name: '', phone: '' }, ['Please a input valid name', name[1]]],
  [{ name: 'Niño' }, name],
  [{ name: 'Ma. Ana-Luz' }, name],
  [
    { phone: '' },
    ['Please input a valid phone number', 'Please input a valid Drop Off contact number (2)'],
  ],
  [
    { phone: '9171234567' },
    [
      ' Pickup contact number should start with "09"',
      ' Dropoff contact number (2) must start with 09',
    ],
  ],
  [{ phone: '0917123456' }, eleven],
  [{ phone: '0917 123456' }, eleven],
])('a stop with %j', (fault, [ofPickup, ofDropOff], title = 'Error') => {
  // An untouched stop follows the faulty one, so the message must come from the earlier stop. At
  // index 2 the faulty stop is drop-off 2.
  const wrong = { ...right, ...fault };
  expect(stopError([wrong, newStop()])).toEqual(['Error', ofPickup]);
  expect(stopError([right, right, wrong, newStop()])).toEqual([title, ofDropOff]);
});

// A note of only spaces counts as empty, so no stray "; " is left.
test.each([
  ['Ring twice', 'Blue gate', 'Ring twice; Blue gate'],
  [' ', 'Blue gate', 'Blue gate'],
  ['', '', ''],
])('the notes "%s" and "%s"', (instructions, landmark, remarks) => {
  expect(courierStop({ ...right, instructions, landmark }).remarks).toBe(remarks);
});
