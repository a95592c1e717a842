import { useForm } from '@/components/form/useForm';
import { DetailRows } from '@/components/lists/DetailRows';
import { toReceipt } from '@/components/payment/afterPayment';
import { amountField } from '@/components/payment/amount';
import { Balance } from '@/components/payment/Balance';
import { Checkout } from '@/components/payment/Checkout';
import { passwordField } from '@/components/payment/password';
import { usePayment } from '@/components/payment/usePayment';
import { describePayment, toCentavos } from '@/core/money';
import { requests } from '../requests';
import type { PropertyRecord, WalletData } from './records';

const onePeso = (text: string) => !(toCentavos(text) >= 1_00) && 'Amount must be Php 1 or more.';

type Props = { property?: PropertyRecord; walletData?: WalletData };

/** Only the server checks the upper limits of a bid. */
export function BidSummary({ property = {}, walletData }: Props) {
  const { rowid, property_name } = property;
  const form = useForm(
    [{ ...amountField, label: 'Enter Amount', rules: [onePeso] }, passwordField],
    {},
    { clearErrors: 'own' },
  );
  const payment = usePayment({
    description: describePayment(`Bid on ${property_name}`, form.values.amount),
    form,
    pay: (values, { send }) =>
      send(requests.RavenholtPropertyBidding, { property_id: rowid, ...values }),
    onSuccess: ({ data }, { amount }) =>
      toReceipt('Success', {
        tag: 'Ravenholt Property',
        headline: 'Transaction Completed!',
        rows: [
          ['Service', 'Ravenholt'],
          ['Payment Method', 'Wallet'],
          ['Property', property_name],
          ['Amount', amount, { format: 'money', prefix: 'Php ' }],
        ],
        number: data?.TN ?? '',
        numberLabel: 'Tracking No.',
        newTransaction: 'Portfolio',
        buttons: ['Save'],
      }),
  });
  return (
    <Checkout payment={payment} label="Confirm and Pay">
      <DetailRows rows={[['Property', property_name]]} />
      <Balance
        label="Available Ravenholt Wallet: Php"
        amount={walletData?.availableRavenholtWallet ?? 0}
      />
    </Checkout>
  );
}
