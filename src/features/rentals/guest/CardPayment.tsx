import { useRoute } from '@react-navigation/native';
import { Button, buttonVariants } from '@/components/basics/Button';
import { Txt } from '@/components/basics/Txt';
import { Form } from '@/components/form/Form';
import { useForm } from '@/components/form/useForm';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { LeaveButton } from '@/components/payment/Checkout';
import { passwordField } from '@/components/payment/password';
import { goHome } from '@/components/payment/Receipt';
import { usePayment } from '@/components/payment/usePayment';
import { describePayment } from '@/core/money';
import { useStackNavigation } from '@/core/navigation/hooks';
import { keepRoutes } from '@/core/navigation/keepRoutes';
import { alert, askYesNo } from '@/platform/alert';
import { useCardAuthentication } from '@/shared/cardPayment/useCardAuthentication';
import type { Payable } from '../records';
import { inHistory, requests } from '../requests';
import { useCardPayment } from './cardPayments';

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

/** `caption` is shown above the password. */
export function CardPayment({ booking, caption }: { booking: Payable; caption?: string }) {
  const { dispatch } = useStackNavigation<'AirBnbNavigator'>();
  const page = useRoute();
  const { transaction_no, price } = booking;
  const parties = { regcode_owner: booking.owner_regcode, regcode_client: booking.client_regcode };
  const form = useForm(fields);
  const [cardPayment, setCardPayment] = useCardPayment(transaction_no);

  /** Closes this booking's other open pages, so that going back can't lead to paying it again. */
  function closeOtherPages() {
    dispatch((state) =>
      keepRoutes(state, ({ key, params }) => {
        const other = (params as { booking?: Payable } | undefined)?.booking;
        return key === page.key || other?.transaction_no !== transaction_no;
      }),
    );
  }

  function statusMessage(status: string) {
    if (status === 'SUCCEEDED') return 'Payment Successfully!';
    if (['PENDING', 'REQUIRES_ACTION'].includes(status)) {
      return void alert('Notice', 'Your payment is not complete yet. Press "Pay Now" to continue.');
    }
    // Only a failure makes a new payment safe: with any other status, the first may still succeed.
    if (status === 'FAILED') setCardPayment(undefined);
    return 'Payment Failed!';
  }

  const authentication = useCardAuthentication(
    requests.CheckStatusPayment,
    statusMessage,
    [cardPayment, setCardPayment],
    inHistory,
  );
  const payment = usePayment({
    description: describePayment('Home rental', price),
    orderId: transaction_no,
    form,
    async pay(card, { send }) {
      const { reply, error } = await send(requests.CreateCreditCardInfo, {
        ...card,
        ...parties,
        price,
        transaction_no,
      });
      if (!reply) return { error };
      return send(requests.CreateCreditCardPayment, {
        ...parties,
        amount: price,
        payment_method_id: reply.data.id,
        transaction_no,
      });
    },
    onSuccess: authentication.onSuccess,
    removeFlow: closeOtherPages,
  });

  async function changeCard() {
    const isConfirmed = await askYesNo(
      'Notice',
      'If you have already paid, another card will be charged as well. Do you still want to use another card?',
    );
    if (isConfirmed) setCardPayment(undefined);
  }

  const footer = (
    <>
      <Button
        label="Pay Now"
        isLoad={payment.busy}
        onPress={authentication.resume ?? payment.start}
      />
      {authentication.resume ? (
        <Button
          {...buttonVariants.plain}
          height={44}
          label="Use Another Card"
          onPress={changeCard}
        />
      ) : null}
      <LeaveButton label="Pay Later" disabled={payment.busy} onPress={goHome} />
    </>
  );
  return (
    <>
      <ScreenLayout title="Credit Card Information" footer={footer}>
        {authentication.resume ? (
          <Caption text="You have already started paying for this booking. Press &quot;Pay Now&quot; to continue." />
        ) : (
          <Form
            form={payment.form}
            below={{
              cvv: <Caption key="expiry" text="Expiry Date" />,
              expiry_year: caption ? <Caption key="password" text={caption} /> : null,
            }}
          />
        )}
      </ScreenLayout>
      {authentication.dialogs}
    </>
  );
}

const Caption = ({ text }: { text: string }) => (
  <Txt weight="medium" color="text12">
    {text}
  </Txt>
);
