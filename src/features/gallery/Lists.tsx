import { useState } from 'react';
import { View } from 'react-native';
import { SideBySide } from '@/components/basics/SideBySide';
import { Txt } from '@/components/basics/Txt';
import { SearchField } from '@/components/form/SearchField';
import { DetailRows } from '@/components/lists/DetailRows';
import { HistoryScreen } from '@/components/lists/HistoryScreen';
import { List } from '@/components/lists/List';
import { PickList } from '@/components/lists/PickList';
import { PictureGrid } from '@/components/lists/PictureGrid';
import { SearchList } from '@/components/lists/SearchList';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { alert } from '@/platform/alert';
import { networks, type Plan, products } from './samples';

const row = ({ name, amount }: Plan) => ({ badge: `PHP ${amount}`, title: `${name} ${amount}` });

export function PickListPage() {
  return (
    <PickList
      subtitle="Available Balance: 1,000.00"
      groups={networks}
      renderRow={row}
      noSelectionMessage="Please select load"
      onNext={(plan) => alert('Notice', `${plan.name} ${plan.amount}`)}
    />
  );
}

export function SearchListPage() {
  const [busy, setBusy] = useState(false);
  function refetch() {
    setBusy(true);
    setTimeout(() => setBusy(false), 2000);
  }
  return (
    <ScreenLayout title="Plans" scroll={false}>
      <SearchList
        items={networks.flatMap((network) => network.items)}
        searchIn={({ name, amount }) => `${name} ${amount}`}
        renderRow={row}
        onPress={(plan) => alert('Notice', `${plan.name} ${plan.amount}`)}
        query={{ busy, refetch }}
      />
    </ScreenLayout>
  );
}

export function ListPage() {
  return (
    <ScreenLayout title="Header" scroll={false}>
      <List
        header={<Txt color="text13">The three smallest plans of each network.</Txt>}
        items={networks.flatMap((network) => network.items.slice(0, 3))}
        renderRow={({ name, amount }) => (
          <DetailRows rows={[[`${name} ${amount}`, amount, 'money']]} />
        )}
        onPress={(plan) => alert('Notice', `You pressed ${plan.name} ${plan.amount}`)}
      />
    </ScreenLayout>
  );
}

export function PictureGridPage() {
  const [search, setSearch] = useState('');
  return (
    <ScreenLayout title="Wares" scroll={false}>
      <PictureGrid
        header={
          <View style={{ marginBottom: 16 }}>
            <SideBySide>
              <SearchField label="Search" value={search} onChangeText={setSearch} />
            </SideBySide>
          </View>
        }
        items={products.filter(({ name }) => name.toLowerCase().includes(search.toLowerCase()))}
        tile={(product) => product}
        onPress={({ name }) => alert('Notice', `You pressed ${name}`)}
        empty="No results found."
      />
    </ScreenLayout>
  );
}

export function HistoryPage() {
  const [page, setPage] = useState(1);
  const [settled, setSettled] = useState<Plan[]>([]);
  const isPending = (plan: Plan) => plan === networks[0].items[0] && !settled.includes(plan);
  const status = (plan: Plan) => ['Status', isPending(plan) ? 'Pending' : 'Paid'] as const;
  return (
    <HistoryScreen
      title="Past orders"
      items={networks[page - 1]?.items.slice(0, 3) ?? []}
      rows={(plan) => [['Plan', `${plan.name} ${plan.amount}`], status(plan)]}
      details={(plan) => [['Amount', plan.amount, 'money'], status(plan)]}
      remark={(plan) => (isPending(plan) ? 'Your load is still being sent.' : undefined)}
      isPending={isPending}
      inquire={async (plan) => {
        setSettled([plan]);
        return true;
      }}
      pages={{ page, total: networks.length + 1, onChange: setPage }}
    />
  );
}
