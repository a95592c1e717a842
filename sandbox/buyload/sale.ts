import { debit } from '../core/ledger.ts';
import type { Member, WalletName } from '../core/members.ts';
import { refuse } from '../core/refusal.ts';
import { money } from '../core/validators.ts';

export function findProduct<Product>(
  products: Product[],
  sent: object,
  toRequestFields: (product: Product) => object,
): Product {
  const matches = ([name, value]: [string, unknown]) =>
    String((sent as Record<string, unknown>)[name]) === String(value);
  const product = products.find((each) => Object.entries(toRequestFields(each)).every(matches));
  return product ?? refuse('This plan is not available.');
}

export const loadOtpPurpose = 'bills payment';

/**
 * The price is in the wallet's currency. Load abroad does not count towards the daily total above
 * which local load needs an OTP.
 */
export function sell(
  member: Member,
  wallet: WalletName,
  price: string | number,
  otpPurpose?: string,
) {
  const line = debit(member, { type: 'buy load abroad', wallet, amount: money(price), otpPurpose });
  return { TN: line.trackingNumber };
}
