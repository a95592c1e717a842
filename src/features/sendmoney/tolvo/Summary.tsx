import { Rows } from '@/components/lists/Rows';
import { Checkout } from '@/components/payment/Checkout';
import { toReceipt } from '@/components/payment/endings';
import { FeePanel } from '@/components/payment/FeePanel';
import { usePayment, usualCode } from '@/components/payment/usePayment';
import { useStack } from '@/core/navigation/hooks';
import { run } from '@/core/requests/run';
import { type CashIn, requests } from '../requests';

/** Fees and total are the server's: nothing is added up here. */
export function Summary({ transactionDetails: cashIn }: { transactionDetails: CashIn }) {
  const { popTo } = useStack<'SendMoneyNavigator'>();
  const { objectId, user, roleType, amount, transactionFee, channelFee, total = 0 } = cashIn;
  const accname = [user?.firstName, user?.lastName].filter(Boolean).join(' ');

  const payment = usePayment({
    order: objectId,
    check: usualCode,
    pay: ({ transpass }) =>
      run(requests.TolvoCashInSubmitTransaction, {
        referenceID: objectId,
        accname,
        mobile: user?.mobileNumber,
        amount,
        charge: transactionFee,
        channelfee: channelFee,
        transpass,
        trackno: cashIn.transactionNumber,
      }),
    end: ({ T }) =>
      toReceipt('TolvoCashInSuccess', {
        tag: 'Cash In',
        headline: 'Transaction completed!',
        rows: [
          ['Transaction No.', T],
          ['Transaction Type', 'Tolvo Cash-In'],
          ['Amount', amount ?? 0, 'money'],
          ['Charge', transactionFee ?? 0, 'money'],
          ['Total Amount', total, 'money'],
        ],
        numberLabel: 'Reference No.',
        number: objectId,
        again: 'TolvoCashIn',
      }),
  });

  return (
    <Checkout
      payment={payment}
      label="Confirm Payment"
      // The search opens this flow without the hub, which then takes the summary's place.
      leave={{ onPress: () => popTo('SendMoney') }}
    >
      <Rows
        rows={[
          ['Reference Number', objectId],
          ['Account Name', accname],
          ['Account Type', roleType],
          ['Amount', amount, 'money'],
        ]}
      />
      <FeePanel
        fees={[
          ['Service Fee', transactionFee],
          ['Channel Fee', channelFee],
        ]}
        total={total}
      />
    </Checkout>
  );
}
