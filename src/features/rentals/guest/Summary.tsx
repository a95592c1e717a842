import { useSelector } from 'react-redux';
import { useForm } from '@/components/form/useForm';
import { DetailRows } from '@/components/lists/DetailRows';
import { stayOnPage } from '@/components/payment/afterPayment';
import { Checkout } from '@/components/payment/Checkout';
import { FeePanel } from '@/components/payment/FeePanel';
import { usePayment } from '@/components/payment/usePayment';
import { formatDate } from '@/core/dates';
import { describePayment } from '@/core/money';
import { useStackNavigation } from '@/core/navigation/hooks';
import { selectSessionCredentials } from '@/core/session';
import { useIsMounted } from '@/core/useIsMounted';
import { PropertyMap } from '../PropertyPages';
import { notPaidYet, requests } from '../requests';
import { bookingBody, stayPrice } from '../rules';
import { currentHub, type RentalViewProps } from '../viewProps';

const fields = [
  { key: 'instruction', label: 'Special Instruction (Optional)', required: false },
] as const;

export function Summary({ property, selected, search }: RentalViewProps) {
  const { navigate } = useStackNavigation<'AirBnbNavigator'>();
  const guest = useSelector(selectSessionCredentials);
  const isMounted = useIsMounted();
  const form = useForm(fields);
  const { adult, children, checkIn, checkOut, totalDays } = search;
  const total = stayPrice(selected, totalDays);

  const booking = usePayment({
    description: describePayment('Home rental', total),
    form,
    password: 'none',
    async pay({ instruction }, { send }) {
      const body = bookingBody({ property, selected, search }, guest, instruction);
      const { reply, error } = await send(requests.BookSubmit, body);
      return { reply: reply && body, error };
    },
    onSuccess({ transaction_no, owner_regcode, client_regcode, price }) {
      currentHub.endBooking();
      const payable = { transaction_no, owner_regcode, client_regcode, price };
      return stayOnPage({ title: 'Booking received', message: notPaidYet }, () =>
        navigate('CreditCard', { booking: payable }),
      );
    },
    removeFlow: ({ evenIfOpen }) => (evenIfOpen || !isMounted()) && currentHub.endBooking(),
  });

  return (
    <Checkout payment={booking} title="Booking Summary" label="Book Now">
      <PropertyMap property={property} />
      <DetailRows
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
      <DetailRows
        title="Contact Details"
        rows={[
          ['Full Name', guest.fullname],
          ['Email', guest.email],
          ['Contact Number', guest.mobile],
          ['Country/Region of Residence', 'PH'],
        ]}
      />
      <FeePanel amount={total} charge={0} />
    </Checkout>
  );
}
