/*
 * Confirms a foreign currency transfer that the previous page has prepared and checked, then sends
 * it with the transaction password. The order goes to the server, while rate and fees serve for
 * display. The fee panel, the payment's description and the receipt all take their total from one
 * `sum`, so they cannot differ.
 */
import { DetailRows } from '@/components/lists/DetailRows';
import { toReceipt } from '@/components/payment/afterPayment';
import { Balance } from '@/components/payment/Balance';
import { Checkout } from '@/components/payment/Checkout';
import { FeePanel, type Fees, totalWithFees } from '@/components/payment/FeePanel';
import { usePayment } from '@/components/payment/usePayment';
import { describePayment, formatMoney } from '@/core/money';
import { requests, type Transfer, type TransferFees } from './requests';
import { converted } from './rules';

type Props = {
  param: Transfer;
  /** The receiver's account code. */
  clientregcode: string;
  /**
   * Used here only to show the converted amount; the request does not contain it.
   */
  rate: string | number;
  fees: TransferFees;
};

export function ForexWenzoTransaction({ param, clientregcode, rate, fees }: Props) {
  const { amount, currency } = param;
  const order = { clientregcode, ...param };
  // Amount and fees are in the transfer's currency, not in pesos.
  const sum: Fees = {
    amount,
    currency,
    fees: [
      ['System Fee', fees.sysfee],
      ['Remittance Fee', fees.charge],
    ],
  };

  const payment = usePayment({
    description: describePayment('Forex transfer', totalWithFees(sum), currency),
    // The password is added only at this point, so `order` itself never holds it.
    pay: ({ transpass }, { send }) =>
      send(requests.ForexWenzoTransactionConfirm, { ...order, transpass }),
    // The receipt repeats the total in the transfer's currency, and a reply without a number
    // leaves that entry blank.
    onSuccess: ({ TN = '' }) =>
      toReceipt('ForexWenzoSuccess', {
        headline: 'Sucessfully sent!!',
        rows: [
          ['Sent to', `${currency} Load Fund`],
          ['Destination', clientregcode],
          ['Total Amount', totalWithFees(sum), { format: 'money', prefix: `${currency} ` }],
        ],
        number: TN,
        logo: 'corvane',
        newTransaction: 'ForexWenzo',
      }),
  });

  return (
    <Checkout payment={payment} label="Confirm and Send">
      <Balance />
      <DetailRows
        rows={[
          ['Service', `Convert to ${currency} Load Fund`],
          ["Dealer's Regcode", clientregcode],
          ['Currency', currency],
          ['Transfer Amount', amount],
          ['Exchange Rate', rate],
          ['Converted Amount', formatMoney(converted(rate, amount))],
        ]}
      />
      <FeePanel {...sum} />
    </Checkout>
  );
}
