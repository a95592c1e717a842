import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { InfoBox } from '@/components/basics/InfoBox';
import { Picture } from '@/components/basics/Picture';
import { useForm } from '@/components/form/useForm';
import { stayOnPage } from '@/components/payment/afterPayment';
import { amountField } from '@/components/payment/amount';
import { Checkout } from '@/components/payment/Checkout';
import { passwordField } from '@/components/payment/password';
import { paymentOtp, usePayment } from '@/components/payment/usePayment';
import { isRefusal } from '@/core/errors';
import { describePayment } from '@/core/money';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { selectSessionCredentials } from '@/core/session';
import { openPaymentPage, untilBackFromPage } from '@/shared/cardPayment/openPaymentPage';
import { paidOutsideMessage } from '@/shared/cardPayment/payment';
import { Heading } from '../Headings';
import { type DragonpayChannel, notPaid, requests } from '../requests';
import { fundRequestOf, logoOf, notesOf, paymentPageOf, withinLimits } from './rules';

/** Registers a cash-in through one channel; the member then pays on Dragonpay's page. */
export function Dragonpay({ service }: { service: DragonpayChannel }) {
  const { navigate } = useStackNavigation<'CashInNavigator'>();
  const { email } = useSelector(selectSessionCredentials);
  const tracking = useRequest(requests.GetTrackingNumber);
  const txnid = useRef('');
  const form = useForm([{ ...amountField, rules: [withinLimits(service)] }, passwordField]);

  async function ensureNumber() {
    if (txnid.current) return true;
    const reply = await tracking.send();
    if (reply) txnid.current = reply.TN;
    return txnid.current !== '';
  }
  const onMount = useEffectEvent(ensureNumber);
  useEffect(() => void onMount(), []);

  const payment = usePayment({
    description: describePayment(service.longName ?? 'Dragonpay', form.values.amount),
    form,
    otp: paymentOtp,
    async pay({ amount, transpass }, { send }) {
      const order = { txnid: txnid.current, amount, email, procId: service.procId };
      // The server accepts a transaction number only once, so it can be reused only after a
      // refusal.
      txnid.current = '';
      const body = { ...fundRequestOf(order), transpass };
      const { reply, error } = await send(requests.FundRequestDP, body);
      if (error && isRefusal(error)) txnid.current = order.txnid;
      return { reply: reply && paymentPageOf(order, reply.charge), error };
    },
    onSuccess: (page) =>
      stayOnPage(
        notPaid,
        () => {
          navigate('CashIn');
          openPaymentPage(page);
        },
        {
          message: paidOutsideMessage('You can find it in "Recent Transaction" under "Cash In".'),
          until: untilBackFromPage(),
        },
      ),
  });

  const start = async () => !!form.validate() && (await ensureNumber()) && payment.start();
  const notes = notesOf(service);
  const logo = logoOf(service);

  return (
    <Checkout
      payment={{ ...payment, busy: payment.busy || tracking.busy, start }}
      title=""
      label="Submit"
    >
      <Picture
        {...(logo ? { source: logo } : { name: 'dragonpay' })}
        width={160}
        height={64}
        style={styles.logo}
      />
      <Heading center text={service.longName ?? ''} />
      {notes ? <InfoBox title="Notess: ">{notes}</InfoBox> : null}
    </Checkout>
  );
}

const styles = StyleSheet.create({ logo: { alignSelf: 'center' } });
