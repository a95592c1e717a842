import countries from '@/assets/countries.json';
import { Button } from '@/components/basics/Button';
import { Form } from '@/components/form/Form';
import { useForm, validEmail } from '@/components/form/useForm';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { useStackNavigation, useWhenFocused } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { Validators } from '@/core/validators';
import { PassengerForms } from '@/shared/flights/PassengerForms';
import { nameFields } from '@/shared/stays/rooms';
import type { LeadGuest, SelectedRoomParams } from './records';
import { requests } from './requests';

const [firstName, lastName] = nameFields;

const nationality = {
  key: 'nationality',
  label: 'Nationality',
  kind: 'choice',
  icon: 'nationality',
  placeholder: 'Please select nationality',
  options: countries,
} as const;

const guestFields = [
  ...nameFields,
  { ...nationality, required: false },
  { key: 'remarks', label: 'Remarks (Optional)', icon: 'email', required: false },
] as const;

export function GuestDetails({ postBooking, property, rates }: SelectedRoomParams) {
  const { navigate } = useStackNavigation<'Hotelsv2Navigator'>();
  const rooms = Number(postBooking.request?.search?.room_count) || 1;
  return (
    <PassengerForms
      title="Input Guest(s) Details"
      people={Array.from({ length: rooms }, (_, index) => ({
        heading: `Room Lead Guest #${index + 1}`,
        fields: guestFields,
      }))}
      clearErrors="own"
      onNext={(values) => {
        const guestInfo = values.map((guest) => ({
          ...guest,
          nationality: guest.nationality?.code,
        }));
        navigate('ContactPerson', { guestInfo, postBooking, property, rates });
      }}
    />
  );
}

const contactFields = [
  {
    key: 'salutation',
    label: 'Title',
    kind: 'choice',
    icon: 'user',
    placeholder: 'Please select title',
    options: ['Mr', 'Ms', 'Mstr', 'Miss'],
  },
  firstName,
  { ...firstName, key: 'middleName', label: 'Middle Name (Optional)', required: false },
  lastName,
  { key: 'email', label: 'Email Address', kind: 'email', icon: 'email', rules: [validEmail] },
  { key: 'city', label: 'City', icon: 'city', filter: Validators.letterOnlyWithSpace },
  { key: 'state', label: 'State', icon: 'city', filter: Validators.letterOnlyWithSpace },
  { key: 'street', label: 'Street', icon: 'street', filter: Validators.numberWithLettersWithSpace },
  {
    key: 'postal_code',
    label: 'Zip Code',
    icon: 'code',
    filter: Validators.numberOnly,
    keyboardType: 'number-pad',
  },
  { ...nationality, key: 'country', label: 'Country', placeholder: 'Please select country' },
  nationality,
  {
    key: 'mobile',
    label: 'Mobile Number',
    kind: 'mobile',
    rules: [(digits: string) => digits.length !== 10 && 'Invalid mobile number.'],
  },
] as const;

export function ContactPerson(props: SelectedRoomParams & { guestInfo: LeadGuest[] }) {
  const { guestInfo, postBooking, property, rates } = props;
  const { navigate } = useStackNavigation<'Hotelsv2Navigator'>();
  const whenFocused = useWhenFocused();
  const form = useForm(contactFields, {}, { clearErrors: 'own' });
  const preBook = useRequest(requests.PostPreBook);

  const proceed = () =>
    form.submit(async ({ middleName: _, mobile, ...values }) => {
      const contactPerson = {
        ...values,
        country: values.country.code,
        nationality: values.nationality.code,
        contact_no: `63${mobile}`,
      };
      const reply = await preBook.send({
        booking_policy_id: postBooking.booking_policy_id,
        room_lead_guests: guestInfo,
        contact_person: contactPerson,
        charge: rates,
      });
      if (!reply) return;
      const { booking_id } = reply.data;
      const order = { property, guestInfo, postBooking, rates, contactPerson };
      whenFocused(() => navigate('BookingOverview', { ...order, postPreBook: { booking_id } }));
    });

  return (
    <ScreenLayout
      title="Contact Person"
      footer={<Button label="Proceed" isLoad={form.busy} onPress={proceed} />}
    >
      <Form form={form} />
    </ScreenLayout>
  );
}
