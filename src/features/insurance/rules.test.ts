/*
 * Pins down the insurance rules with tables of inputs and expected results: prices, checks on the
 * assured person, benefit rows, description sections, product lookup and the age limit. Field
 * lists go through validateFields, which gives messages by field key. Since toEqual treats a key
 * holding undefined like an absent key, a row whose message is undefined expects no error at all.
 */
import { expect, test } from 'vitest';
import { validateFields } from '@/components/form/useForm';
import { shiftDay, today } from '@/core/dates';
import { isPositiveAmount } from '@/core/money';
import { ownerFields } from './ctpl/fields';
import * as fpg from './fpg/rules';
import { personalFields } from './malayan/fields';
import * as maxicare from './maxicare/rules';

/**
 * Each field here must stay valid, because the rows below swap one value at a time and expect no
 * message for the others. The empty middlename passes, as that field is optional.
 */
const person = {
  firstname: 'Ana',
  middlename: '',
  lastname: 'Reyes',
  date: '1990-05-17',
  occupation: 'Nurse',
  mobileno: '09171234567',
  emailaddress: 'ana@example.com',
  address: '12 Mabini St.',
};

const required = 'This field is required.';

test.each([
  ['1,250.00', true],
  [0.5, true],
  [undefined, false],
  [' ', false],
  ['TBA', false],
  ['0.00', false],
])('a cover is for sale at the price %j: %s', (price, isForSale) => {
  expect(isPositiveAmount(price)).toBe(isForSale);
});

test.each([
  ['firstname', '', required],
  ['lastname', '  ', required],
  ['date', '', required],
  ['date', today(), undefined],
  ['occupation', '', required],
  ['mobileno', '', required],
  ['mobileno', '0917123456', 'Invalid mobile number.'],
  ['mobileno', '12345678901', undefined],
  ['emailaddress', '', required],
  ['emailaddress', 'ana@example.c', 'Invalid Email'],
  ['emailaddress', 'ana@example.info', 'Invalid Email'],
  ['emailaddress', 'ana@example.com.ph', undefined],
  ['address', ' ', required],
])('the assured person with %s "%s"', (key, value, message) => {
  for (const { assuredFields } of [fpg, maxicare])
    expect(validateFields(assuredFields, { ...person, [key]: value })).toEqual({ [key]: message });
});

test('a rate shows four benefits at most, also without a name or an amount', () => {
  // Cuts off the last three rows, which are not benefits, and joins the first two cells of the
  // others, so that a benefit reads "B|2".
  const benefits = (inclusion_name?: string, amount?: string) =>
    fpg
      .rateBlock({ inclusion_name, amount })
      .rows.slice(0, -3)
      .map((row) => (row || []).slice(0, 2).join('|'));
  expect(benefits('Out-patient - B - C - D - E', '1 - 2 - 3 - 4 - 5')).toEqual([
    'Out-patient|1',
    'B|2',
    'C|3',
    'D|4',
  ]);
  expect(benefits('A - B', '1')).toEqual(['A|1', 'B|']);
  expect(benefits(undefined, '1')).toEqual(['|1']);
  expect(['2', 3, 4].map((coverage_id) => fpg.rateBlock({ coverage_id }).title)).toEqual([
    'Semi Annual',
    'Quarterly',
    undefined,
  ]);
});

test('a description has line breaks and no empty sections', () => {
  // The input holds a backslash followed by a letter, which must become a real line break or tab.
  // The coverage is then nothing but a line break, so its section is dropped.
  expect(maxicare.sectionsOf({ excludes: 'A\\n\\tB', coverage: '\\n', highlights: 'C' })).toEqual([
    { heading: 'Highlights', text: 'C' },
    { heading: 'Excludes', text: 'A\n\tB' },
  ]);
});

test.each([
  ['P1', undefined],
  ['P1', ''],
  ['P1', 'TBA'],
  ['', '999'],
])('the card %j priced %j cannot be ordered', (product_code, price) => {
  expect(maxicare.productOf({ product_code, price })).toBeUndefined();
});

test.each([
  ['date', personalFields, 'You must be at least 18 years old.'],
  ['bdate', ownerFields, 'Minimum age is 18.'],
])('the field %s refuses anyone under 18', (key, fields, message) => {
  // Shifts the date of 18 years ago by some days: -1 had the birthday yesterday, 0 has it today,
  // and 1 has it tomorrow, so that person is still 17 and gets the message.
  const said = (days: number) =>
    validateFields(
      fields.filter((field) => field.key === key),
      { [key]: shiftDay(today(), { years: -18, days }) },
    )[key];
  expect([-1, 0, 1].map(said)).toEqual([undefined, undefined, message]);
});
