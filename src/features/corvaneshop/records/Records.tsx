import { type ReactElement, useState } from 'react';
import { Txt } from '@/components/basics/Txt';
import { List } from '@/components/lists/List';
import { Tabs } from '@/components/lists/Tabs';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { recordsIn } from '@/core/api/recordsIn';
import { formatDate } from '@/core/dates';
import { useQuery } from '@/core/requests/useRequest';
import { SpaceBetween } from '../ProductLine';
import { type PurchaseRecord, requests, type ShopRecord } from '../requests';
import { itemCountText } from '../rules';

export type RecordTab = {
  title: string;
  /** The tab shows the records whose `field` starts with this text. */
  prefix: string;
  row: (record: ShopRecord) => ReactElement;
};

type Props = {
  task: 'GetPurchases' | 'TRANSACTION';
  field: 'remarks' | 'wallet';
  tabs: RecordTab[];
};

export function Records({ task, field, tabs }: Props) {
  const records = useQuery(requests.FetchPurchase, { body: { task } });
  const [tabIndex, setTabIndex] = useState(0);
  const lists = tabs.map(({ prefix }) =>
    recordsIn(records.reply?.Data).filter((record) => String(record[field]).startsWith(prefix)),
  );
  const titles = tabs.map(({ title }) => title);
  return (
    <ScreenLayout white scroll={false}>
      <Tabs
        tabs={titles}
        active={titles[tabIndex]}
        onChange={(_, index) => setTabIndex(index)}
        counts={Object.fromEntries(
          titles.map((title, index) => [title, lists[index].length || undefined]),
        )}
      />
      <List
        key={tabIndex}
        items={lists[tabIndex]}
        renderRow={tabs[tabIndex].row}
        query={records}
        contents="the records"
        empty="NO RECORDS FOUND!"
      />
    </ScreenLayout>
  );
}

export const dayText = (date?: string) => formatDate(date, 'MMM DD, YYYY');

export function PurchaseHead({ record }: { record: PurchaseRecord }) {
  const { date_purchased, cart_content, Cart } = record;
  return (
    <SpaceBetween>
      <Txt size={13} weight="semibold" color="text12">
        {dayText(date_purchased)}
      </Txt>
      <Txt size="small" color="text13">
        {itemCountText(cart_content, Cart && recordsIn(Cart).length)}
      </Txt>
    </SpaceBetween>
  );
}
