import { sumAmounts } from '@/core/money';
import type { BillPayment, Entries, PaidBill } from './records';

/** A bill, and what the server gets of it. */
export type Order = { bill: BillPayment; sent: Entries };

/** The new balance and the transaction's number. */
export type Paid = { EC?: string | number; TN?: string | number };

/** The picture's place on the phone is of no use later. */
export const paidBill = ({ attachFile, ...bill }: BillPayment, paid?: Paid): PaidBill => ({
  ...bill,
  total: sumAmounts(bill.amount, bill.transFee),
  balanceAfterSender: paid?.EC,
  trackingno: paid?.TN,
  createdAt: new Date().toISOString(),
});
