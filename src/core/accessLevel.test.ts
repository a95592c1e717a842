/*
 * Checks the answers with `toBe`, so a flag value of 1 or 2 must come back unchanged and not as
 * `true`. Names are case-sensitive: "Credit to Bank" and "Credit To Bank" belong to different
 * flags, and "Cash in" is unknown.
 */
import { expect, test } from 'vitest';
import { AccessLevel } from './accessLevel';

test.each([
  ['Buy Load', {}, undefined, false],
  ['Buy Load', { buy_load: 1 }, undefined, 1],
  ['Members', { chat: false }, undefined, true],
  ['Western Union', { western_union_payout: true }, undefined, true],
  ['Cash In', { cash_in: true }, 'Cash In', true],
  ['Cash In', { cash_in: true }, 'BankToBank', false],
  ['Cash Out', {}, 'BankToBank', true],
  ['Cash in', { cash_in: true }, undefined, false],
  ['Credit to Bank', { xendit_cashout: 2 }, undefined, 2],
  ['Credit To Bank', { xendit_cashout: 2 }, undefined, true],
  ['Franchise', {}, undefined, false],
])('%s with %o in %s: %s', (name, flags, category, answer) => {
  expect(AccessLevel(name, flags, category)).toBe(answer);
});
