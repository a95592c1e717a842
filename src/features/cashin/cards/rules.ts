import type { Rule, Values } from '@/components/form/useForm';
import { atLeast } from '@/components/payment/amount';
import { formatDate } from '@/core/dates';
import { toCentavos } from '@/core/money';

export const cards = {
  credit: {
    amountTitle: 'Via Credit Card',
    formTitle: 'Credit Card Information',
    type: 'CREDIT CARD',
    needsOtp: false,
    form: 'CreditCardDetails',
    summary: 'CCSummary',
  },
  debit: {
    amountTitle: 'Via Debit/Credit Card',
    formTitle: 'Debit Card Information',
    type: 'DEBIT CARD',
    needsOtp: true,
    form: 'DebitCardDetails',
    summary: 'DebitSummary',
  },
} as const;

export type CardKind = keyof typeof cards;

export const cardAmountRules: Rule<string>[] = [
  atLeast(20, 'Minimum amount is Php 20.'),
  (amount) => toCentavos(amount) > 700_000_00 && 'Maximum amount is Php 700,000.',
];

/**
 * A card is valid until the end of its expiry month; an incomplete date does not count as expired.
 */
export const isExpired = ({ year, month }: Values, now = new Date()) =>
  Boolean(year && month) && Number(`${year}${month}`) < Number(formatDate(now, 'YYYYMM'));
