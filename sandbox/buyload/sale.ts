import { money } from '../core/kinds.ts';
import { pay } from '../core/ledger.ts';
import type { Member, WalletName } from '../core/members.ts';
import { refuse } from '../core/refusal.ts';

/** The ware of which the request says all that `told` makes of it, and nothing else in those fields. */
export function wareOf<Ware>(wares: Ware[], asked: object, told: (ware: Ware) => object): Ware {
  const fits = ([name, value]: [string, unknown]) =>
    String((asked as Record<string, unknown>)[name]) === String(value);
  const ware = wares.find((each) => Object.entries(told(each)).every(fits));
  return ware ?? refuse('This plan is not for sale.');
}

export const usualCode = 'bills payment';

/** The price is in the wallet's own currency. Loads abroad do not count towards the day's total. */
export function sell(member: Member, wallet: WalletName, price: string | number, code?: string) {
  const line = pay(member, { type: 'buy load abroad', wallet, amount: money(price), code });
  return { TN: line.trackingNumber };
}
