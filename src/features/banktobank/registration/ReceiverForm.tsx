import { Button } from '@/components/basics/Button';
import { Form } from '@/components/form/Form';
import { useForm } from '@/components/form/useForm';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { useRegistrationNotice } from '@/shared/remittance/useRegistrationNotice';
import type { Parties } from '../records';
import { requests } from '../requests';
import {
  addressFields,
  addressLine,
  contactFields,
  contactOf,
  defaultAddress,
  nameFields,
} from './fields';

export function ReceiverForm({ senderDetails }: Pick<Parties, 'senderDetails'>) {
  const { goBack } = useStackNavigation();
  const form = useForm([...nameFields, ...addressFields, ...contactFields], defaultAddress, {
    clearErrors: 'own',
  });
  const add = useRequest(requests.UBXAddReceiver);
  const { showNotice, noticeDialog } = useRegistrationNotice(goBack);

  const register = () =>
    form.submit(async (values) => {
      const { fname, mname, lname, suffix, birthdate, country } = values;
      const reply = await add.send({
        sender_id: senderDetails.id,
        ...{ fname, mname, lname, suffix, birthdate },
        address_details: addressLine(values),
        country,
        ...contactOf(values),
      });
      if (reply) showNotice('Receiver registration success!');
    });

  return (
    <ScreenLayout
      title="Receiver Form"
      footer={<Button label="Register" isLoad={form.busy} onPress={register} />}
    >
      <Form form={form} />
      {noticeDialog}
    </ScreenLayout>
  );
}
