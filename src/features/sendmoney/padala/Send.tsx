import { Form } from '@/components/form/Form';
import { useForm } from '@/components/form/useForm';
import { DetailRows } from '@/components/lists/DetailRows';
import { RefreshFailed } from '@/components/lists/RefreshFailed';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { toReceipt } from '@/components/payment/afterPayment';
import { amountField } from '@/components/payment/amount';
import { Checkout } from '@/components/payment/Checkout';
import { FeePanel } from '@/components/payment/FeePanel';
import { passwordField, useHoldPassword } from '@/components/payment/password';
import { paymentOtp, usePayment } from '@/components/payment/usePayment';
import { describePayment } from '@/core/money';
import { useStackNavigation, useWhenFocused } from '@/core/navigation/hooks';
import { useQuery, useRequest } from '@/core/requests/useRequest';
import { ClientParty, type Parties } from '@/shared/remittance/ClientParty';
import { feeAsReceived } from '@/shared/remittance/fees';
import { idFields, idTypeOptions } from '@/shared/remittance/idFields';
import { remittanceIdRequests } from '@/shared/remittance/idServices';
import { clientReceipt } from '../clientReceipt';
import { StepButtons } from '../StepButtons';
import { partner, SenderParty } from './People';
import { type Quote, requests } from './requests';

/** The member must enter the sender's ID, although no request has a field for it. */
export function SenderID({ sender, beneficiary }: Parties) {
  const { navigate } = useStackNavigation<'SendMoneyNavigator'>();
  const whenFocused = useWhenFocused();
  const types = useQuery(remittanceIdRequests.FetchIdType);
  const price = useRequest(requests.sendWenzoPadala);
  const { type, number } = idFields(idTypeOptions(types.reply?.T_DATA));
  const form = useForm([type, { ...number, filter: undefined }, amountField, passwordField]);
  const holdPassword = useHoldPassword(form);

  const next = () =>
    form.submit(async ({ amount, transpass }) => {
      const reply = await price.send({ amount, transpass });
      if (!reply) return;
      const { C, CM, T } = reply;
      whenFocused(() => {
        holdPassword(transpass);
        navigate('FinalSummary', { amount1: amount, sender, beneficiary, quote: { C, CM, T } });
      });
    });

  return (
    <ScreenLayout
      title={`${sender.fullname ?? 'Sender'} ID`}
      busy={types.busy}
      footer={<StepButtons busy={form.busy} onPress={next} />}
    >
      <RefreshFailed lists={[types]} />
      <Form form={form} onSubmit={next} />
    </ScreenLayout>
  );
}

export function FinalSummary(props: Parties & { amount1: string; quote: Quote }) {
  const { sender, beneficiary, amount1, quote } = props;
  const { navigate, popTo } = useStackNavigation<'SendMoneyNavigator'>();
  const order = {
    amount: amount1,
    sender_id: sender.loyaltycardno,
    bene_id: beneficiary.loyaltycardno,
    sender_mobile: sender.mobileno,
    bene_name: beneficiary.fullname,
  };

  const payment = usePayment({
    description: describePayment(partner, quote.T),
    password: 'held',
    otp: paymentOtp,
    pay: ({ transpass }, { send }) =>
      send(requests.sendWenzoPadalaConfirm, { transpass, ...order }),
    onSuccess: ({ TN = '' }) =>
      toReceipt('WenzoPadalaSuccess', {
        ...clientReceipt(partner, props, quote.T),
        number: TN,
        newTransaction: 'WenzopadalaSenderDetails',
      }),
  });

  return (
    <Checkout
      payment={payment}
      label="Confirm Payment"
      leave={{ onPress: () => popTo('SendMoney') }}
    >
      <SenderParty sender={sender} />
      <ClientParty
        party="Beneficiary"
        client={beneficiary}
        onMore={() => navigate('BeneficiarySummary', { beneficiary })}
      />
      <DetailRows
        rows={[
          ['Partner', partner],
          ['Currency', 'Philippine Peso'],
          ['Amount', amount1, 'money'],
        ]}
      />
      <FeePanel
        fees={[feeAsReceived('Charge', quote.C), feeAsReceived('Commission', quote.CM)]}
        total={quote.T}
      />
    </Checkout>
  );
}
