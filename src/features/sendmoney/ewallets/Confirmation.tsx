import { useForm } from '@/components/form/useForm';
import { Rows } from '@/components/lists/Rows';
import { Balance } from '@/components/payment/Balance';
import { Checkout } from '@/components/payment/Checkout';
import { toReceipt } from '@/components/payment/endings';
import { FeePanel } from '@/components/payment/FeePanel';
import { passwordField } from '@/components/payment/password';
import { usePayment } from '@/components/payment/usePayment';
import { addMoney, priced } from '@/core/money';
import type { EWalletOrder } from '../requests';
import { type WalletName, wallets } from './wallets';

type Props = { wallet: WalletName; data: EWalletOrder & { charge: string | number } };

export function Confirmation({ wallet, data: { charge, ...asked } }: Props) {
  const { labels, check, transfer, onError, receipt } = wallets[wallet];
  const order = { ...asked, total: addMoney(asked.amount, charge) };

  const payment = usePayment({
    description: priced(wallet, order.amount),
    form: useForm([{ ...passwordField, required: 'This field is required' }]),
    check,
    pay: ({ transpass }, { send }) => send(transfer, { ...order, transpass }),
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
      <Rows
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
