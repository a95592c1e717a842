import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { validatePassengerBirthDate } from './passengerBirthDate';

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

test.each([
  ['2024-05-17', '', 2, 12, 'C', 'This field is required.'],
  ['2024-05-17', '2024-05-18', 0, 2, 'I', 'Birth date cannot be in the future'],
  ['2024-05-17', '2024-05-17', 0, 2, 'I', ''],
  ['2024-05-17', '2022-05-16', 0, 2, 'I', 'Age must be under 2 years'],
  ['2024-05-17', '2012-05-17', 2, 12, 'C', ''],
  ['2024-05-17', '2012-05-16', 2, 12, 'C', 'Age must be between 2 and 11 years old'],
  ['2024-05-17', '1964-11-17', 12, 60, 'A', ''],
  ['2024-05-17', '1964-05-16', 12, 60, 'A', 'Age must be 59 years old and below'],
  ['2024-05-17', '2013-01-01', 12, 60, 'A', 'Age must be 12 years old and above'],
  ['2024-05-17', '1965-01-01', 60, 0, 'P', 'Age must be 60 years old and above'],
  ['2024-02-29', '2013-02-28', 0, 11, 'C', ''],
  ['2024-02-29', '2022-03-01', 2, 12, 'C', 'Age must be between 2 and 11 years old'],
  ['2023-02-28', '2012-02-29', 11, 0, 'X', 'Birth date is too recent for this passenger type'],
  ['2023-03-01', '2012-02-29', 11, 0, 'X', ''],
  [
    '2023-03-01',
    '2012-02-29',
    0,
    11,
    'X',
    'Birth date is too far in the past for this passenger type',
  ],
  ['2024-05-17', '2014-05-17', 12, 8, 'X', 'Invalid birth date for this passenger type'],
])('on %s, born "%s" (%d to %d, %s): "%s"', (now, born, minYears, maxYears, type, message) => {
  vi.setSystemTime(new Date(`${now}T10:00:00`));
  expect(validatePassengerBirthDate(born, minYears, maxYears, type)).toBe(message);
});
