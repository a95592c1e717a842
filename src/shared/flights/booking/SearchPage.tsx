import { type ReactNode, useState } from 'react';
import { Button } from '@/components/basics/Button';
import { Txt } from '@/components/basics/Txt';
import { Dialog } from '@/components/dialogs/Dialog';
import { Tabs } from '@/components/lists/Tabs';
import { showComingSoon } from '@/components/menu/useServicePress';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { OneWayRoundTrip, type Search, useFlightSearch } from '../OneWayRoundTrip';
import type { SearchSettings } from '../searchFields';

type Tab = 'One-way' | 'Round-trip' | 'Multi-City';

type Props = {
  settings: Omit<SearchSettings, 'roundTrip'>;
  tabs: readonly Tab[];
  /** First line of the note, above the fees. */
  firstLine?: string;
  /**
   * The fees in the note. `line` is the number shown before the fee, and `pesos` the fee for each
   * passenger and direction.
   */
  fees: readonly { line: number; pesos: number; of: 'REFUND' | 'REBOOK' }[];
  /** The button spins until the returned promise settles. */
  onSearch: (search: Search) => unknown;
};

/** When the page opens, a dialog shows the fees for refunds and rebookings. */
export function SearchPage({ settings, tabs, firstLine, fees, onSearch }: Props) {
  const [tab, setTab] = useState<Tab>('One-way');
  const [isNoteOpen, setNoteOpen] = useState(true);
  const search = useFlightSearch({ ...settings, roundTrip: tab === 'Round-trip' });

  const choose = (next: Tab) => (next === 'Multi-City' ? showComingSoon() : setTab(next));

  return (
    <ScreenLayout
      busy={search.busy}
      footer={
        <Button label="Search" isLoad={search.form.busy} onPress={() => search.submit(onSearch)} />
      }
    >
      <Tabs tabs={tabs} active={tab} onChange={choose} />
      <OneWayRoundTrip search={search} />
      <Dialog visible={isNoteOpen} title="NOTE" onClose={() => setNoteOpen(false)}>
        {firstLine ? <Txt color="blue1">{firstLine}</Txt> : null}
        {fees.map(({ line, pesos, of }) => (
          <Txt key={line} color="blue1">
            {`${line}. A Service Fee of `}
            <Red>{`${pesos}Php per pax/way`}</Red> will be charged for every successful{' '}
            <Red>{of}</Red> transaction.
          </Txt>
        ))}
      </Dialog>
    </ScreenLayout>
  );
}

const Red = ({ children }: { children: ReactNode }) => (
  <Txt weight="semibold" color="red1">
    {children}
  </Txt>
);
