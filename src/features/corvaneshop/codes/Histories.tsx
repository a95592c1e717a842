import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, buttonVariants } from '@/components/basics/Button';
import { SideBySide } from '@/components/basics/SideBySide';
import { Txt } from '@/components/basics/Txt';
import { SearchField } from '@/components/form/SearchField';
import { DetailRows, type Row } from '@/components/lists/DetailRows';
import { EmptyState } from '@/components/lists/EmptyState';
import { Tabs } from '@/components/lists/Tabs';
import { useIncrementalRows } from '@/components/page/ScrollArea';
import { ApiConfig } from '@/core/api/config';
import { recordsIn } from '@/core/api/recordsIn';
import { type QueryState, useQuery } from '@/core/requests/useRequest';
import { openLink } from '@/platform/links';
import { RecordCard } from '../ProductLine';
import { multiplyPrice } from '../rules';
import {
  type NewTransactionRecord,
  type OldTransactionRecord,
  type Purchase,
  type Purchases,
  requests,
} from './requests';
import { countIn, pageSize, shownPurchases } from './rules';

const tabs = ['New Transactions', 'Old Transactions'] as const;

const withoutPrefix = { format: 'money', prefix: '' } as const;

const newRows = (record: NewTransactionRecord): Row[] => [
  ['Payment Type ', record.payment_type],
  ['Package Code', record.package_code],
  ['Amount  ', record.amount, withoutPrefix],
  ['Discount', record.discount, withoutPrefix],
  ['Quantity', record.quantity],
  [
    'Total Amount',
    multiplyPrice(record.amount ?? Number.NaN, Number(record.quantity)),
    withoutPrefix,
  ],
  ['Date/Time', record.createdAT],
];

const oldRows = (record: OldTransactionRecord): Row[] => [
  ['Payment Type ', record.payment_type],
  ['Package Type', 'Free Account'],
  ['Date/Time', record.datetime],
  ['Status', record.status],
];

const openReceipt = (trackno: string) =>
  openLink(`${ApiConfig.reportsPortal}/portal/new_buycode_receipt/${encodeURIComponent(trackno)}`);

/** Fetches new and old transactions at once, since both tabs show how many there are. */
export function Histories() {
  const [tab, setTab] = useState<(typeof tabs)[number]>(tabs[0]);
  const showsNew = tab === tabs[0];
  const recent = useQuery(requests.BuyCodesGetTransaction, { silent: !showsNew });
  const old = useQuery(requests.PackageVariant, { silent: showsNew });

  function change(next: typeof tab) {
    if (next === tab) return;
    setTab(next);
    if (next === tabs[0]) recent.refetch();
    old.refetch();
  }

  return (
    <>
      <Tabs
        tabs={tabs}
        active={tab}
        onChange={change}
        counts={{ [tabs[0]]: countIn(recent.reply), [tabs[1]]: countIn(old.reply) }}
      />
      {showsNew ? (
        <PurchaseList key={tab} query={recent} rows={newRows} />
      ) : (
        <PurchaseList key={tab} query={old} rows={oldRows} />
      )}
    </>
  );
}

type ListProps<Item> = {
  query: QueryState & { reply?: Purchases<Item> };
  rows: (record: Item) => Row[];
};

function PurchaseList<Item extends Purchase>({ query, rows }: ListProps<Item>) {
  const [search, setSearch] = useState('');
  const [size, setSize] = useState(pageSize);
  const records = recordsIn(query.reply?.T_DATA);
  const { items, hasMore, showsEnd } = shownPurchases(records, search, size);
  // A search may find a thousand purchases, while the others are shown page by page.
  const { count, ...area } = useIncrementalRows(search ? items : undefined);
  const drawn = search ? items.slice(0, count) : items;
  return (
    <>
      <SideBySide>
        <SearchField label="Search Transaction" value={search} onChangeText={setSearch} />
      </SideBySide>
      <View {...area} style={styles.cards}>
        {drawn.map((record, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a record may lack its number
          <PurchaseCard key={index} record={record} rows={rows} />
        ))}
        {items.length === 0 ? (
          <EmptyState
            query={query}
            contents="the records"
            empty="No records found."
            hasHiddenItems={records.length > 0}
          />
        ) : null}
        {hasMore ? (
          <Button
            {...buttonVariants.plain}
            height={44}
            label="Load more"
            onPress={() => setSize(size + pageSize)}
          />
        ) : null}
        {showsEnd && drawn.length === items.length ? (
          <Txt color="text13" center>
            No more item to load.
          </Txt>
        ) : null}
      </View>
    </>
  );
}

function PurchaseCard<Item extends Purchase>({
  record,
  rows,
}: Pick<ListProps<Item>, 'rows'> & { record: Item }) {
  const { trackno } = record;
  return (
    <RecordCard>
      <DetailRows title={trackno} rows={rows(record)} />
      {trackno ? (
        <Button
          {...buttonVariants.light}
          height={44}
          fontSize={14}
          label="Get Receipt"
          onPress={() => openReceipt(trackno)}
        />
      ) : null}
    </RecordCard>
  );
}

const styles = StyleSheet.create({ cards: { minHeight: 140 } });
