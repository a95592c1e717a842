export const amountField = {
  key: 'amount',
  label: 'Amount',
  kind: 'amount',
  icon: 'amount',
} as const;
