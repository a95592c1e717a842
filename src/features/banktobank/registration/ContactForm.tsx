import { Button } from '@/components/basics/Button';
import { Form } from '@/components/form/Form';
import { validateAll } from '@/components/form/formGroup';
import { useForm } from '@/components/form/useForm';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { useStackNavigation } from '@/core/navigation/hooks';
import { SectionTitle } from '@/shared/remittance/PersonPicker';
import {
  addressFields,
  addressLine,
  contactFields,
  contactOf,
  defaultAddress,
  type SenderSoFar,
} from './fields';

export function ContactForm({ personalInfo }: { personalInfo: SenderSoFar }) {
  const { navigate } = useStackNavigation<'BankToBankNavigator'>();
  const presentForm = useForm(addressFields, defaultAddress, { clearErrors: 'own' });
  const permanentForm = useForm(addressFields, defaultAddress, { clearErrors: 'own' });
  const contactForm = useForm(contactFields, {}, { clearErrors: 'own' });

  function proceed() {
    const checked = validateAll([presentForm, permanentForm, contactForm]);
    if (!checked) return;
    const [present, permanent, contact] = checked;
    navigate('IdForm', {
      personalContactInfo: {
        ...personalInfo,
        ...contactOf(contact),
        address_details: present.street,
        brgy: present.barangay,
        city: present.city,
        province: present.province,
        zip: present.postalCode,
        country: present.country,
        permanent_address: addressLine(permanent),
      },
    });
  }

  return (
    <ScreenLayout
      title="Contact Form"
      footer={<Button label="Proceed to Identification form" onPress={proceed} />}
    >
      <SectionTitle text="Present Address" />
      <Form form={presentForm} />
      <SectionTitle text="Permanent Address" />
      <Form form={permanentForm} />
      <Form form={contactForm} />
    </ScreenLayout>
  );
}
