import { type Kind, matching, money } from '../core/kinds.ts';
import { give } from '../core/ledger.ts';
import type { Member } from '../core/members.ts';
import { refuse } from '../core/refusal.ts';
import { openPayment } from '../shared/payPages.ts';

export const twoDecimals: Kind<number> = (value) =>
  money(matching(/^\d+\.\d\d$/, 'must have two decimals')(value));

export function allowed(member: Member, flag: string) {
  if (!member.flags[flag]) refuse('This service is not available to your account.');
}

/** The gateway takes amount and charge; the wallet gets the amount. */
export const cashInThrough = (gateway: string, member: Member, amount: number, charge = 0) =>
  openPayment({
    gateway,
    total: amount + charge,
    onPaid: () => give(member, { type: 'Cash In', amount, charge }),
  });
