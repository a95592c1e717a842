import { DetailRows } from '@/components/lists/DetailRows';
import { paymentOtp, usePayment } from '@/components/payment/usePayment';
import { describePayment } from '@/core/money';
import { joinTrimmed } from '@/shared/remittance/people';
import { InsuranceCheckout } from '../InsuranceCheckout';
import { toPending } from '../pending';
import { requests } from '../requests';
import { type CardOrder, purchaseOf } from './rules';

export function MaxiCareSummary({ params: order }: { params: CardOrder }) {
  const { amount, mobileno } = order;
  const name = joinTrimmed(order.firstname, order.lastname);
  const payment = usePayment({
    description: describePayment('Health card', amount),
    otp: paymentOtp,
    pay: ({ transpass }, { send }) =>
      send(requests.MaxiCareSubmit, { ...purchaseOf(order), trans_pass: transpass }),
    onSuccess: ({ TN }) => toPending('MaxiCare', { name, contact: mobileno, amount, TN }),
  });

  return (
    <InsuranceCheckout
      payment={payment}
      insurer="MaxiCare"
      product="Prepaid Health Insurance"
      amount={amount}
    >
      <DetailRows
        title="Details Summary"
        rows={[
          ['Maxicare Product', order.product_name],
          ['Full Name', name],
          ['Email Address', order.emailaddress],
          ['Contact Number', mobileno],
          ['Address', order.address],
        ]}
      />
    </InsuranceCheckout>
  );
}
