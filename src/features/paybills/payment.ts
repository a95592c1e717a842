import { addMoney } from '@/core/money';
import { buildTransactPayload } from './government/rules';
import { type BillPayment, type Entries, type PaidBill, textOf } from './records';

export type Order = {
  bill: BillPayment;
  transpass: string;
  /** Where the server keeps the bill's picture, if it was uploaded. */
  stored?: string;
};

/** The new balance and the transaction's number. */
export type Paid = { EC?: string | number; TN?: string | number };

/** This biller wants the three parts of the name as one, too. */
const joinsNames = 851;

/** What the server gets: nothing that only the screens need. */
export function requestOf({ bill, transpass, stored }: Order): Entries {
  const { billerField, transFee, billerGroup, billerDesc, isForSave, billerCategory, ...sent } =
    bill;
  const names = [sent.fname, sent.mname, sent.lname].map((name) => textOf(name).trim());
  return buildTransactPayload(bill.billerCode, {
    ...sent,
    ...(Number(bill.billerCode) === joinsNames && {
      subscribername: names.filter(Boolean).join(' '),
    }),
    ...(stored && { attachFile: stored }),
    transpass,
  });
}

/** The picture's place on the phone is of no use later. */
export const paidBill = ({ attachFile, ...bill }: BillPayment, paid?: Paid): PaidBill => ({
  ...bill,
  total: addMoney(bill.amount, bill.transFee),
  balanceAfterSender: paid?.EC,
  trackingno: paid?.TN,
  createdAt: new Date().toISOString(),
});
