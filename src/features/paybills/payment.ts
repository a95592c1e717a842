import { sumAmounts } from '@/core/money';
import type { BillPayment, Entries, PaidBill } from './records';

export type Order = { bill: BillPayment; sent: Entries };

/** `EC` is the new balance, `TN` the transaction number. */
export type PaymentReply = { EC?: string | number; TN?: string | number };

/** The record of a paid bill, without the picture's path on the phone, which is useless by now. */
export const paidBill = ({ attachFile, ...bill }: BillPayment, paid?: PaymentReply): PaidBill => ({
  ...bill,
  total: sumAmounts(bill.amount, bill.transFee),
  balanceAfterSender: paid?.EC,
  trackingno: paid?.TN,
  createdAt: new Date().toISOString(),
});
