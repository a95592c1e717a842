import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import { Button, buttonVariants } from '@/components/basics/Button';
import { Txt } from '@/components/basics/Txt';
import { List } from '@/components/lists/List';
import { Colors } from '@/core/colors';
import { timeAgo } from '@/core/dates';
import { alert } from '@/platform/alert';
import { detailsOf, labelOf, type ReportRow, totalOf } from './rules';
import { useReports } from './useReports';

export function Reports() {
  const { rows, isLoad, isLoadMore, failed, canLoadMore, load, loadMore, nearEnd } = useReports();
  return (
    <View style={styles.page}>
      <List
        items={rows}
        renderRow={(row) => <ReportItem row={row} />}
        query={{ busy: isLoad, error: failed, refetch: load }}
        contents="your transactions"
        empty="No transactions yet."
        onEndReached={nearEnd}
        onEndReachedThreshold={16}
        footer={
          <View style={styles.end}>
            {isLoadMore && <ActivityIndicator color={Colors.colorPrimaryDark} />}
            {canLoadMore && (
              <Button {...buttonVariants.light} label="Load more" onPress={loadMore} />
            )}
          </View>
        }
      />
    </View>
  );
}

function ReportItem({ row }: { row: ReportRow }) {
  const total = totalOf(row);
  return (
    <Pressable
      role="button"
      onPress={() => alert('', detailsOf(row))}
      android_ripple={{ color: Colors.colorPrimary2 }}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View style={styles.line}>
        <Txt weight="medium" color="text12" style={styles.left}>
          {labelOf(row)}
        </Txt>
        <Txt size="small" color="text13">
          {timeAgo(row.createdAt)}
        </Txt>
      </View>
      <View style={styles.line}>
        <Txt size={13} weight="bold" style={styles.left}>
          {row.trackingNumber}
        </Txt>
        {total !== '' && (
          <Txt weight="bold" color="text12" style={styles.total}>
            PHP {total}
          </Txt>
        )}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingTop: 12, paddingHorizontal: 20, backgroundColor: Colors.white },
  end: { paddingBottom: 100 },
  row: {
    gap: 8,
    marginBottom: 10,
    padding: 14,
    borderWidth: 1,
    borderColor: Colors.border1,
    borderRadius: 16,
  },
  pressed: { backgroundColor: Colors.bg14 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  left: { flex: 1 },
  total: { paddingHorizontal: 8, borderRadius: 8, backgroundColor: Colors.colorPrimary },
});
