import { formatMoney, toCentavos } from '@/core/money';
import type { Rule } from '../form/useForm';

export const amountField = {
  key: 'amount',
  label: 'Amount',
  kind: 'amount',
  icon: 'amount',
} as const;

/** Also rejects text that is not a number, such as a lone ".". */
export const atLeast =
  (pesos: number, message = `The minimum amount is PHP ${formatMoney(pesos)}.`): Rule<string> =>
  (amount) =>
    !(toCentavos(amount) >= pesos * 100) && message;
