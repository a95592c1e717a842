import { toCentavos, toNumber } from '@/core/money';

type Rate = string | number | undefined;

export const isRate = (rate: Rate) => toNumber(rate) > 0;

/** Pesos for a foreign amount, rounded to centavos; 0 while the rate or the amount is missing. */
export function converted(rate: Rate, amount: string): number {
  // Fifteen digits remove the floating-point error that would round half a centavo down.
  const product = Number((toNumber(rate) * toCentavos(amount)).toPrecision(15));
  return Math.round(product) / 100 || 0;
}
