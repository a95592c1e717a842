import type { Rule } from '@/components/form/useForm';
import { centavos } from '@/core/money';

export const amountField = {
  key: 'amount',
  label: 'Amount',
  kind: 'amount',
  icon: 'amount',
} as const;

/** What is no number, as a lone ".", is too small. */
export const atLeast =
  (pesos: number, message: string): Rule<string> =>
  (amount) =>
    !(centavos(amount) >= pesos * 100) && message;
