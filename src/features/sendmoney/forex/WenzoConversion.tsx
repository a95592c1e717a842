/*
 * Converts pesos in two stages on one page: the server first quotes the order, then the user
 * enters the password and submits it. `verified` links the stages by holding the quoted order with
 * its quote; while it is undefined, neither the password panel nor the Submit button exists. Two
 * separate forms make this possible, as the order can be validated before there is a password.
 * After a success, the result dialog leads back to the home page.
 */
import { type PropsWithChildren, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, buttonVariants } from '@/components/basics/Button';
import { InfoBox, Strong } from '@/components/basics/InfoBox';
import { Txt } from '@/components/basics/Txt';
import { Dialog } from '@/components/dialogs/Dialog';
import { Form } from '@/components/form/Form';
import { useForm } from '@/components/form/useForm';
import { DetailRows } from '@/components/lists/DetailRows';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { useReveal } from '@/components/page/ScrollArea';
import { stayOnPage } from '@/components/payment/afterPayment';
import { amountField } from '@/components/payment/amount';
import { Balance } from '@/components/payment/Balance';
import { passwordField } from '@/components/payment/password';
import { goHome } from '@/components/payment/Receipt';
import { paymentOtp, usePayment } from '@/components/payment/usePayment';
import { describePayment } from '@/core/money';
import { useRequest } from '@/core/requests/useRequest';
import { type Conversion, type Quote, requests, type TransactionReply } from './requests';

const fields = [
  {
    key: 'currency',
    label: 'Currency',
    kind: 'choice',
    options: ['SGD', 'AED', 'QAR', 'HKD'],
    placeholder: 'Please select Currency',
  },
  amountField,
] as const;

const instructions = `Using your availability Wenzo Balance you can convert this to the type of currency using the form below.
1. Select the currency you want to exchange
2. Enter the amount you wish to transfer
3. Click the Verify Rate button to verify your balance
4. Enter your transaction password
5. Click the submit button.
`;

/** Converts pesos into one of the member's currency funds. */
export function WenzoConversion() {
  const rates = useRequest(requests.WenzoConversionVerifyRates);
  // Order and quote are stored together so that what is submitted is exactly what was quoted.
  const [verified, setVerified] = useState<{ order: Conversion; quote: Quote }>();
  const [isDialogOpen, setDialogOpen] = useState(false);
  const [result, setResult] = useState<string>();
  // Any edit discards the quote: after changing 500 to 600, the user must verify again before
  // Submit returns.
  const form = useForm(fields, {}, { clearErrors: 'own', onChange: () => setVerified(undefined) });

  const verify = () =>
    form.submit(async (order) => {
      // Dropping the old quote first means that a failed request leaves none behind.
      setVerified(undefined);
      // `payment` is declared further down, which works because this runs on a press, after the
      // render has finished. It removes password errors left from an earlier attempt, which would
      // otherwise reappear with the new panel.
      payment.form.setErrors({});
      const quote = await rates.send(order);
      if (quote) setVerified({ order, quote });
    });

  const payment = usePayment<TransactionReply>({
    description: describePayment('Forex conversion', verified?.order.amount),
    form: useForm([passwordField]),
    otp: paymentOtp,
    // Sends the stored order rather than the form's current values.
    pay: async ({ transpass }, { send }) =>
      verified ? send(requests.WenzoConversionSubmit, { ...verified.order, transpass }) : {},
    // The defaults fill in for parts missing from the reply. The text is kept in `result`, which
    // opens the page's own dialog, and closing that calls `leave`.
    onSuccess: ({ M = 'Success', TN = '' }) => {
      const message = `${M}\nTransaction No. ${TN}`;
      return stayOnPage({ title: 'Information', message }, () => setResult(message));
    },
  });

  // Runs after Yes in the dialog, which closes first so that it does not cover the payment's own
  // dialogs. If the payment does not go through, the quote and the entries stay for another try;
  // otherwise both are cleared, so the same order cannot be submitted again by a second press.
  async function convert() {
    setDialogOpen(false);
    if (!(await payment.start())) return;
    setVerified(undefined);
    form.reset();
  }

  // Clearing the result hides its dialog, whose visibility depends on it, before the page is left.
  function leave() {
    setResult(undefined);
    goHome();
  }

  // One form is drawn in two parts, so that the amount can share a row with its Verify button.
  // Both parts are locked during a payment, since an edit would discard the quote being paid. The
  // button turns light once a quote exists, leaving the emphasis to Submit.
  return (
    <ScreenLayout
      footer={
        verified && (
          <Button label="Submit" isLoad={payment.busy} onPress={() => setDialogOpen(true)} />
        )
      }
    >
      <InfoBox title="FREE OF CHARGE">
        {instructions}
        <Txt size={13} weight="semibold" color="red1">
          Note:
        </Txt>
        <Strong> Please Double check Amount, Load Wallet is non-convertible to Wenzo.</Strong>
      </InfoBox>
      <Balance />
      <Txt role="heading" weight="semibold" color="text12">
        EXCHANGE DETAILS
      </Txt>
      <Form form={form} only={['currency']} disabled={payment.busy} />
      <View style={styles.row}>
        <Form
          form={form}
          only={['amount']}
          disabled={payment.busy}
          onSubmit={verify}
          style={styles.wide}
        />
        <Button
          {...(verified && buttonVariants.light)}
          label="Verify Rate"
          fontSize={14}
          isLoad={form.busy}
          disabled={payment.busy}
          onPress={verify}
          style={styles.verify}
        />
      </View>
      {verified ? (
        <QuotePanel quote={verified.quote} currency={verified.order.currency}>
          <Form form={payment.form} />
        </QuotePanel>
      ) : null}
      <Dialog
        visible={isDialogOpen}
        message="Are you sure you want to proceed?"
        onClose={() => setDialogOpen(false)}
        buttons={[
          { label: 'No', onPress: () => setDialogOpen(false) },
          { label: 'Yes', onPress: convert },
        ]}
      />
      <Dialog visible={result !== undefined} message={result} onClose={leave} />
      {payment.dialogs}
    </ScreenLayout>
  );
}

type PanelProps = PropsWithChildren<{ quote: Quote; currency: string }>;

/** The panel scrolls itself into view, since it appears below the visible part of the page. */
function QuotePanel({ quote, currency, children }: PanelProps) {
  // The chosen currency stands in for the labels if the reply names none.
  const { M, C = currency, R, WZ, FA } = quote;
  const panel = useRef<View>(null);
  const reveal = useReveal();
  const withoutPrefix = { format: 'money', prefix: '' } as const;
  // Layout is the first moment at which the panel has a position to scroll to. React Native calls
  // this again when the panel's size changes, for example when an error adds a line, and so the
  // panel is revealed anew.
  return (
    <View ref={panel} onLayout={() => panel.current && reveal(panel.current)} style={styles.panel}>
      <Txt weight="medium" color="green04" center>
        {M}
      </Txt>
      <DetailRows
        rows={[
          [`1 ${C} = PHP`, R, withoutPrefix],
          ['Wenzo Balance After', WZ, withoutPrefix],
          [`${C} Balance After`, FA, withoutPrefix],
        ]}
      />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  wide: { flex: 1 },
  verify: { minWidth: 116 },
  // The padding keeps the end of the panel clear of the chat button.
  panel: { gap: 8, paddingBottom: 88 },
});
