import { Button } from '@/components/basics/Button';
import { InfoBox, Strong } from '@/components/basics/InfoBox';
import { Form } from '@/components/form/Form';
import { invalidAmount, useForm } from '@/components/form/useForm';
import { useSmsCheck } from '@/components/otp/useSmsCheck';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { amountField, atLeast } from '@/components/payment/amount';
import { Balance } from '@/components/payment/Balance';
import { useStackNavigation } from '@/core/navigation/hooks';

export function ConvertLoad() {
  const { navigate } = useStackNavigation<'SendMoneyNavigator'>();
  const sms = useSmsCheck();
  const form = useForm([
    { ...amountField, rules: [atLeast(1, invalidAmount)], clearErrors: 'own' },
  ]);

  const next = () =>
    form.submit(async ({ amount }) => {
      // Some members need two OTPs: this one, and that of the payment on the next screen.
      if (await sms.verifyIfNeeded()) navigate('ConvertToLoadWalletSummary', { amount });
    });

  return (
    <ScreenLayout footer={<Button label="Next" isLoad={form.busy} onPress={next} />}>
      <InfoBox title="Convert to Load Fund" logo="wallet">
        <Strong>• FREE OF CHARGE</Strong>
        {'\n'}• Please Double check Amount, Load Wallet is non-convertible to Wenzo.
      </InfoBox>
      <Balance />
      <Form form={form} onSubmit={next} />
      {sms.dialog}
    </ScreenLayout>
  );
}
