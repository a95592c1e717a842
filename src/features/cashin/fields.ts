import type { Rule } from '@/components/form/useForm';
import { toCentavos } from '@/core/money';

/** Requires a minimum amount. Also rejects text that is not a number, such as a lone ".". */
export const atLeast =
  (pesos: number, message: string): Rule<string> =>
  (amount) =>
    !(toCentavos(amount) >= pesos * 100) && message;
