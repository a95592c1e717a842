import { type Amount, sumAmounts, toFixedAmount } from '@/core/money';

export function totalsOf(amount: string, charge: Amount) {
  const total = sumAmounts(amount, charge);
  return { summary: toFixedAmount(total), receipt: String(total) };
}
