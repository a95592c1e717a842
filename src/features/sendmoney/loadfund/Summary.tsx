import { Rows } from '@/components/lists/Rows';
import { Balance } from '@/components/payment/Balance';
import { Checkout } from '@/components/payment/Checkout';
import { toReceipt } from '@/components/payment/endings';
import { FeePanel } from '@/components/payment/FeePanel';
import { paymentOtp, usePayment } from '@/components/payment/usePayment';
import { priced } from '@/core/money';
import { requests } from '../requests';

export function Summary({ amount }: { amount: string }) {
  const payment = usePayment({
    description: priced('Convert to load wallet', amount),
    check: paymentOtp,
    pay: ({ transpass }, { send }) => send(requests.converttoloadwallet, { amount, transpass }),
    onSuccess: ({ TN = '' }) =>
      toReceipt('ConvertToLoadWalletSuccess', {
        headline: 'Sucessfully converted!!',
        rows: [
          ['Convert from', 'Wenzo Wallet'],
          ['Destination', 'Load Wallet'],
          ['Total Amount', amount, 'money'],
        ],
        number: TN,
        newTransaction: 'ConvertToLoadWallet',
      }),
  });

  return (
    <Checkout payment={payment} label="Confirm and Convert">
      <Balance />
      <Rows
        rows={[
          ['Service', 'Convert to Load Fund'],
          ['Amount', amount, 'money'],
        ]}
      />
      <FeePanel amount={amount} charge={0} />
    </Checkout>
  );
}
