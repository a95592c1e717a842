import { DetailRows } from '@/components/lists/DetailRows';
import { toStatus } from '@/components/payment/afterPayment';
import { Checkout } from '@/components/payment/Checkout';
import { FeePanel } from '@/components/payment/FeePanel';
import { Receipt } from '@/components/payment/Receipt';
import { usePayment } from '@/components/payment/usePayment';
import { type Amount, describePayment, sumAmounts } from '@/core/money';
import { useStackNavigation } from '@/core/navigation/hooks';
import { ClientParty, type Parties } from '@/shared/remittance/ClientParty';
import { feeAsReceived } from '@/shared/remittance/fees';
import { joinWords } from '@/shared/remittance/people';
import { clientReceipt } from '../clientReceipt';
import { SenderParty } from './People';
import { requests } from './requests';
import { type Order, sendBody } from './rules';

export function Summary(order: Order) {
  const { navigate, popTo } = useStackNavigation<'SendMoneyNavigator'>();
  const { sender, beneficiary, transactionDetails, charge } = order;
  const total = sumAmounts(transactionDetails.amount, charge.C);
  const details = sendBody(order);

  const payment = usePayment({
    description: describePayment('Western Union', total),
    pay: ({ transpass }, { send }) =>
      send(requests.WesternUnionSendConfirm, { transpass, ...details }),
    onSuccess: ({ M, TN }) =>
      toStatus('WesternUnionPending', {
        tag: 'SEND MONEY',
        headline: 'Transaction Processing',
        logo: 'western',
        message: M,
        status: 'PROCESSING',
        rows: [
          ['Transaction No', TN],
          ['Service/Partner', 'Western Union Send'],
          ['Sender', joinWords(sender.fname, sender.lname)],
          ['Beneficiary', joinWords(beneficiary.fname, beneficiary.lname)],
          ['Currency', 'PHP'],
          ['Total Amount', total, 'money'],
        ],
        buttons: [{ label: 'Go to home page' }],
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
        onMore={() =>
          navigate('WesternBeneficiarySummary', { sender, beneficiary, beneficiaryForm: false })
        }
      />
      <DetailRows
        rows={[
          ['Partner', 'Western Union'],
          ['Currency', 'Philippine Peso'],
          ['Amount', transactionDetails.amount, 'money'],
        ]}
      />
      <FeePanel fees={[feeAsReceived('Charge', charge.C)]} total={total} />
    </Checkout>
  );
}

/** No screen opens this receipt: a Western Union transfer ends as "processing". */
export function WesternUnionSuccess(props: Partial<Parties> & { total?: Amount; TN?: string }) {
  const { total, TN = '' } = props;
  return (
    <Receipt
      {...clientReceipt('Western Union', props, total)}
      number={TN}
      newTransaction="WesternUnion"
    />
  );
}
