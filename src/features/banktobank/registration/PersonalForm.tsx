import { Button } from '@/components/basics/Button';
import { Form } from '@/components/form/Form';
import { useForm } from '@/components/form/useForm';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { useStackNavigation } from '@/core/navigation/hooks';
import { personalFields } from './fields';

export function PersonalForm() {
  const { navigate } = useStackNavigation<'BankToBankNavigator'>();
  const form = useForm(personalFields, {}, { clearErrors: 'own' });

  const proceed = () =>
    form.submit(({ sourcefund, otherSourcefund, ...person }) =>
      navigate('ContactForm', {
        personalInfo: { ...person, sourcefund: otherSourcefund || sourcefund },
      }),
    );

  return (
    <ScreenLayout
      title="Personal Form"
      footer={<Button label="Proceed to Contact form" onPress={proceed} />}
    >
      <Form form={form} />
    </ScreenLayout>
  );
}
