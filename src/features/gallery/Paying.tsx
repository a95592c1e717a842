import { DetailRows } from '@/components/lists/DetailRows';
import { stayOnPage } from '@/components/payment/afterPayment';
import { CheckoutWithCheckbox } from '@/components/payment/Checkout';
import { FeePanel } from '@/components/payment/FeePanel';
import { goHome } from '@/components/payment/Receipt';
import { usePayment } from '@/components/payment/usePayment';
import { describePayment } from '@/core/money';

/** A sample checkout, which moves no money. */
export function Paying() {
  const payment = usePayment({
    description: describePayment('Sample', 100),
    otp: 'smsAlways',
    pay: async () => ({ reply: { message: 'The sample is paid.' } }),
    onSuccess: ({ message }) => stayOnPage({ title: 'Success', message }),
  });
  return (
    <CheckoutWithCheckbox
      payment={payment}
      title="Order Summary"
      logo="kzr"
      above={<DetailRows rows={[['Order', 'Two mugs']]} />}
      label="Place Order"
      leave={{ question: 'Are you sure you want to cancel?', onPress: goHome }}
    >
      <FeePanel
        fees={[
          ['Product Subtotal', '201.5'],
          ['Shipping Charges', 0, 'FREE'],
        ]}
        totalLabel="Total Payment"
        currency="Php"
        asReceived
      />
    </CheckoutWithCheckbox>
  );
}
