import { useRef } from 'react';
import { Button } from '@/components/basics/Button';
import { useOnePress } from '@/components/basics/useOnePress';
import { type Row, Rows } from '@/components/lists/Rows';
import { Sheet } from '@/components/page/Sheet';
import { recordsIn } from '@/core/api/recordsIn';
import { useStack } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { useIsOpen } from '@/core/useIsOpen';
import { alert } from '@/platform/alert';
import { nameOf } from '@/shared/stays/rooms';
import type { Booking, PreBooking } from './records';
import { requests } from './requests';
import { bookingRecord } from './rules';

export function BookSummary({ prebookdata }: { prebookdata: PreBooking }) {
  const { booking_id, booking_details, room_lead_guests, contact_person } = prebookdata;
  const { navigate } = useStack<'HotelNavigator'>();
  const isOpen = useIsOpen();
  const book = useRequest(requests.PostBooking);
  const record = useRequest(requests.AddRecord);
  const { busy, press } = useOnePress();
  const booked = useRef<Booking>(undefined);
  const isRecorded = useRef(false);

  /** Each press does only what is still missing, so the supplier never books twice. */
  async function next() {
    const postbooking = booked.current ?? (await book.send({ booking_id }));
    if (!postbooking) return;
    booked.current = postbooking;
    if (!isRecorded.current && !(await record.send(bookingRecord(postbooking)))) return;
    isRecorded.current = true;
    if (isOpen()) navigate('HotelPayment', { postbooking });
    else alert('Notice', 'Your room was booked but is not paid. See "Partner hotel bookings".');
  }

  return (
    <Sheet
      title="Summary"
      footer={<Button label="Next" isLoad={!!busy} onPress={() => press('next', next)} />}
    >
      <Rows
        rows={[
          ['Customer Booking ID', booking_details?.customer_booking_id],
          ['Customer Reference', booking_details?.customer_reference],
          ...recordsIn(room_lead_guests).map(
            (guest, place): Row => [`Guest #${place + 1}`, nameOf(guest)],
          ),
          ['Contact Person', nameOf(contact_person ?? {})],
          ['Contact Number', contact_person?.contact_no],
        ]}
      />
    </Sheet>
  );
}
