/**
 * Shared settings of an amount input, and its error message.
 */
export const amountField = {
  key: 'amount',
  label: 'Amount',
  kind: 'amount',
  icon: 'amount',
} as const;

export const invalidAmount = 'Invalid. Please input a valid amount.';
