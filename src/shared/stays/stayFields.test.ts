/*
 * Checks the date and guest rules of a stay by calling the field definitions directly, without
 * rendering a form. Dates are plain year-month-day texts, whose alphabetical order is also their
 * order in time.
 */
import { expect, test } from 'vitest';
import { validateFields } from '@/components/form/useForm';
import { guestCounters, nightsOf, overnightDates, stayDates } from './stayFields';

const required = 'This field is required.';
const tooEarly = 'Check out day must be ahead from check in date';

// With both dates empty the check-out gets the "ahead" message, because an empty text is not later
// than another empty text. Only once a check-in exists does an empty check-out count as required.
test.each([
  ['', '', { checkIn: required, checkOut: tooEarly }],
  ['2027-03-01', '', { checkOut: required }],
  ['2027-03-01', '2027-03-01', { checkOut: tooEarly }],
  ['2027-03-01', '2027-03-02', {}],
])('an overnight stay from "%s" to "%s"', (checkIn, checkOut, errors) => {
  expect(validateFields(overnightDates, { checkIn, checkOut })).toEqual(errors);
});

// Only a check-in after the 5th clears the check-out; the 5th itself is kept, since these fields
// allow both dates on one day.
test.each([
  ['2027-03-04', {}],
  ['2027-03-05', {}],
  ['2027-03-06', { checkOut: '' }],
])('a check-in moved to %s, with a check-out on the 5th', (day, change) => {
  expect(stayDates[0].alsoSet(day, { checkOut: '2027-03-05' })).toEqual(change);
});

// Children follow the adults down only if both counts were equal: 3 and 3 become 2 and 2, but 5
// children stay 5. Raising the adults changes nothing.
test.each([
  [3, 3, 2, { children: 2 }],
  [3, 5, 2, {}],
  [2, 2, 3, {}],
])('%d adults with %d children become %d', (adult, children, count, change) => {
  expect(guestCounters(1)[1].alsoSet(count, { adult, children })).toEqual(change);
});

test('children can only stay with an adult', () => {
  const [, adult, children] = guestCounters(0);
  expect([adult.min({ children: 0 }), adult.min({ children: 2 })]).toEqual([0, 1]);
  expect(children.max({ adult: 0 })).toBe(0);
  expect(children.max({ adult: 1 })).toBeGreaterThan(9);
});

// The same day gives a difference of 0, which is lifted to 1.
test.each([
  ['2027-03-01', 1],
  ['2027-03-02', 1],
  ['2027-04-01', 31],
])('from 1 March to %s are %d nights', (checkOut, nights) => {
  expect(nightsOf({ checkIn: '2027-03-01', checkOut })).toBe(nights);
});
