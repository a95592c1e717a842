import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { SideBySide } from '@/components/basics/SideBySide';
import { Txt } from '@/components/basics/Txt';
import { List } from '@/components/lists/List';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { Colors } from '@/core/colors';
import { formatDate } from '@/core/dates';
import { formatPhp } from '@/core/money';
import { BillerTiles } from './BillerTiles';
import { Caption } from './Caption';
import type { PaidBill } from './records';
import { selectRecentBills, selectSavedBillers } from './requests';

export function SaveBillersScreen() {
  const saved = useSelector(selectSavedBillers);
  return (
    <ScreenLayout>
      <Caption text="Save Billers" />
      <BillerTiles billers={saved} showAddTile />
    </ScreenLayout>
  );
}

export function RecentScreen() {
  const recent = useSelector(selectRecentBills);
  return (
    <ScreenLayout scroll={false}>
      <Caption text="Recent Bills Payments" />
      <List items={recent} renderRow={(bill) => <RecentBill bill={bill} />} />
    </ScreenLayout>
  );
}

export function RecentBill({ bill }: { bill: PaidBill }) {
  return (
    <View style={styles.card}>
      <SideBySide>
        <Txt size="small" color="text13" style={styles.left}>
          {bill.billerGroup}
        </Txt>
        <Txt size="small" color="text13">
          {formatDate(bill.createdAt, 'MMM DD, YYYY')}
        </Txt>
      </SideBySide>
      <SideBySide>
        <Txt weight="semibold" color="text12" style={styles.left}>
          {bill.billerDesc}
        </Txt>
        <Txt weight="semibold" color="text12">
          {formatPhp(bill.amount)}
        </Txt>
      </SideBySide>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: 4,
    marginBottom: 10,
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderColor: Colors.border1,
    borderRadius: 12,
  },
  left: { flex: 1 },
});
