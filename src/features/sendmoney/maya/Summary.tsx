import { useState } from 'react';
import { DashedLine } from '@/components/basics/DashedLine';
import { Rows } from '@/components/lists/Rows';
import { Checkout } from '@/components/payment/Checkout';
import { inPlace } from '@/components/payment/endings';
import { FeePanel } from '@/components/payment/FeePanel';
import { usePayment } from '@/components/payment/usePayment';
import { useStack } from '@/core/navigation/hooks';
import { run } from '@/core/requests/run';
import { feeAsReceived } from '@/shared/remittance/fees';
import { partner } from './People';
import { requests } from './requests';
import { nameOf, newsOf, type Order, outcomeOf, type TransferOutcome, transferOf } from './rules';
import { TransferEnd } from './TransferEnd';

export function Summary(order: Order) {
  const { sender, beneficiary, amount, smartmoneynumber, charge } = order;
  const { popTo } = useStack<'SendMoneyNavigator'>();
  const [outcome, setOutcome] = useState<TransferOutcome>();
  const transfer = transferOf(order);

  const payment = usePayment({
    order: transfer,
    pay: ({ transpass }) =>
      run(requests.corvaneToMayaSubmit, { ...transfer, transactionPassword: transpass }),
    end: (reply) =>
      inPlace({ title: 'Information', message: newsOf(reply) }, () => setOutcome(outcomeOf(reply))),
  });

  return (
    <Checkout payment={payment} label="Submit" leave={{ onPress: () => popTo('SendMoney') }}>
      <Rows
        title="Sender Details"
        rows={[
          ['Sender ID Number', sender.customerId],
          ['Sender Name', nameOf(sender)],
        ]}
      />
      <Rows
        title="Beneficiary Details"
        rows={[
          ['Beneficiary ID Number', beneficiary.beneficiaryId],
          ['Beneficiary Name', nameOf(beneficiary)],
        ]}
      />
      <DashedLine />
      <Rows
        rows={[
          ['Partner', partner],
          ['Currency', 'Philippine Peso'],
          ['Smartmoney Number', smartmoneynumber],
          ['Amount', amount, 'money'],
        ]}
      />
      <FeePanel amount={amount} fees={[feeAsReceived('Charge', charge)]} />
      {outcome ? <TransferEnd outcome={outcome} /> : null}
    </Checkout>
  );
}
