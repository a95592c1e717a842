/*
 * Shows the receipt of a used voucher from the reply passed by `Vouchers`; a missing tracking
 * number is left blank.
 */
import { Receipt } from '@/components/payment/Receipt';
import { receiptRows, type VoucherReceipt } from './rules';

export const SuccessVoucher = ({ response = {} }: { response?: VoucherReceipt }) => (
  <Receipt
    headline="Successfully claimed!"
    rows={receiptRows(response)}
    number={response.tracking_no ?? ''}
    logo="corvanev2"
    newTransaction="Network"
  />
);
