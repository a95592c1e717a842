import type { NewReceipt } from '@/components/payment/afterPayment';
import { capitalized } from '@/core/text';
import { fieldRows } from './form';
import { isGovernmentBiller } from './government/rules';
import type { PaidBill } from './records';

export function receiptOf(bill: PaidBill): NewReceipt {
  const { billerCode, billerField } = bill;
  const fields = isGovernmentBiller(billerCode) ? billerField : billerField.slice(0, 3);
  return {
    tag: 'BILLS PAYMENT',
    headline: 'Transaction completed!',
    time: bill.createdAt,
    rows: [
      ['Biller Category', bill.billerCategory],
      ['Biller Name', bill.billerName],
      ...fieldRows(bill, fields).map(([label, value]) => [capitalized(label), value] as const),
      ['Total Amount', bill.total, 'money'],
    ],
    number: bill.trackingno ?? '',
    newTransaction: 'Bills',
  };
}
