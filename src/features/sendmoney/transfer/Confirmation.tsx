import { Rows } from '@/components/lists/Rows';
import { Balance } from '@/components/payment/Balance';
import { Checkout } from '@/components/payment/Checkout';
import { toReceipt } from '@/components/payment/endings';
import { FeePanel, totalOf } from '@/components/payment/FeePanel';
import { paymentOtp, usePayment } from '@/components/payment/usePayment';
import { centavos, formatPhp, priced } from '@/core/money';
import { capitalized } from '@/core/text';
import { type Checked, requests } from '../requests';

export function Confirmation({ checking }: { checking: Checked & { amount: number } }) {
  // The transfer names the member's own account code in the receiver's place.
  const { regcode: receiverRegcode, ...checked } = checking;
  const { trackingNo, username, amount, charge } = checked;
  const total = totalOf({ amount, charge, total: checked.total });
  const transfer = {
    ...checked,
    code: 200,
    trackingno: trackingNo,
    receiverRegcode,
    amount: formatPhp(amount),
  };

  const payment = usePayment({
    description: priced(`Send to CorvanePay ${trackingNo}`, total),
    password: 'held',
    check: paymentOtp,
    pay: ({ transpass }, { send }) =>
      send(requests.sendmoney, { ...transfer, transPass: transpass }),
    onSuccess: () =>
      toReceipt('SendToCorvanePaySuccess', {
        headline: 'Sucessfully sent!!',
        rows: [
          ['Sent to', capitalized(username ?? '')],
          ['Destination', receiverRegcode],
          ['Amount', (centavos(total) - centavos(charge)) / 100, 'money'],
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
      <Rows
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
