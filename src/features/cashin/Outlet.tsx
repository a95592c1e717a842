// The server accepts no cash-ins at an outlet yet, so nothing opens these sample screens.
import { useSelector } from 'react-redux';
import { Button } from '@/components/basics/Button';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { Form } from '@/components/form/Form';
import { useForm } from '@/components/form/useForm';
import { DetailRows } from '@/components/lists/DetailRows';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { Balance } from '@/components/payment/Balance';
import { FeePanel } from '@/components/payment/FeePanel';
import { passwordField } from '@/components/payment/password';
import { Receipt } from '@/components/payment/Receipt';
import { StatusPage } from '@/components/payment/StatusPage';
import { formatMoney, sumAmounts, toFixedAmount } from '@/core/money';
import { useStackNavigation } from '@/core/navigation/hooks';
import { selectSession } from '@/core/session';
import { sampleTime, topUp } from './bank/Outcomes';

const fee = 25;
const tag = 'CASH IN VIA CORVANE OUTLET';
const sampleNumber = 'CV7Q2M9X4T8B5R3K';

const SampleBalance = () => <Balance amount={1526.74} label="Available Balance: PHP" />;

const Proceed = ({ onPress }: { onPress: () => void }) => (
  <>
    <Button label="Proceed" onPress={onPress} />
    <Txt size="small" color="text13" center>
      Additional of P25 for the charge. More info
    </Txt>
  </>
);

export function Outlet() {
  const { navigate } = useStackNavigation<'CashInNavigator'>();
  const form = useForm([{ key: 'amount', label: 'Enter Amount to Cash In', icon: 'moneyicon' }]);
  return (
    <ScreenLayout
      title="Cash In via Outlet"
      footer={<Proceed onPress={() => navigate('OutletSummary', form.values)} />}
    >
      <Picture name="corvanelogo" width="100%" height={56} />
      <SampleBalance />
      <Form form={form} />
      <Picture name="searchneaby" width="100%" height={96} />
    </ScreenLayout>
  );
}

export function OutletSummary(props: { amount?: string }) {
  const { navigate } = useStackNavigation<'CashInNavigator'>();
  const form = useForm([passwordField]);
  const amount = toFixedAmount(props.amount) || 0;
  const proceed = () =>
    navigate('OutletSuccess', { amount: toFixedAmount(sumAmounts(amount, fee)) });
  return (
    <ScreenLayout title="Transaction Summary" footer={<Proceed onPress={proceed} />}>
      <SampleBalance />
      <DetailRows
        rows={[
          ['Transaction Type', 'Cash In via Corvane Outlet'],
          ['Amount', amount, 'money'],
        ]}
      />
      <FeePanel amount={amount} charge={fee} totalLabel="Total Amount:" />
      <Form form={form} />
    </ScreenLayout>
  );
}

export function OutletPending(props: { totalamount?: number; amount1?: number }) {
  const { totalamount = 0, amount1 = 0 } = props;
  const { FIRSTNAME = '', LASTNAME = '' } = useSelector(selectSession);
  const instructions = [
    '1. Proceed to any Velmora branch.',
    '2. Secure a copy of the official receipt/deposit slip.',
    `• Reference Number: ${sampleNumber}`,
    `• Account Name: ${FIRSTNAME} ${LASTNAME}`,
    `• Amount Due: ${formatMoney(totalamount)} PHP`,
    '3. Complete your payment and you will receive your fund instantly.',
  ];
  return (
    <StatusPage
      tag={tag}
      headline="Please complete your payment within 24 hours"
      logo="kzr"
      message={instructions.join('\n')}
      status="PENDING"
      time={sampleTime}
      rows={[
        ['Transaction No', sampleNumber],
        ['Amount', amount1, 'money'],
        ['Service Fee', fee, 'money'],
        ['Total Amount', totalamount, 'money'],
      ]}
      buttons={[]}
    />
  );
}

export function OutletSuccess(props: { amount?: string | number; transnumber?: string }) {
  return (
    <Receipt
      {...topUp}
      tag={tag}
      rows={[
        ['From', 'Corvane Outlet'],
        ['Destination', 'My Wallet'],
        ['Total Amount', props.amount, { prefix: 'PHP ' }],
      ]}
      number={props.transnumber}
    />
  );
}
