import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { InfoBox } from '@/components/basics/InfoBox';
import { Picture } from '@/components/basics/Picture';
import { useForm } from '@/components/form/useForm';
import { amountField } from '@/components/payment/amount';
import { Checkout } from '@/components/payment/Checkout';
import { inPlace } from '@/components/payment/endings';
import { passwordField } from '@/components/payment/password';
import { usePayment, usualCode } from '@/components/payment/usePayment';
import { isRefusal, showError } from '@/core/errors';
import { priced } from '@/core/money';
import { useStack } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { selectSessionCredentials } from '@/core/session';
import { openPaymentPage } from '@/shared/cardPayment/openPaymentPage';
import { Heading } from '../headings';
import { type DragonpayChannel, notPaid, requests } from '../requests';
import { fundRequestOf, logoOf, notesOf, paymentPageOf, withinLimits } from './rules';

/** A cash-in through one channel: registered here, paid on Dragonpay's page. */
export function Dragonpay({ service }: { service: DragonpayChannel }) {
  const { navigate } = useStack<'CashInNavigator'>();
  const { email } = useSelector(selectSessionCredentials);
  const tracking = useRequest(requests.GetTrackingNumber);
  const txnid = useRef('');
  const form = useForm(
    [{ ...amountField, rules: [withinLimits(service)] }, passwordField],
    {},
    { clears: 'none' },
  );

  async function hasNumber() {
    if (!txnid.current) txnid.current = (await tracking.send())?.TN ?? '';
    return txnid.current !== '';
  }
  const askFirst = useEffectEvent(hasNumber);
  useEffect(() => void askFirst(), []);

  const orderOf = (amount: string) => ({
    txnid: txnid.current,
    amount,
    email,
    procId: service.procId,
  });

  const payment = usePayment({
    what: priced(service.longName ?? 'Dragonpay', form.values.amount),
    form,
    check: usualCode,
    pay: ({ amount, transpass }, { step }) =>
      step(requests.FundRequestDP, { ...fundRequestOf(orderOf(amount)), transpass }),
    onError(error) {
      // The server may have used up the number, and would refuse every further try.
      if (!isRefusal(error)) txnid.current = '';
      showError(error);
    },
    end({ charge }, { amount }) {
      const page = paymentPageOf(orderOf(amount), charge);
      return inPlace(notPaid, () => {
        navigate('CashIn');
        openPaymentPage(page);
      });
    },
  });

  const start = async () => !!form.check() && (await hasNumber()) && payment.start();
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
