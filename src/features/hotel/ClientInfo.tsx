import { Txt } from '@/components/basics/Txt';
import { Form } from '@/components/form/Form';
import { useForm } from '@/components/form/useForm';
import { useStackNavigation, useWhenFocused } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { PassengerForms } from '@/shared/flights/PassengerForms';
import { type BookingPolicy, nameFields, type PersonName } from '@/shared/stays/rooms';
import type { SearchData } from './records';
import { requests } from './requests';

const contactFields = [
  {
    key: 'salutation',
    label: 'Salutation',
    kind: 'choice',
    placeholder: 'Please select salutation',
    options: ['Mr.', 'Ms.', 'Mstr', 'Miss'],
  },
  { key: 'first_name', label: 'Firstname', icon: 'user' },
  { key: 'last_name', label: 'Lastname', icon: 'user' },
  { key: 'contact_no', label: 'Contact Number', icon: 'mobile' },
] as const;

type Props = { policy: BookingPolicy; searchData: SearchData };

export function ClientInfo({ policy, searchData }: Props) {
  const { navigate } = useStackNavigation<'HotelNavigator'>();
  const contact = useForm(contactFields);
  const whenFocused = useWhenFocused();
  const preBook = useRequest(requests.PostPreBooking);

  async function onSave(guests: readonly PersonName[]) {
    const prebookdata = await preBook.send({
      booking_policy_id: policy.booking_policy_id,
      room_lead_guests: guests.map((guest) => ({ ...guest, nationality: 'PH' })),
      contact_person: contact.values,
    });
    if (prebookdata) whenFocused(() => navigate('BookSummary', { prebookdata }));
  }

  return (
    <PassengerForms
      title="Guest Information"
      people={Array.from({ length: searchData.count }, (_, index) => ({
        heading: `Guest #${index + 1}`,
        fields: nameFields,
      }))}
      otherForm={contact}
      onNext={onSave}
      below={
        <>
          <Txt role="heading" weight="semibold" color="text12">
            Contact Person
          </Txt>
          <Form form={contact} />
        </>
      }
    />
  );
}
