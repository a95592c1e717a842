import { DetailRows } from '@/components/lists/DetailRows';
import { toReceipt } from '@/components/payment/afterPayment';
import { Balance } from '@/components/payment/Balance';
import { Checkout } from '@/components/payment/Checkout';
import { FeePanel, totalWithFees } from '@/components/payment/FeePanel';
import { paymentOtp, usePayment } from '@/components/payment/usePayment';
import { describePayment, formatPhp, toCentavos } from '@/core/money';
import { capitalized } from '@/core/text';
import { type CheckedTransfer, requests } from '../requests';

export function Confirmation({ checking }: { checking: CheckedTransfer & { amount: number } }) {
  // The request's `regcode` is the member's own, so the receiver's is sent under another name.
  const { regcode: receiverRegcode, ...checked } = checking;
  const { trackingNo, username, amount, charge } = checked;
  const total = totalWithFees({ amount, charge, total: checked.total });
  const transfer = {
    ...checked,
    code: 200,
    trackingno: trackingNo,
    receiverRegcode,
    amount: formatPhp(amount),
  };

  const payment = usePayment({
    description: describePayment(`Send to CorvanePay ${trackingNo}`, total),
    password: 'held',
    otp: paymentOtp,
    pay: ({ transpass }, { send }) =>
      send(requests.sendmoney, { ...transfer, transPass: transpass }),
    onSuccess: () =>
      toReceipt('SendToCorvanePaySuccess', {
        headline: 'Sucessfully sent!!',
        rows: [
          ['Sent to', capitalized(username ?? '')],
          ['Destination', receiverRegcode],
          ['Amount', (toCentavos(total) - toCentavos(charge)) / 100, 'money'],
          ['Transaction Fee', charge ?? 0, 'money'],
          ['Total Amount', total, 'money'],
        ],
        number: trackingNo,
        logo: 'corvane',
        newTransaction: 'SendToCorvanePay',
      }),
  });

  return (
    <Checkout payment={payment} label="Confirm and Send">
      <Balance />
      <DetailRows
        rows={[
          ["Dealer's Regcode", receiverRegcode],
          ["Receiver's Name", username],
          ['Amount', amount],
        ]}
      />
      <FeePanel charge={charge} total={total} />
    </Checkout>
  );
}
