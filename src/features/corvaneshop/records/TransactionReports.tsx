import { StyleSheet, View } from 'react-native';
import { SideBySide } from '@/components/basics/SideBySide';
import { Txt } from '@/components/basics/Txt';
import { DetailRows } from '@/components/lists/DetailRows';
import { Colors } from '@/core/colors';
import { RecordCard } from '../ProductLine';
import type { ShopRecord } from '../requests';
import { dayText, PurchaseHead, Records } from './Records';

const text = { emptyText: '' };
const money = { format: 'money', emptyText: '' } as const;

const ledgerRow = (record: ShopRecord) => (
  <RecordCard>
    <SideBySide gap={8}>
      <View style={styles.marker} />
      <Txt size={13} weight="semibold" color="text12" style={styles.heading}>
        {[dayText(record.Date), record.trackingNo].filter(Boolean).join('- ')}
      </Txt>
    </SideBySide>
    <View style={styles.rows}>
      <DetailRows
        rows={[
          ['Transaction', record.transaction_desc, text],
          ['Wallet', record.wallet, text],
          ['Amount', record.amount, money],
          ['Balance Before', record.balanceBefore, money],
          ['Balance After', record.balanceAfter, money],
        ]}
      />
    </View>
  </RecordCard>
);

const voucherRow = (record: ShopRecord) => (
  <RecordCard>
    <PurchaseHead record={record} />
  </RecordCard>
);

const tabs = [
  { title: 'Wenzo', prefix: 'WENZO', row: ledgerRow },
  { title: 'GC', prefix: 'GC', row: ledgerRow },
  { title: 'Voucher', prefix: 'PV', row: voucherRow },
];

export function TransactionReports() {
  return <Records task="TRANSACTION" field="wallet" tabs={tabs} />;
}

const styles = StyleSheet.create({
  marker: { width: 10, height: 10, borderRadius: 5, backgroundColor: Colors.colorPrimaryDark },
  heading: { flex: 1 },
  rows: { marginBottom: -12, borderTopWidth: 1, borderColor: Colors.border1 },
});
