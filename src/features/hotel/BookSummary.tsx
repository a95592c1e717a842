import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { DetailRows, type Row } from '@/components/lists/DetailRows';
import { toScreen } from '@/components/payment/afterPayment';
import { Checkout } from '@/components/payment/Checkout';
import { usePayment } from '@/components/payment/usePayment';
import { recordsIn } from '@/core/api/recordsIn';
import { errorText } from '@/core/errors';
import { useStackNavigation } from '@/core/navigation/hooks';
import { keepRoutes } from '@/core/navigation/keepRoutes';
import { stepsTo } from '@/core/navigation/screenFlow';
import { isOutcomeUnknown } from '@/core/requests/sendRequest';
import { joinWords } from '@/core/text';
import { nameOf } from '@/shared/stays/rooms';
import type { Booking, PreBooking } from './records';
import { contactDesk, requests } from './requests';
import { bookingRecord } from './rules';

export function BookSummary({ prebookdata }: { prebookdata: PreBooking }) {
  const { booking_id, booking_details, room_lead_guests, contact_person } = prebookdata;
  const { dispatch } = useStackNavigation<'HotelNavigator'>();
  const page = useRoute();
  const [booked, setBooked] = useState<Booking>();

  /** Removes the earlier steps, because repeating them would book a second room. */
  function removeEarlierSteps() {
    dispatch((state) => {
      const steps = stepsTo(page.key, state);
      return keepRoutes(state, (route) => route.key === page.key || !steps.includes(route));
    });
  }

  const payment = usePayment({
    description: joinWords('Partner hotel', booking_details?.customer_reference),
    password: 'none',
    /**
     * Books the room, then records the booking on our server. After a failure, the next press only
     * sends what is still missing.
     */
    async pay(_, { send }) {
      const outcome = booked ? { reply: booked } : await send(requests.PostBooking, { booking_id });
      if (!outcome.reply) return outcome;
      if (!booked) removeEarlierSteps();
      setBooked(outcome.reply);
      const { reply, error } = await send(requests.AddRecord, bookingRecord(outcome.reply));
      if (!error || isOutcomeUnknown(error)) return { reply: reply && outcome.reply, error };
      // Without the error's code, this message is shown even if the session has ended.
      const message = `Your room is booked but not paid yet. To pay for it, ${contactDesk} ${errorText(error)}`;
      return { error: { message } };
    },
    onSuccess: (postbooking) =>
      toScreen(
        'HotelPayment',
        { postbooking },
        {
          title: 'Room booked',
          message: `It is not paid yet. To pay for it later, ${contactDesk}`,
        },
      ),
  });

  return (
    <Checkout payment={payment} title="Summary" label="Next">
      <DetailRows
        rows={[
          ['Customer Booking ID', booking_details?.customer_booking_id],
          ['Customer Reference', booking_details?.customer_reference],
          ...recordsIn(room_lead_guests).map(
            (guest, index): Row => [`Guest #${index + 1}`, nameOf(guest)],
          ),
          ['Contact Person', nameOf(contact_person ?? {})],
          ['Contact Number', contact_person?.contact_no],
        ]}
      />
    </Checkout>
  );
}
