/*
 * Runs the transfer page of every currency fund from one component, with the differences read from
 * `funds`. The form's values are sent unchanged, so the field keys double as the request's
 * parameters. After a success, the receipt combines what the user entered with the new balance
 * from the reply. Form, password and any code check all belong to this single page, with no
 * confirmation page between.
 */
import { useSelector } from 'react-redux';
import { Button } from '@/components/basics/Button';
import { Form } from '@/components/form/Form';
import { useForm } from '@/components/form/useForm';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { toReceipt } from '@/components/payment/afterPayment';
import { amountField } from '@/components/payment/amount';
import { Balance } from '@/components/payment/Balance';
import { passwordField } from '@/components/payment/password';
import { usePayment } from '@/components/payment/usePayment';
import { ApiConfig } from '@/core/api/config';
import { describePayment } from '@/core/money';
import { Validators } from '@/core/validators';
import { selectWallets } from '@/core/wallets';
import { type FundName, funds } from './funds';
import { SoonPage } from './SoonPage';

const accountField = {
  key: 'd_regcode',
  label: 'RegCode',
  icon: 'hashtag',
  autoCapitalize: 'characters',
  filter: Validators.numberWithLetters,
} as const;

/** Moves money from one of the member's currency funds to another Corvane account. */
export function FundRequest({ fund }: { fund: FundName }) {
  // Account codes are limited to 8 characters unless the fund says otherwise, as Qatar does with
  // 25. Funds without `check` leave `otp` undefined.
  const {
    currency,
    name,
    tag,
    position,
    request,
    check: otp,
    maxLength = 8,
    keepsErrors,
  } = funds[fund];
  const wallets = useSelector(selectWallets);
  const form = useForm(
    [{ ...accountField, maxLength }, amountField, passwordField],
    {},
    { clearErrors: keepsErrors ? 'none' : 'own' },
  );

  const payment = usePayment({
    description: describePayment(`${name} fund`, form.values.amount, currency),
    form,
    otp,
    pay: (values, { send }) => send(request, values),
    // The reply carries the new balance under the currency's code, for example `reply.SGD`; `||`
    // also replaces an empty message.
    onSuccess: (reply, { d_regcode, amount }) =>
      toReceipt(`${fund}FundSuccess`, {
        tag,
        headline: reply.M || 'Success',
        rows: [
          ['Service', `${name} Fund Transfer`],
          ['Destination', d_regcode],
          ['Total Amount', amount, { format: 'money', prefix: `${currency} ` }],
          [`Your new ${name} Balance:`, reply[currency], { format: 'money', prefix: '' }],
        ],
        number: reply.TN ?? '',
        numberLabel: 'Tracking No.',
        newTransaction: `${fund}Fund`,
        buttons: ['Save', 'Share'],
      }),
  });

  // This return has to stay below the hooks, which must run in the same order on every render.
  if (fund === 'Aed' && !ApiConfig.aedFundMethod) return <SoonPage />;
  // A wallet missing from the list shows a balance of 0.
  return (
    <ScreenLayout footer={<Button label="Next" isLoad={payment.busy} onPress={payment.start} />}>
      <Balance amount={wallets[position]?.balance ?? 0} />
      <Form form={payment.form} onSubmit={payment.start} />
      {payment.dialogs}
    </ScreenLayout>
  );
}
