import { Button } from '@/components/basics/Button';
import { Txt } from '@/components/basics/Txt';
import { Form } from '@/components/form/Form';
import { useForm } from '@/components/form/useForm';
import { Sheet } from '@/components/page/Sheet';
import { LeaveButton } from '@/components/payment/Checkout';
import { passwordField } from '@/components/payment/password';
import { goHome } from '@/components/payment/Receipt';
import { usePayment } from '@/components/payment/usePayment';
import { priced } from '@/core/money';
import { usePaymentOutside } from '@/shared/cardPayment/usePaymentOutside';
import type { Payable } from '../records';
import { requests } from '../requests';

const fields = [
  { key: 'cardholder_name', label: 'Card Holder Name', icon: 'user' },
  { key: 'card_number', label: 'Card Number', icon: 'creditcard', kind: 'number', maxLength: 16 },
  { key: 'cvv', label: 'CVV', icon: 'creditcard', kind: 'number', maxLength: 4 },
  [
    { key: 'expiry_month', label: 'MM', icon: 'date', kind: 'number', maxLength: 2 },
    { key: 'expiry_year', label: 'YYYY', icon: 'date', kind: 'number', maxLength: 4 },
  ],
  passwordField,
] as const;

const wordsOf = (status: string) =>
  status === 'SUCCEEDED' ? 'Payment Successfully!' : 'Payment Failed!';

/** `caption` stands above the password. */
export function CardPayment({ booking, caption }: { booking: Payable; caption?: string }) {
  const { transaction_no, price } = booking;
  const parties = { regcode_owner: booking.owner_regcode, regcode_client: booking.client_regcode };
  const form = useForm(fields, {}, { clears: 'none' });
  const outside = usePaymentOutside(requests.CheckStatusPayment, wordsOf);
  const payment = usePayment({
    what: priced('Home rental', price),
    form,
    async pay(card, { step }) {
      const { reply, error } = await step(requests.CreateCreditCardInfo, {
        ...card,
        ...parties,
        price,
        transaction_no,
      });
      if (!reply) return { error };
      return step(requests.CreateCreditCardPayment, {
        ...parties,
        amount: price,
        payment_method_id: reply.data.id,
      });
    },
    end: outside.end,
  });

  const footer = (
    <>
      <Button label="Pay Now" isLoad={payment.busy} onPress={outside.resume ?? payment.start} />
      <LeaveButton label="Pay Later" disabled={payment.busy} onPress={goHome} />
    </>
  );
  return (
    <>
      <Sheet title="Credit Card Information" footer={footer}>
        <Form
          form={form}
          disabled={payment.busy || outside.resume !== undefined}
          below={{
            cvv: <Caption key="expiry" text="Expiry Date" />,
            expiry_year: caption ? <Caption key="password" text={caption} /> : null,
          }}
        />
      </Sheet>
      {outside.over}
    </>
  );
}

const Caption = ({ text }: { text: string }) => (
  <Txt weight="medium" color="text12">
    {text}
  </Txt>
);
