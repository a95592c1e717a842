/*
 * Limits the amounts each wallet accepts; a rule yields its message on a violation and false
 * otherwise.
 */
import { invalidAmount, type Rule } from '@/components/form/useForm';

/** GCash accepts whole pesos only. */
export const gcashAmount: Rule<string>[] = [
  (text) => Number(text) > 40_000 && 'The maximum transaction amount is ₱40,000.',
  (text) => Number(text) < 100 && 'The minimum transaction amount is ₱100.',
  (text) => text.includes('.') && invalidAmount,
];

/**
 * Both limits are inclusive: 100 and 50,000 pass, 99 fails.
 */
export const paymayaAmount: Rule<string>[] = [
  (text) =>
    (Number(text) < 100 || Number(text) > 50_000) && 'Amount should be between ₱100 - ₱50,000',
];
