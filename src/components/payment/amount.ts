import { toCentavos } from '@/core/money';
import type { Rule } from '../form/useForm';

export const amountField = {
  key: 'amount',
  label: 'Amount',
  kind: 'amount',
  icon: 'amount',
} as const;

/** Requires a minimum amount. Also rejects text that is not a number, such as a lone ".". */
export const atLeast =
  (pesos: number, message: string): Rule<string> =>
  (amount) =>
    !(toCentavos(amount) >= pesos * 100) && message;
