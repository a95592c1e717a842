import { DashedLine } from '@/components/basics/DashedLine';
import { useForm } from '@/components/form/useForm';
import { DetailRows } from '@/components/lists/DetailRows';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { toScreen } from '@/components/payment/afterPayment';
import { Checkout } from '@/components/payment/Checkout';
import { FeePanel } from '@/components/payment/FeePanel';
import { passwordField } from '@/components/payment/password';
import { usePayment } from '@/components/payment/usePayment';
import { Colors } from '@/core/colors';
import { describePayment } from '@/core/money';
import { useStackNavigation } from '@/core/navigation/hooks';
import { feeAsReceived } from '@/shared/remittance/fees';
import { partner } from './People';
import { requests } from './requests';
import {
  messageOf,
  nameOf,
  type Order,
  outcomeOf,
  type TransferOutcome,
  transferBody,
} from './rules';
import { TransferEnd } from './TransferEnd';

export function Summary(order: Order) {
  const { popTo } = useStackNavigation<'SendMoneyNavigator'>();
  const transfer = transferBody(order);

  const payment = usePayment({
    description: describePayment('Maya', order.amount),
    form: useForm([passwordField]),
    pay: ({ transpass }, { send }) =>
      send(requests.corvaneToMayaSubmit, { ...transfer, transactionPassword: transpass }),
    onSuccess: (reply) =>
      toScreen(
        'MayaSubmitted',
        { order, outcome: outcomeOf(reply) },
        { title: 'Information', message: messageOf(reply) },
      ),
  });

  return (
    <Checkout payment={payment} label="Submit" leave={{ onPress: () => popTo('SendMoney') }}>
      <Transfer {...order} />
    </Checkout>
  );
}

/** Replaces the summary, so that the member can't go back and submit again. */
export const Submitted = ({ order, outcome }: { order: Order; outcome: TransferOutcome }) => (
  <ScreenLayout title="Transaction Summary">
    <Transfer {...order} />
    <TransferEnd outcome={outcome} />
  </ScreenLayout>
);

const Transfer = ({ sender, beneficiary, amount, smartmoneynumber, charge }: Order) => (
  <>
    <DetailRows
      title="Sender Details"
      rows={[
        ['Sender ID Number', sender.customerId],
        ['Sender Name', nameOf(sender)],
      ]}
    />
    <DetailRows
      title="Beneficiary Details"
      rows={[
        ['Beneficiary ID Number', beneficiary.beneficiaryId],
        ['Beneficiary Name', nameOf(beneficiary)],
      ]}
    />
    <DashedLine dashColor={Colors.border4} dashThickness={1} />
    <DetailRows
      rows={[
        ['Partner', partner],
        ['Currency', 'Philippine Peso'],
        ['Smartmoney Number', smartmoneynumber],
        ['Amount', amount, 'money'],
      ]}
    />
    <FeePanel amount={amount} fees={[feeAsReceived('Charge', charge)]} />
  </>
);
