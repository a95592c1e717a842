import { Button } from '@/components/basics/Button';
import { Form } from '@/components/form/Form';
import { invalidAmount, useForm } from '@/components/form/useForm';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { amountField } from '@/components/payment/amount';
import { isAmount } from '@/core/money';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { requests, type XenditChannel } from './requests';

type Props = {
  selected_channel: XenditChannel;
  /** The channel's category as the fee request names it: "E-WALLETS" for every e-wallet. */
  category: 'BANK' | 'E-WALLETS';
};

export function Account({ selected_channel, category }: Props) {
  const { navigate } = useStackNavigation<'RemittanceNavigator'>();
  const { channel_code, channel_category, channel_name } = selected_channel;
  const quote = useRequest(requests.getXenditCashoutRates);
  // This page checks only the amount, once the fees have arrived. The server checks the rest.
  const form = useForm([
    { key: 'account_holder_name', label: 'Account Holder Name', icon: 'user', required: false },
    { key: 'account_number', label: 'Account Number', icon: 'code', required: false },
    { ...amountField, required: false },
  ]);

  const confirm = () =>
    form.submit(async (values) => {
      const { amount } = values;
      const reply = await quote.send({ amount, category, channel: channel_code });
      if (!reply) return;
      if (!isAmount(amount)) return form.setErrors({ amount: invalidAmount });
      const params = { channel_code, ...values, trans_type: channel_category };
      navigate('XenditSummary', { selected_channel, params, rates: reply.data });
    });

  return (
    <ScreenLayout
      title={channel_name ?? ''}
      footer={<Button label="Confirm" isLoad={form.busy} onPress={confirm} />}
    >
      <Form form={form} onSubmit={confirm} />
    </ScreenLayout>
  );
}
