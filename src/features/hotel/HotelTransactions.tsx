import { DetailRows } from '@/components/lists/DetailRows';
import { SearchList } from '@/components/lists/SearchList';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { recordsIn } from '@/core/api/recordsIn';
import type { ColorName } from '@/core/colors';
import { formatDate } from '@/core/dates';
import { useQuery } from '@/core/requests/useRequest';
import { joinWords } from '@/core/text';
import { StayCard } from '@/shared/stays/StayCard';
import { requests } from './requests';

const colours: Record<string, ColorName> = { PENDING: 'blue1', SUCCESS: 'green03', FAILED: 'red1' };

export function HotelTransactions() {
  const history = useQuery(requests.FetchHotelsTransactions);
  const bookings = recordsIn(history.reply?.data);
  return (
    <ScreenLayout title="Hotel Transactions" scroll={false}>
      <SearchList
        placeholder="Search client reference"
        items={bookings.sort((one, other) => other.id - one.id)}
        searchIn={({ client_ref = '' }) => client_ref}
        query={history}
        contents="your bookings"
        empty="No records found."
        notFound="No records found."
        renderRow={({ payment_status: status = '', ...booking }) => (
          <StayCard>
            <DetailRows
              rows={[
                [joinWords('Client Ref.', booking.client_ref), status, { color: colours[status] }],
                ['Hotel ID', booking.hotel_id],
                ['Room Code', booking.room_code],
                ['Room Desc', booking.room_desc],
                ['Room Rate', joinWords(booking.room_rate_currency, booking.room_rate)],
                ['Requested Date', formatDate(booking.requested_at, 'YYYY-MM-DD HH:mm:ss')],
              ]}
            />
          </StayCard>
        )}
      />
    </ScreenLayout>
  );
}
