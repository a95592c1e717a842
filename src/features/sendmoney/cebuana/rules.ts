import type { Row } from '@/components/lists/DetailRows';
import type { NewReceipt } from '@/components/payment/afterPayment';
import { toCentavos } from '@/core/money';
import { type Beneficiary, beneficiaryName, senderName } from '@/shared/remittance/cebuana';
import type { Order, Sent } from './records';

export const heading = { title: 'Corvane to Cebuana', logo: 'cebuana' } as const;

export const amountBounds = 'Amount should be ₱1 - ₱40,000';

export const withinBounds = (amount: string) =>
  !(toCentavos(amount) >= 1_00 && toCentavos(amount) <= 40_000_00) && amountBounds;

export const isOnHold = ({ S }: Sent) => Number(S) === 2;

export const onHoldMessage = ({ TN = '' }: Sent) =>
  `To complete your Cebuana transfer, open "Check Reference" under Cebuana and enter the code from your email. Tracking Number: ${TN}`;

export const isSameBeneficiary = ({ B_ID: one }: Beneficiary, { B_ID: other }: Beneficiary) =>
  one === other || Number(one) === Number(other);

export const orderRows = (order: Order, prefix: string): Row[] => [
  ['Sender', senderName(order.senderDetails)],
  ['Beneficiary', beneficiaryName(order.beneficiaryDetails)],
  ['Currency', order.amountParam.newCurrency],
  ['Total Amount', order.rateResponse.TA, { format: 'money', prefix }],
];

export const receiptOf = (order: Order, { M, TN, RF }: Sent, trackno = ''): NewReceipt => ({
  tag: 'SEND MONEY',
  headline: M || 'Transaction completed!',
  rows: orderRows(order, 'Php '),
  numberLabel: 'Tracking No.',
  number: TN || trackno,
  otherNumber: RF ? ['Reference Number:', RF] : undefined,
  newTransaction: 'WenzoToCebuana',
  buttons: ['Save', 'Share'],
});
