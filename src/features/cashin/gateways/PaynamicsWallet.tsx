import { useSelector } from 'react-redux';
import { Button } from '@/components/basics/Button';
import { Form } from '@/components/form/Form';
import { useForm } from '@/components/form/useForm';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { amountField, atLeast } from '@/components/payment/amount';
import { passwordField } from '@/components/payment/password';
import { AccessLevel } from '@/core/accessLevel';
import { describePayment } from '@/core/money';
import { useStackNavigation, useWhenFocused } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { EWalletServices } from '@/core/serviceCatalogue';
import { selectAccessFlags, selectSessionCredentials } from '@/core/session';
import { Validators } from '@/core/validators';
import { failureOf, requests } from '../requests';
import { GetPaymentChannel, payerOf } from './rules';

const name = { icon: 'user', filter: Validators.letterOnlyWithSpaceNotFront } as const;

export function PaynamicsWallet() {
  const { navigate } = useStackNavigation<'CashInNavigator'>();
  const whenFocused = useWhenFocused();
  const flags = useSelector(selectAccessFlags);
  const member = useSelector(selectSessionCredentials);
  const charge = useRequest(requests.CreateWalletCharge);
  const form = useForm(
    [
      {
        key: 'wallet',
        label: 'Wallet Type',
        kind: 'choice',
        icon: 'wallet',
        placeholder: 'Please Select Wallet',
        options: EWalletServices.filter((wallet) => AccessLevel(wallet, flags)),
      },
      { ...amountField, rules: [atLeast(20, 'Minimum amount is 20.')] },
      { ...name, key: 'fname', label: 'First Name' },
      { ...name, key: 'mname', label: 'Middle Name', required: false },
      { ...name, key: 'lname', label: 'Last Name' },
      passwordField,
    ],
    {},
    { clearErrors: 'own' },
  );

  const submit = () =>
    form.submit(async ({ wallet, ...values }) => {
      const ewalletservice = GetPaymentChannel(wallet);
      const reply = await charge.send({ ...values, ...payerOf(member), ewalletservice });
      if (!reply) return;
      const { data } = reply;
      const description = describePayment(wallet, values.amount);
      const page = { description, url: data.payment_action_info, failure: failureOf(data) };
      whenFocused(() => navigate('PaynamicsPaymentGateway', page));
    });

  return (
    <ScreenLayout footer={<Button label="Submit" isLoad={form.busy} onPress={submit} />}>
      <Form form={form} onSubmit={submit} />
    </ScreenLayout>
  );
}
