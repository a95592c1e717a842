/*
 * Lists the member's courier bookings as cards, with buttons to follow or cancel those that allow
 * it. The records come from `useCourierHistory`, and a record's status decides its card's label,
 * colour and buttons. All cards share one `useCancellation`, so a cancellation in progress marks
 * the whole screen as busy and not just one card.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/basics/Button';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { DetailRows } from '@/components/lists/DetailRows';
import { List } from '@/components/lists/List';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { type ColorName, Colors } from '@/core/colors';
import { formatDateTime } from '@/core/dates';
import { showError } from '@/core/errors';
import { toPictureName } from '@/core/images';
import { formatMoney } from '@/core/money';
import { useStackNavigation } from '@/core/navigation/hooks';
import type { CourierTransactionRecord } from '../requests';
import { useCancellation } from '../useCancellation';
import { useCourierHistory } from './useCourierHistory';

export function CourierHistory() {
  // Missing records and an empty list are different cases. Without `records` the list is told of
  // an error, while an empty array is a valid answer that leads to "No recent transaction."
  const { records, isLoaded } = useCourierHistory(1600, { onError: showError });
  const cancellation = useCancellation();
  return (
    <ScreenLayout scroll={false} busy={cancellation.busy}>
      <List
        items={records ?? []}
        query={{ busy: !isLoaded, error: !records }}
        contents="your bookings"
        empty="No recent transaction."
        renderRow={(record) => (
          <Booking
            record={record}
            onCancel={() => cancellation.confirm(record.courier, record.orderid)}
          />
        )}
      />
    </ScreenLayout>
  );
}

/**
 * Keys must match the status exactly, including case: `Planned` would miss its entry, show as
 * "PLANNED" in blue and get no "Cancel" button. `isOver` removes the "View Map" button, so a new
 * final status needs an entry here with that flag.
 */
const statuses = new Map<string, { label: string; color?: ColorName; isOver?: boolean }>([
  ['planned', { label: 'WAITING FOR RIDER TO PICK UP' }],
  ['active', { label: 'RIDER IS ON THE WAY' }],
  ['finished', { label: 'DELIVERED', color: 'green01', isOver: true }],
  ['canceled', { label: 'CANCELLED', color: 'red', isOver: true }],
]);

/**
 * Cancelling is passed in, so the card holds no request state of its own. The amount is compared
 * with `undefined` because a price of 0 must still be formatted and shown.
 */
function Booking({ record, onCancel }: { record: CourierTransactionRecord; onCancel: () => void }) {
  const { navigate } = useStackNavigation<'RiderServicesNavigator'>();
  const { status = '', trackUrl, courierName } = record;
  // An unknown status is shown in capitals instead of being hidden: `expired` becomes "EXPIRED" in
  // blue. Its `isOver` is undefined, so it keeps "View Map" if it has a `trackUrl`. A missing
  // status becomes an empty label.
  const { label, color = 'blue', isOver } = statuses.get(status) ?? { label: status.toUpperCase() };
  const pill = { height: 44, fontSize: 14, style: styles.pill };
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <View style={styles.dot} />
        <View style={styles.names}>
          <Txt weight="bold" color="text12">
            {record.trackNo}
          </Txt>
          <Txt size="small" weight="semibold" color={color}>
            {label}
          </Txt>
        </View>
        {record.courier ? (
          <Picture name={toPictureName(record.courier.toLowerCase())} width={64} height={36} />
        ) : null}
      </View>
      <DetailRows
        rows={[
          ['Order ID', record.orderid],
          ['Price', record.amount === undefined ? undefined : formatMoney(record.amount)],
          ['Pick-up Location', record.from],
          ['Drop-off Location', record.to],
          courierName ? ['Rider Name', courierName] : null,
          ['Time', formatDateTime(record.createdAt)],
        ]}
      />
      <View style={styles.pills}>
        {trackUrl && !isOver ? (
          <Button
            {...pill}
            label="View Map"
            backgroundColor={Colors.colorPrimary}
            onPress={() => navigate('HistoryTrackRider', { item: trackUrl })}
          />
        ) : null}
        {status === 'planned' ? (
          <Button
            {...pill}
            label="Cancel"
            backgroundColor={Colors.red}
            textColor={Colors.white}
            onPress={onCancel}
          />
        ) : null}
      </View>
    </View>
  );
}

/**
 * The card's lower padding of 4 and a button's lower margin of 12 add up to the 16 used on the
 * other sides. Keeping the 12 on the button means that a card without buttons leaves no gap for
 * them. `flex: 1` lets a single button fill the row and two share it equally.
 */
const styles = StyleSheet.create({
  card: {
    marginBottom: 12,
    padding: 16,
    paddingBottom: 4,
    borderRadius: 16,
    backgroundColor: Colors.gray01,
  },
  head: { flexDirection: 'row', gap: 8 },
  dot: { width: 8, height: 8, marginTop: 6, borderRadius: 4, backgroundColor: Colors.blue },
  names: { flex: 1 },
  pills: { flexDirection: 'row', gap: 12 },
  pill: { flex: 1, marginBottom: 12, borderRadius: 22 },
});
