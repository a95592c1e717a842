import { expect, test, vi } from 'vitest';
import { LOGOUT } from '@/core/store/reducers';
import { StateStorage } from '@/core/store/saving';
import { createAppStore, dispatch } from '@/core/store/store';
import { countRefusal, errorCount, resetErrorCount } from './errorCount';
import { invalidMobile, isInMenu, minusCharge, plusFee } from './rules';

vi.mock('@/platform/storage', () => ({ writeText: async () => {} }));
vi.mock('@/platform/appState', () => ({ onAppBackground: () => {} }));

test.each([
  ['the first 402 alone', [402, 402, 402], [true, false, false]],
  ['a 402 after other refusals', [400, 502, '402'], [false, false, true]],
  ['no 402 after a mere logout', [402, 'logout', 402], [true, false]],
  ['a 402 after a payout', [402, 402, 'paid', 402], [true, false, true]],
])('the update is offered for %s', (_, events, offers) => {
  createAppStore({ remittance: errorCount }, new StateStorage('key', 0));
  const offered: boolean[] = [];
  for (const code of events) {
    if (code === 'paid') resetErrorCount();
    else if (code === 'logout') dispatch({ type: LOGOUT });
    else offered.push(countRefusal({ code }));
  }
  expect(offered).toEqual(offers);
});

test.each([
  [234.5, 2, 232.5, 236.5],
  ['1,000.10', '0.20', 999.9, 1000.3],
  [500, 0, 500, 500],
  [500, undefined, 0, 500],
])('%s with %s totals %s in the summary and %s on the receipt', (amount, fee, less, plus) => {
  expect([minusCharge(amount, fee), plusFee(amount, fee)]).toEqual([less, plus]);
});

test.each([
  ['0917123456', true],
  ['09171234567', false],
  ['091712345678', true],
  ['63917123456', true],
  ['639171234567', false],
  ['12345', false],
])('the mobile number %s is refused: %s', (number, isRefused) => {
  expect(Boolean(invalidMobile(number))).toBe(isRefused);
});

test.each([
  ['BM Express', 'P0410', false],
  ['Palm Exchange', 'P0146', false],
  ['P0236', 'X1', false],
  ['BM Express Two', 'P01460', true],
])('%s with the code %s is shown on the hub: %s', (Name, PartnerCode, stands) => {
  expect(isInMenu({ Name, PartnerCode })).toBe(stands);
});
