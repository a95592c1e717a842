import { toCentavos } from '@/core/money';

type Rate = string | number | undefined;

/** A rate has more decimals than money, and may come with commas. */
const numberOf = (rate: Rate) => Number(String(rate ?? '').replaceAll(',', ''));

export const isRate = (rate: Rate) => numberOf(rate) > 0;

/** Pesos for a foreign amount, rounded to centavos; 0 while the rate or the amount is missing. */
export function converted(rate: Rate, amount: string): number {
  // Fifteen digits remove the floating-point error that would round half a centavo down.
  const product = Number((numberOf(rate) * toCentavos(amount)).toPrecision(15));
  return Math.round(product) / 100 || 0;
}
