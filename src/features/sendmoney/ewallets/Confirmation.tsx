/*
 * Shows an e-wallet transfer for a last look, takes the transaction password and sends the order.
 * What differs between wallets, such as labels, request and receipt rows, comes from the entry in
 * `wallets`, so the component has no branches of its own. The same `order` feeds the page, the
 * request and the receipt, which keeps the three in agreement.
 */
import { useForm } from '@/components/form/useForm';
import { DetailRows } from '@/components/lists/DetailRows';
import { toReceipt } from '@/components/payment/afterPayment';
import { Balance } from '@/components/payment/Balance';
import { Checkout } from '@/components/payment/Checkout';
import { FeePanel } from '@/components/payment/FeePanel';
import { passwordField } from '@/components/payment/password';
import { usePayment } from '@/components/payment/usePayment';
import { describePayment, sumAmounts } from '@/core/money';
import type { EWalletOrder } from '../requests';
import { type WalletName, wallets } from './wallets';

type Props = { wallet: WalletName; data: EWalletOrder & { charge: string | number } };

export function Confirmation({ wallet, data: { charge, ...fields } }: Props) {
  const { labels, otp, transfer, onError, receipt } = wallets[wallet];
  // The charge is split off above and reaches the server only within `total`: an amount of 500
  // with a charge of 15 gives 515.
  const order = { ...fields, total: sumAmounts(fields.amount, charge) };

  const payment = usePayment({
    description: describePayment(wallet, order.amount),
    form: useForm([{ ...passwordField, required: 'This field is required', clearErrors: 'own' }]),
    otp,
    pay: ({ transpass }, { send }) => send(transfer, { ...order, transpass }),
    // The route names are built from the wallet's name and must match those in `eWalletRoutes`.
    onSuccess: ({ TN = '' }) =>
      toReceipt(`SendTo${wallet}Success`, {
        headline: 'Sucessfully sent!!',
        rows: receipt(order),
        number: TN,
        newTransaction: `SendTo${wallet}`,
      }),
    onError,
  });

  return (
    <Checkout payment={payment} label="Confirm and Send">
      <Balance />
      <DetailRows
        rows={[
          [labels[0], order.first_field],
          [labels[1], order.second_field],
          ['Amount', order.amount, 'money'],
        ]}
      />
      <FeePanel charge={charge} total={order.total} />
    </Checkout>
  );
}
