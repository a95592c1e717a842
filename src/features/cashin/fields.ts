import type { Rule } from '@/components/form/useForm';
import { toCentavos } from '@/core/money';

/** What is no number, as a lone ".", is too small. */
export const atLeast =
  (pesos: number, message: string): Rule<string> =>
  (amount) =>
    !(toCentavos(amount) >= pesos * 100) && message;
