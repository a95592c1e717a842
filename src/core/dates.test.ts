import { afterEach, expect, test } from 'vitest';
import {
  ageOn,
  formatDate,
  formatDateTime,
  parseDate,
  shiftDay,
  timeAgo,
  toIsoDay,
  wallClockTime,
} from './dates';

const home = process.env.TZ;
afterEach(() => {
  process.env.TZ = home;
});

test.each(['Asia/Manila', 'America/Los_Angeles', 'UTC', 'Pacific/Kiritimati'])(
  'a picked day stays that day in %s',
  (zone) => {
    process.env.TZ = zone;
    expect(toIsoDay('1990-05-17')).toBe('1990-05-17');
    expect(toIsoDay(new Date(1990, 4, 17, 0, 5))).toBe('1990-05-17');
    expect(formatDate('1990-05-17')).toBe('May 17, 1990');
    for (const sent of ['2026-12-28T14:00:00+08:00', '2026-12-28T06:00:00Z', '2026-12-28T14:00'])
      expect(formatDateTime(wallClockTime(sent))).toBe('Dec 28, 2026 02:00 PM');
    for (const offset of ['+09:00', '+0900'])
      expect(formatDateTime(wallClockTime(`2026-12-28T14:00:00${offset}`))).toBe(
        'Dec 28, 2026 02:00 PM',
      );
  },
);

test.each([
  ['2024-01-05', 'YYYY/MM/DD', '2024/01/05'],
  ['2024-03-05', 'MM/DD/YY', '03/05/24'],
  ['2024-03-05', 'M/D/YYYY', '3/5/2024'],
  ['2024/1/5', 'dddd, DD MMMM YYYY', 'Friday, 05 January 2024'],
  ['00:07', 'hh:mm A', '12:07 AM'],
  ['12:07', 'hh:mm A', '12:07 PM'],
  ['13:30:09', 'HH:mm:ss', '13:30:09'],
  ['2023-02-29', undefined, ''],
  ['2026-01-05 10:30:00', 'MMM D, hh:mm A', 'Jan 5, 10:30 AM'],
  ['2026-01-05T22:30:00.250', 'MMM D, HH:mm:ss', 'Jan 5, 22:30:00'],
  ['2026-06-15T12:00:00.000Z', 'MMMM YYYY', 'June 2026'],
  ['2026-06-15T12:00:00+0800', 'MMMM YYYY', 'June 2026'],
  ['2026-01-05 10:75:00', undefined, ''],
  ['Jan 5, 2026', undefined, ''],
  ['01/05/2026', undefined, ''],
  ['soon', undefined, ''],
  [undefined, undefined, ''],
])('%s formatted as %s is "%s"', (value, pattern, text) => {
  expect(formatDate(value, pattern)).toBe(text);
});

test('an unreadable date is undefined', () => {
  expect(parseDate('')).toBeUndefined();
  expect(parseDate('2024-13-01')).toBeUndefined();
});

test.each([
  ['2024-02-29', { years: -1 }, '2023-02-28'],
  ['2024-01-31', { months: 1 }, '2024-02-29'],
  ['2024-12-31', { days: 1 }, '2025-01-01'],
  ['2024-03-10', { years: -18, months: -3 }, '2005-12-10'],
])('%s moved by %j is %s', (from, by, to) => {
  expect(shiftDay(from, by)).toBe(to);
});

test.each([
  ['2006-05-18', 17],
  ['2006-05-17', 18],
  ['', Number.NaN],
])('born on "%s": %d years old on 17 May 2024', (born, age) => {
  expect(ageOn(born, '2024-05-17')).toBe(age);
});

test.each([
  [0.5, 'a few seconds ago'],
  [1, 'a minute ago'],
  [59, '59 minutes ago'],
  [60, 'an hour ago'],
  [47 * 60, 'a day ago'],
  [70 * 24 * 60, '2 months ago'],
  [800 * 24 * 60, '2 years ago'],
  // A phone's clock may be behind the server's.
  [-5, 'a few seconds ago'],
])('%s minutes are "%s"', (minutes, text) => {
  const now = Date.parse('2026-03-05T12:00:00Z');
  expect(timeAgo(new Date(now - minutes * 60_000), now)).toBe(text);
});
