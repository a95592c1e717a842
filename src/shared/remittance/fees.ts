import { type Amount, centavos } from '@/core/money';

/** A line of the `FeePanel` that reads as the server wrote it. */
export const feeAsReceived = (label: string, fee?: Amount) =>
  [label, fee, `Php ${fee === undefined || fee === '' ? '0.00' : fee}`] as const;

/** Nothing is offered for payment whose price cannot be read; a missing fee is 0. */
export const areAmounts = (...amounts: (Amount | undefined)[]) =>
  amounts.every((amount) => Number.isFinite(centavos(amount)));

/** The same where a missing amount is not 0. */
export const isNumber = (amount?: Amount | null) =>
  String(amount ?? '').trim() !== '' && areAmounts(amount ?? '');
