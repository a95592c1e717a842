import { Pressable, StyleSheet } from 'react-native';
import { SideBySide } from '@/components/basics/SideBySide';
import { Txt } from '@/components/basics/Txt';
import { DetailRows } from '@/components/lists/DetailRows';
import { List } from '@/components/lists/List';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { recordsIn } from '@/core/api/recordsIn';
import { wallClockTime } from '@/core/dates';
import { toWholeNumber } from '@/core/money';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useQuery } from '@/core/requests/useRequest';
import { StayCard } from '@/shared/stays/StayCard';
import type { RentalTransaction } from '../records';
import { requests } from '../requests';

export function History() {
  const bookings = useQuery(requests.TransactionHistory, { refetchOnFocus: true });
  return (
    <ScreenLayout scroll={false}>
      <List
        items={recordsIn(bookings.reply?.data).reverse()}
        query={bookings}
        contents="your bookings"
        empty="No recent transaction."
        renderRow={(item) => <Booking item={item} />}
      />
    </ScreenLayout>
  );
}

function Booking({ item }: { item: RentalTransaction }) {
  const { navigate } = useStackNavigation<'AirBnbNavigator'>();
  const isPending = item.status === 'PENDING';
  return (
    <StayCard>
      <Pressable
        role={isPending ? 'button' : undefined}
        disabled={!isPending}
        onPress={() => navigate('HistoryCreditCard', { booking: item })}
        style={styles.booking}
      >
        <SideBySide>
          <Txt size={13} weight="semibold" color="text12" numberOfLines={1} style={styles.number}>
            {item.transaction_no}
          </Txt>
          <Txt size={13} weight="semibold" color={isPending ? 'blue' : 'green03'}>
            {item.status}
          </Txt>
        </SideBySide>
        <DetailRows
          rows={[
            ['Property Name', item.property_details?.property_name],
            [
              'Number of Occupants',
              (toWholeNumber(item.adult) || 0) + (toWholeNumber(item.children) || 0),
            ],
            ['Price', item.price, { format: 'money', prefix: '' }],
            ['Check-In', wallClockTime(item.datetime_from), 'date'],
            ['Check-Out', wallClockTime(item.datetime_to), 'date'],
            ['Special Instruction', item.special_instruction],
          ]}
        />
      </Pressable>
    </StayCard>
  );
}

const styles = StyleSheet.create({
  booking: { gap: 4, paddingTop: 6, paddingHorizontal: 6 },
  number: { flex: 1 },
});
