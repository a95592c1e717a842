import { useSelector } from 'react-redux';
import { useForm } from '@/components/form/useForm';
import { DetailRows } from '@/components/lists/DetailRows';
import { toReceipt } from '@/components/payment/afterPayment';
import { Balance } from '@/components/payment/Balance';
import { Checkout } from '@/components/payment/Checkout';
import { FeePanel } from '@/components/payment/FeePanel';
import { passwordField } from '@/components/payment/password';
import { paymentOtp, usePayment } from '@/components/payment/usePayment';
import { showError } from '@/core/errors';
import { describePayment } from '@/core/money';
import { useQuery } from '@/core/requests/useRequest';
import { selectLoadBalance } from '@/core/wallets';
import { type ProductName, products } from './products';
import { requests } from './requests';
import { mobileField, needsOtp } from './rules';

type Props = { product: ProductName; loadType: { amount?: string | number } };

export function Summary({ product: name, loadType: plan }: Props) {
  const { summary, mobileRules, firstErrorOnly, pay, tag, receipt } = products[name];
  const balance = useSelector(selectLoadBalance);
  const todaysTotal = useQuery(requests.FetchTotalLocalLoading, { silent: true });
  const form = useForm(
    [{ ...mobileField, rules: mobileRules }, passwordField],
    {},
    { firstErrorOnly },
  );

  const payment = usePayment({
    description: describePayment('Buy load', plan.amount),
    form,
    disabled: todaysTotal.busy,
    otp: needsOtp(todaysTotal.reply?.data) ? paymentOtp : undefined,
    pay: (values, { send }) => pay(plan, values, send),
    onSuccess: ({ TI = '' }, { mobile }) =>
      toReceipt(`${name}Complete`, {
        tag,
        headline: 'Buy load completed!',
        rows: receipt(plan, mobile),
        number: TI,
        newTransaction: name,
      }),
    onError(error) {
      showError(error);
      // Fetch today's total again: it decides whether the next try needs an OTP.
      todaysTotal.refetch();
    },
  });

  return (
    <Checkout payment={payment}>
      <Balance amount={balance} />
      <DetailRows rows={summary(plan)} />
      <FeePanel amount={plan.amount} charge={0} />
    </Checkout>
  );
}
