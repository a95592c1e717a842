/*
 * Lists the member's bookings as cards, each opening its details. The history query supplies the
 * records and is also handed to the list itself. A card reads its trip out of the booking record
 * and passes the whole record on when pressed, so the details screen has something to show before
 * its own request ends.
 */
import { Txt } from '@/components/basics/Txt';
import { DetailRows } from '@/components/lists/DetailRows';
import { List } from '@/components/lists/List';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { recordsIn } from '@/core/api/recordsIn';
import { formatDate } from '@/core/dates';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useQuery } from '@/core/requests/useRequest';
import { FareCard } from '@/shared/flights/FareCard';
import { Leg } from '@/shared/flights/Leg';
import type { FlightBookingRecord } from './records';
import { requests } from './requests';
import { readBooking } from './rules';

/** Lists the newest booking first. */
export function FlightBookings() {
  // No dates are compared: newest first holds only as long as the reply lists the oldest booking
  // first, because the records are simply reversed.
  const history = useQuery(requests.BookingGetTransactions);
  return (
    <ScreenLayout title="Bookings" scroll={false}>
      <List
        items={recordsIn(history.reply?.data).reverse()}
        renderRow={(booking) => <Card booking={booking} />}
        query={history}
        contents="your bookings"
        empty="No transactions"
      />
    </ScreenLayout>
  );
}

function Card({ booking }: { booking: FlightBookingRecord }) {
  const { navigate } = useStackNavigation<'FlightsNavigator'>();
  // A one-way trip has no return date, so the arrival side falls back to the departure date:
  // leaving on May 1 with an empty return date shows May 1 on both sides.
  const { origin, destination, leavedate, returndate } = readBooking(booking).trip;
  return (
    <FareCard onPress={() => navigate('BookingInfo', { booking })}>
      <Txt size={13} weight="medium" color="text13">
        {formatDate(booking.createdAt)}
      </Txt>
      <Leg
        from={{ code: origin, below: leavedate }}
        to={{ code: destination, below: returndate || leavedate }}
      />
      <DetailRows
        rows={[
          ['Tracking Number', booking.trackingno],
          ['Itinerary Number', booking.itinKey],
        ]}
      />
    </FareCard>
  );
}
