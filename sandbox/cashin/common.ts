import { credit } from '../core/ledger.ts';
import type { Member } from '../core/members.ts';
import { refuse } from '../core/refusal.ts';
import { matching, money, type Validator } from '../core/validators.ts';
import { openPayment } from '../shared/payPages.ts';

export const twoDecimals: Validator<number> = (value) =>
  money(matching(/^\d+\.\d\d$/, 'must have two decimals')(value));

export function requireFlag(member: Member, flag: string) {
  if (!member.flags[flag]) refuse('This service is not available to your account.');
}

/** The member pays amount and charge to the gateway; only the amount is added to the wallet. */
export const openCashInPayment = (gateway: string, member: Member, amount: number, charge = 0) =>
  openPayment({
    gateway,
    total: amount + charge,
    onPaid: () => credit(member, { type: 'Cash In', amount, charge }),
  });
