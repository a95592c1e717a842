import type { Rule } from '@/components/form/useForm';
import { centavos } from '@/core/money';

/** What is no number, as a lone ".", is too small. */
export const atLeast =
  (pesos: number, message: string): Rule<string> =>
  (amount) =>
    !(centavos(amount) >= pesos * 100) && message;
