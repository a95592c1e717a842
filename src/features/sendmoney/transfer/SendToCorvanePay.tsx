import { useSelector } from 'react-redux';
import { Button } from '@/components/basics/Button';
import { Form } from '@/components/form/Form';
import { useForm } from '@/components/form/useForm';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { amountField } from '@/components/payment/amount';
import { Balance } from '@/components/payment/Balance';
import { passwordField, useHoldPassword } from '@/components/payment/password';
import { useStackNavigation, useWhenFocused } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { RecentAccounts } from '../RecentAccounts';
import { selectRecentMembers } from '../recent';
import { type CheckedTransfer, requests } from '../requests';

const fields = [
  { key: 'dregcode', label: "Dealer's Regcode", icon: 'hashtag', autoCapitalize: 'characters' },
  amountField,
  passwordField,
] as const;

/** The reply may repeat the password and the session, which must not be in a route's parameters. */
const withoutSecrets = ({
  transPass,
  session,
  ...reply
}: CheckedTransfer & Record<string, unknown>) => reply;

export function SendToCorvanePay() {
  const { navigate } = useStackNavigation<'SendMoneyNavigator'>();
  const whenFocused = useWhenFocused();
  const recent = useSelector(selectRecentMembers);
  const check = useRequest(requests.checkingRegcode);
  const form = useForm(fields, {}, { clearErrors: 'own' });
  const holdPassword = useHoldPassword(form);

  const next = () =>
    form.submit(async ({ dregcode, amount: amountText, transpass }) => {
      const amount = Number(amountText);
      const reply = await check.send({ receiverRegcode: dregcode, amount, transPass: transpass });
      if (!reply) return;
      whenFocused(() => {
        holdPassword(transpass);
        const checking = { ...withoutSecrets(reply), amount };
        navigate('SendToCorvanePayConfirmation', { checking });
      });
    });

  return (
    <ScreenLayout footer={<Button label="Next" isLoad={form.busy} onPress={next} />}>
      <RecentAccounts
        title="Recent Accounts"
        accounts={recent.map(({ receiverRegcode }) => receiverRegcode)}
        onChoose={(dregcode) => form.set({ dregcode })}
        disabled={form.busy}
      />
      <Balance />
      <Form form={form} onSubmit={next} />
    </ScreenLayout>
  );
}
