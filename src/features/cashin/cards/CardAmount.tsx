import { Button } from '@/components/basics/Button';
import { Form } from '@/components/form/Form';
import { useForm } from '@/components/form/useForm';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { amountField } from '@/components/payment/amount';
import { useStackNavigation } from '@/core/navigation/hooks';
import { CardHead } from '../Headings';
import { type CardKind, cardAmountRules, cards } from './rules';

export function CardAmount({ kind }: { kind: CardKind }) {
  const { navigate } = useStackNavigation<'CashInNavigator'>();
  const form = useForm(
    [
      { ...amountField, rules: cardAmountRules },
      {
        key: 'fundtype',
        label: 'Fund Type',
        kind: 'choice',
        icon: 'amount',
        placeholder: 'Please Select Fund Type',
        options: ['Wenzo Fund'],
      },
    ],
    {},
    { clearErrors: 'own' },
  );
  const submit = () => form.submit(({ amount }) => navigate(cards[kind].form, { amount }));
  return (
    <ScreenLayout footer={<Button label="Continue" onPress={submit} />}>
      <CardHead title={cards[kind].amountTitle} />
      <Form form={form} />
    </ScreenLayout>
  );
}
