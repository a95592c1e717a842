import { DetailRows } from '@/components/lists/DetailRows';
import { toReceipt } from '@/components/payment/afterPayment';
import { Balance } from '@/components/payment/Balance';
import { Checkout } from '@/components/payment/Checkout';
import { FeePanel } from '@/components/payment/FeePanel';
import { paymentOtp, usePayment } from '@/components/payment/usePayment';
import { describePayment } from '@/core/money';
import { requests } from '../requests';

export function Summary({ amount }: { amount: string }) {
  const payment = usePayment({
    description: describePayment('Convert to load wallet', amount),
    otp: paymentOtp,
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
      <DetailRows
        rows={[
          ['Service', 'Convert to Load Fund'],
          ['Amount', amount, 'money'],
        ]}
      />
      <FeePanel amount={amount} charge={0} />
    </Checkout>
  );
}
