import { type Amount, addMoney, plainMoney } from '@/core/money';
import { areAmounts } from '@/shared/remittance/fees';

/** Unlike a fee elsewhere, a missing one is not 0 here. */
export const isNumber = (amount?: Amount | null) =>
  String(amount ?? '').trim() !== '' && areAmounts(amount ?? '');

/** The summary writes two decimals, the receipt the bare number. */
export function totalsOf(amount: string, charge: Amount) {
  const total = addMoney(amount, charge);
  return { summary: plainMoney(total), receipt: String(total) };
}
