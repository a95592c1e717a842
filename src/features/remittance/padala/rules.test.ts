import { afterEach, expect, test, vi } from 'vitest';
import { iRemitClaim, underAge } from './rules';

afterEach(() => {
  vi.useRealTimers();
});

test.each([
  ['2008-03-10', '2026-03-10', false],
  ['2008-03-11', '2026-03-10', true],
  ['2008-02-29', '2026-02-28', true],
  ['2008-02-29', '2026-03-01', false],
  ['', '2026-03-10', false],
])('born %j, on %s under age: %s', (born, day, isUnder) => {
  vi.setSystemTime(new Date(`${day}T00:00:01`));
  expect(Boolean(underAge(born))).toBe(isUnder);
});

test.each([
  ['Cruz,Ana', 'Cruz', 'Ana'],
  ['Dela Cruz, Ana Marie', 'Dela Cruz', ' Ana Marie'],
  ['Cruz, Ana, Reyes', 'Cruz', ' Ana'],
  ['Ana Cruz', 'Ana Cruz', undefined],
  [undefined, undefined, undefined],
])('the iRemit name %j is split', (Beneficiary, lname, fname) => {
  expect(iRemitClaim({ Beneficiary }).names).toEqual({ lname, fname, mname: '' });
});
