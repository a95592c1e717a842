import { Button } from '@/components/basics/Button';
import { Form } from '@/components/form/Form';
import { useForm } from '@/components/form/useForm';
import { Sheet } from '@/components/page/Sheet';
import { amountField } from '@/components/payment/amount';
import { useStack } from '@/core/navigation/hooks';
import { CardHead } from '../Headings';
import { type CardKind, cardAmountRules, cards } from './rules';

export function CardAmount({ kind }: { kind: CardKind }) {
  const { navigate } = useStack<'CashInNavigator'>();
  const form = useForm([
    { ...amountField, rules: cardAmountRules },
    {
      key: 'fundtype',
      label: 'Fund Type',
      kind: 'choice',
      icon: 'amount',
      placeholder: 'Please Select Fund Type',
      options: ['Wenzo Fund'],
    },
  ]);
  const submit = () => form.submit(({ amount }) => navigate(cards[kind].form, { amount }));
  return (
    <Sheet footer={<Button label="Continue" onPress={submit} />}>
      <CardHead title={cards[kind].amountTitle} />
      <Form form={form} />
    </Sheet>
  );
}
