import { DetailRows } from '@/components/lists/DetailRows';
import { toReceipt } from '@/components/payment/afterPayment';
import { PaymentMethods } from '@/components/payment/Balance';
import { Checkout } from '@/components/payment/Checkout';
import { FeePanel } from '@/components/payment/FeePanel';
import { paymentOtp, usePayment } from '@/components/payment/usePayment';
import { ApiConfig } from '@/core/api/config';
import { errorText, showError } from '@/core/errors';
import { describePayment, sumAmounts } from '@/core/money';
import type { SendInPayment } from '@/core/requests/run';
import { fieldRows, paymentBody } from './form';
import { paidBill } from './payment';
import { receiptOf } from './receipt';
import type { BillPayment } from './records';
import { requests } from './requests';

/** CAGELCO I wants the bill's picture uploaded before the payment. */
async function pay(bill: BillPayment, transpass: string, send: SendInPayment) {
  if (bill.billerName !== 'CAGELCO I' || !bill.attachFile)
    return send(requests.billsTransact, { bill, sent: paymentBody(bill, { transpass }) });
  const { reply, error } = await send(requests.uploadBillAttachment, { uri: bill.attachFile });
  if (!reply) return { error };
  const attachmentUrl = `${ApiConfig.urlv2}/src/files/cagelco/${reply.data.filename}`;
  return send(requests.billsTransact, {
    bill,
    sent: paymentBody(bill, { transpass, attachmentUrl }),
  });
}

export function BillsSummary({ biller: bill }: { biller: BillPayment }) {
  const payment = usePayment({
    description: describePayment(bill.billerName, sumAmounts(bill.amount, bill.transFee)),
    otp: paymentOtp,
    pay: ({ transpass }, { send }) => pay(bill, transpass, send),
    onSuccess: ({ data }) => toReceipt('Success', receiptOf(paidBill(bill, data))),
    // Show only the error's text: a biller may refuse with the code of an expired session, which
    // would open the login.
    onError: (error) => showError(errorText(error)),
  });
  return (
    <Checkout payment={payment} title="" label="Proceed">
      <PaymentMethods note="More options here very soon!" />
      <DetailRows title="Transaction Summary" rows={fieldRows(bill)} />
      <FeePanel amount={bill.amount} charge={bill.transFee} />
    </Checkout>
  );
}
