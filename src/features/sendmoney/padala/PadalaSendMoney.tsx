import { useSelector } from 'react-redux';
import { Button } from '@/components/basics/Button';
import { Form } from '@/components/form/Form';
import { useForm } from '@/components/form/useForm';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { amountField } from '@/components/payment/amount';
import { Balance } from '@/components/payment/Balance';
import { selectLoadBalance } from '@/core/wallets';
import { alert } from '@/platform/alert';

/** Nothing opens this page yet, and it can't send money. */
export function PadalaSendMoney() {
  const balance = useSelector(selectLoadBalance);
  const form = useForm([
    {
      key: 'partner',
      kind: 'choice',
      label: 'Partner',
      placeholder: 'Please select partner',
      options: ['Corvane Padala', 'Credit to Bank'],
    },
    { ...amountField, icon: 'money' },
  ]);
  const next = () => alert('Notice', 'This service is yet unavailable.');
  return (
    <ScreenLayout title="Send Money" footer={<Button label="Next" onPress={next} />}>
      <Balance amount={balance} label="Available Balance: PHP" />
      <Form form={form} />
    </ScreenLayout>
  );
}
