import { type Amount, sumAmounts, toFixedAmount } from '@/core/money';

/** Amount plus charge: with two decimals for the summary, as a plain number for the receipt. */
export function totalsOf(amount: string, charge: Amount) {
  const total = sumAmounts(amount, charge);
  return { summary: toFixedAmount(total), receipt: String(total) };
}
