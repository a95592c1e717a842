import { Pressable, StyleSheet, View } from 'react-native';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { useOnePress } from '@/components/basics/useOnePress';
import { DetailRows } from '@/components/lists/DetailRows';
import { List } from '@/components/lists/List';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { recordsIn } from '@/core/api/recordsIn';
import { type ColorName, Colors } from '@/core/colors';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useQuery, useRequest } from '@/core/requests/useRequest';
import { StayCard } from '@/shared/stays/StayCard';
import type { HotelsV2TransactionRecord } from './records';
import { requests } from './requests';
import { descriptionOf } from './rules';

export function BookingsLink() {
  const { navigate } = useStackNavigation<'Hotelsv2Navigator'>();
  return (
    <Pressable
      role="button"
      aria-label="Bookings"
      onPress={() => navigate('Transactions')}
      style={styles.link}
    >
      <Picture name="hotel_transactions" size={40} />
    </Pressable>
  );
}

export function Transactions() {
  const { navigate } = useStackNavigation<'Hotelsv2Navigator'>();
  const history = useQuery(requests.GetTransactionsHistory);
  const status = useRequest(requests.GetBookingStatus);
  const hotel = useRequest(requests.PostProperty);
  const { busy, press } = useOnePress();

  async function open(selectedTrans: HotelsV2TransactionRecord) {
    const reply = await status.send(selectedTrans.booking_id);
    if (!reply) return;
    const bookingStatus = reply.data;
    const found = await hotel.send({ property_codes: [bookingStatus.package.hotel_id] });
    if (found) navigate('BookingInfo', { property: found.data, selectedTrans, bookingStatus });
  }

  return (
    <ScreenLayout title="Bookings" scroll={false} busy={!!busy}>
      <List
        items={recordsIn(history.reply?.data).reverse()}
        renderRow={(booking) => <Card booking={booking} />}
        onPress={(booking) => press('open', () => open(booking))}
        query={history}
        contents="your bookings"
        empty="No transactions"
      />
    </ScreenLayout>
  );
}

const colours: Record<string, ColorName> = {
  SUCCESS: 'statusColor1',
  PENDING: 'statusColor2',
  FAILED: 'red1',
  CANCELLED: 'red1',
};

function Card({ booking }: { booking: HotelsV2TransactionRecord }) {
  const { status = '', cancellable = false } = booking;
  return (
    <StayCard>
      <View style={styles.band}>
        <Day label="Check In" day={booking.check_in} />
        <Day label="Check Out" day={booking.check_out} />
      </View>
      <View style={styles.rows}>
        <DetailRows
          rows={[
            ['Room Description', descriptionOf(booking.room_details)],
            ['Status', status, { color: colours[status] }],
            ['Tracking Number', booking.trackno],
            cancellable && ['Cancel Penalty', booking.cancel_penalty],
            cancellable && ['Cancel Date From', booking.cancel_date_from],
            cancellable && ['Cancel Date To', booking.cancel_date_to],
          ]}
        />
      </View>
    </StayCard>
  );
}

const Day = ({ label, day }: { label: string; day?: string }) => (
  <View style={styles.day}>
    <Txt size="small" color="text13" center>
      {label}
    </Txt>
    <Txt weight="semibold" color="text12" center>
      {day}
    </Txt>
  </View>
);

const styles = StyleSheet.create({
  link: { marginHorizontal: 16 },
  band: {
    flexDirection: 'row',
    padding: 10,
    borderRadius: 16,
    backgroundColor: Colors.colorPrimary2,
  },
  day: { flex: 1 },
  rows: { marginVertical: -8, paddingHorizontal: 6 },
});
