import { useState } from 'react';
import { PickList } from '@/components/lists/PickList';
import { SearchList } from '@/components/lists/SearchList';
import { Sheet } from '@/components/page/Sheet';
import { alert } from '@/platform/alert';
import { networks, type Plan } from './samples';

const row = ({ name, amount }: Plan) => ({ badge: `PHP ${amount}`, title: `${name} ${amount}` });

export function Picking() {
  return (
    <PickList
      subtitle="Available Balance: 1,000.00"
      groups={networks}
      row={row}
      missing="Please select load"
      onNext={(plan) => alert('Notice', `${plan.name} ${plan.amount}`)}
    />
  );
}

export function Searching() {
  const [loading, setLoading] = useState(false);
  function refresh() {
    setLoading(true);
    setTimeout(() => setLoading(false), 2000);
  }
  return (
    <Sheet title="Plans" scroll={false}>
      <SearchList
        items={networks.flatMap((network) => network.items)}
        searchIn={({ name, amount }) => `${name} ${amount}`}
        row={row}
        onPress={(plan) => alert('Notice', `${plan.name} ${plan.amount}`)}
        loading={loading}
        onRefresh={refresh}
      />
    </Sheet>
  );
}
