import { useState } from 'react';
import { useSelector } from 'react-redux';
import { Button } from '@/components/basics/Button';
import { Form } from '@/components/form/Form';
import { useForm } from '@/components/form/useForm';
import { Rows } from '@/components/lists/Rows';
import { Sheet } from '@/components/page/Sheet';
import { FeePanel } from '@/components/payment/FeePanel';
import { formatDate } from '@/core/dates';
import { useStack } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { selectSessionCredentials } from '@/core/session';
import { useIsOpen } from '@/core/useIsOpen';
import { alert } from '@/platform/alert';
import type { Hub } from '../hub';
import { PropertyMap } from '../pages';
import type { Payable } from '../records';
import { notPaidYet, requests } from '../requests';
import { bookingBody, stayPrice } from '../rules';

const fields = [
  { key: 'instruction', label: 'Special Instruction (Optional)', required: false },
] as const;

export function Summary({ property, selected, search }: Hub) {
  const { navigate } = useStack<'AirBnbNavigator'>();
  const guest = useSelector(selectSessionCredentials);
  const isOpen = useIsOpen();
  const form = useForm(fields);
  const { send } = useRequest(requests.BookSubmit);
  const [made, setMade] = useState<Payable>();
  const { adult, children, checkIn, checkOut, totalDays } = search;

  const book = () =>
    form.submit(async ({ instruction }) => {
      if (made) return navigate('CreditCard', { booking: made });
      const body = bookingBody({ property, selected, search }, guest, instruction);
      if (!(await send(body))) return;
      if (!isOpen()) return alert('Booking made', notPaidYet);
      const { transaction_no, owner_regcode, client_regcode, price } = body;
      const booking = { transaction_no, owner_regcode, client_regcode, price };
      setMade(booking);
      navigate('CreditCard', { booking });
    });

  return (
    <Sheet
      title="Booking Summary"
      footer={<Button label="Book Now" isLoad={form.busy} onPress={book} />}
    >
      <PropertyMap property={property} />
      <Rows
        rows={[
          ['Property Name', property.property_name],
          ['Property Location', property.property_location],
          ['Room List', selected.map((room) => room.room_name).join('\n')],
          ['Occupants', `${children ? `${children} Child, ` : ''}${adult} Adult`],
          [
            'Check-In/Check-Out',
            [checkIn, checkOut].map((day) => formatDate(day, 'MMMM D, YYYY')).join(' - '),
          ],
        ]}
      />
      <Rows
        title="Contact Details"
        rows={[
          ['Full Name', guest.fullname],
          ['Email', guest.email],
          ['Contact Number', guest.mobile],
          ['Country/Region of Residence', 'PH'],
        ]}
      />
      <FeePanel amount={stayPrice(selected, totalDays)} charge={0} />
      <Form form={form} disabled={form.busy || made !== undefined} />
    </Sheet>
  );
}
