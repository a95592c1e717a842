import { Rows } from '@/components/lists/Rows';
import { CheckoutWithCheckbox } from '@/components/payment/Checkout';
import { stayOnPage } from '@/components/payment/endings';
import { FeePanel } from '@/components/payment/FeePanel';
import { goHome } from '@/components/payment/Receipt';
import { usePayment } from '@/components/payment/usePayment';
import { priced } from '@/core/money';

/** The checkout with what buy load does not show of it; it moves no money. */
export function Paying() {
  const payment = usePayment({
    description: priced('Sample', 100),
    check: 'smsAlways',
    pay: async () => ({ reply: { message: 'The sample is paid.' } }),
    onSuccess: ({ message }) => stayOnPage({ title: 'Success', message }),
  });
  return (
    <CheckoutWithCheckbox
      payment={payment}
      title="Order Summary"
      logo="kzr"
      above={<Rows rows={[['Order', 'Two mugs']]} />}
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
