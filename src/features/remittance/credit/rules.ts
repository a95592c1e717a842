import { type Amount, addMoney, plainMoney } from '@/core/money';

/** The summary writes two decimals, the receipt the bare number. */
export function totalsOf(amount: string, charge: Amount) {
  const total = addMoney(amount, charge);
  return { summary: plainMoney(total), receipt: String(total) };
}
