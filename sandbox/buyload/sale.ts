import { debit } from '../core/ledger.ts';
import type { Member, WalletName } from '../core/members.ts';
import { refuse } from '../core/refusal.ts';
import { money } from '../core/validators.ts';

/** The ware of which the request says all that `told` makes of it, and nothing else in those fields. */
export function findProduct<Ware>(
  wares: Ware[],
  asked: object,
  toRequestFields: (ware: Ware) => object,
): Ware {
  const fits = ([name, value]: [string, unknown]) =>
    String((asked as Record<string, unknown>)[name]) === String(value);
  const ware = wares.find((each) => Object.entries(toRequestFields(each)).every(fits));
  return ware ?? refuse('This plan is not for sale.');
}

export const loadOtpPurpose = 'bills payment';

/** The price is in the wallet's own currency. Loads abroad do not count towards the day's total. */
export function sell(member: Member, wallet: WalletName, price: string | number, code?: string) {
  const line = debit(member, { type: 'buy load abroad', wallet, amount: money(price), code });
  return { TN: line.trackingNumber };
}
