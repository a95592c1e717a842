/*
 * Collects the details of an e-wallet transfer and gets its charge before the confirmation page
 * opens. The wallet's entry in `wallets` supplies the form's fields and the service name. Pressing
 * Next validates the form, requests the rates, runs the SMS check if needed and then navigates
 * with the order and its charge; a failure at any step keeps the user here.
 */
import { useSelector } from 'react-redux';
import { Button } from '@/components/basics/Button';
import { InfoBox, Strong } from '@/components/basics/InfoBox';
import { Form } from '@/components/form/Form';
import { useForm } from '@/components/form/useForm';
import { useSmsCheck } from '@/components/otp/useSmsCheck';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { Balance } from '@/components/payment/Balance';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { RecentAccounts } from '../RecentAccounts';
import { selectRecentGCash } from '../recent';
import { requests } from '../requests';
import { type WalletName, wallets } from './wallets';

export function SendToEWallet({ wallet }: { wallet: WalletName }) {
  const { service, fields } = wallets[wallet];
  const { navigate } = useStackNavigation<'SendMoneyNavigator'>();
  // Read for both wallets, since hooks may not be called conditionally; only the GCash page shows
  // the list.
  const recent = useSelector(selectRecentGCash);
  const rates = useRequest(requests.rates);
  const sms = useSmsCheck();
  const form = useForm(fields, {}, { clearErrors: 'own' });

  const next = () =>
    form.submit(async (values) => {
      const order = { ...values, amount: Number(values.amount) };
      const nextScreen = `SendTo${wallet}Confirmation` as const;
      const reply = await rates.send({ service, ...order, nextScreen });
      // The reply is tested first, so a failed rates request does not lead to an SMS check.
      if (!reply || !(await sms.verifyIfNeeded())) return;
      // A reply without `R` or without a charge counts as free of charge.
      const data = { ...order, charge: reply.R?.charge ?? 0 };
      navigate(nextScreen, { data });
    });

  return (
    <ScreenLayout footer={<Button label="Next" isLoad={form.busy} onPress={next} />}>
      {wallet === 'GCash' ? (
        <>
          <InfoBox title="Send Money via GCash" logo="gcash">
            • Allowed transaction is Minimum of <Strong>PHP 100.00</Strong> to Maximum of{' '}
            <Strong>PHP 40,000.00</Strong>
          </InfoBox>
          <RecentAccounts
            title="Recent GCash Accounts"
            accounts={recent.map(({ first_field }) => first_field)}
            onChoose={(first_field) => form.set({ first_field })}
            disabled={form.busy}
          />
        </>
      ) : null}
      <Balance />
      <Form form={form} onSubmit={next} />
      {sms.dialog}
    </ScreenLayout>
  );
}
