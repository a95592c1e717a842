import { useSelector } from 'react-redux';
import { Button } from '@/components/basics/Button';
import { Form } from '@/components/form/Form';
import { useForm } from '@/components/form/useForm';
import { DetailRows } from '@/components/lists/DetailRows';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { stayOnPage } from '@/components/payment/afterPayment';
import { amountField, atLeast } from '@/components/payment/amount';
import { Balance } from '@/components/payment/Balance';
import { Checkout } from '@/components/payment/Checkout';
import { FeePanel } from '@/components/payment/FeePanel';
import { usePayment } from '@/components/payment/usePayment';
import { describePayment } from '@/core/money';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { selectSession } from '@/core/session';
import { CardHead } from '../Headings';
import { failureOf, notPaid, type Rates, requests } from '../requests';
import { wenzopayOrder } from './rules';

const cardOrigins = { International: 'International Card', Local: 'Local Card' };

export function WenzopayGateway() {
  const { navigate } = useStackNavigation<'CashInNavigator'>();
  const rates = useRequest(requests.WenzopayRates);
  const form = useForm(
    [
      { ...amountField, rules: [atLeast(1, 'Amount must not be less than 1.00')] },
      { key: 'cardType', label: '', kind: 'radio', options: cardOrigins },
    ],
    { cardType: 'International' },
    { clearErrors: 'own' },
  );

  const submit = () =>
    form.submit(async (values) => {
      const reply = await rates.send(values);
      if (reply) navigate('WenzopayGatewaySummary', { rates: reply.data });
    });

  return (
    <ScreenLayout footer={<Button label="Confirm Payment" isLoad={form.busy} onPress={submit} />}>
      <CardHead title="Via Debit/Credit Card" />
      <Form form={form} />
    </ScreenLayout>
  );
}

export function WenzopayGatewaySummary({ rates }: { rates: Rates }) {
  const { navigate } = useStackNavigation<'CashInNavigator'>();
  const session = useSelector(selectSession);
  const description = describePayment('Wenzopay', rates.amount);
  const payment = usePayment({
    description,
    pay: ({ transpass }, { send }) =>
      send(requests.WenzopayCreateTransaction, { ...wenzopayOrder(rates, session), transpass }),
    onSuccess: ({ data }) =>
      stayOnPage(notPaid, () =>
        navigate('WenzopayGatewayScreen', {
          description,
          url: data.url,
          failure: failureOf(data),
        }),
      ),
  });
  return (
    <Checkout payment={payment} label="Confirm Payment">
      <Balance />
      <DetailRows
        rows={[
          ['Service', 'Wenzopay Gateway'],
          ['Amount', rates.amount, 'money'],
        ]}
      />
      <FeePanel amount={rates.amount} charge={rates.charge} />
    </Checkout>
  );
}
