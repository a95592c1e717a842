import type { Row } from '@/components/lists/Rows';
import type { ReceiptRecord } from '@/components/payment/Receipt';
import { centavos } from '@/core/money';
import { joinWords } from '@/shared/remittance/people';
import type { Beneficiary, Order, Sender, Sent } from './records';

export const heading = { title: 'Corvane to Cebuana', logo: 'cebuana' };

export const amountBounds = 'Amount should be ₱1 - ₱40,000';

export const withinBounds = (amount: string) =>
  !(centavos(amount) >= 1_00 && centavos(amount) <= 40_000_00) && amountBounds;

/** The day as the server wrote it, in every time zone. */
export const birthDay = (dateTime = '') => dateTime.split('T')[0];

export const senderName = ({ C_FN, C_LN }: Sender) => joinWords(C_FN, C_LN);
export const beneficiaryName = ({ B_FN, B_LN }: Beneficiary) => joinWords(B_FN, B_LN);

export const isHeld = ({ S }: Sent) => Number(S) === 2;

export const isSameBeneficiary = ({ B_ID: one }: Beneficiary, { B_ID: other }: Beneficiary) =>
  one === other || Number(one) === Number(other);

export const orderRows = (order: Order, prefix: string): Row[] => [
  ['Sender', senderName(order.senderDetails)],
  ['Beneficiary', beneficiaryName(order.beneficiaryDetails)],
  ['Currency', order.amountParam.newCurrency],
  ['Total Amount', order.rateResponse.TA, { format: 'money', prefix }],
];

export const receiptOf = (order: Order, { M, TN, RF }: Sent, trackno = ''): ReceiptRecord => ({
  tag: 'SEND MONEY',
  headline: M || 'Transaction completed!',
  rows: orderRows(order, 'Php '),
  numberLabel: 'Tracking No.',
  number: TN || trackno,
  secondNumber: RF ? ['Reference Number:', RF] : undefined,
  again: 'WenzoToCebuana',
  buttons: ['Save', 'Share'],
});
