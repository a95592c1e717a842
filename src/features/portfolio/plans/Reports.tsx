import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/basics/Button';
import { SideBySide } from '@/components/basics/SideBySide';
import { Txt } from '@/components/basics/Txt';
import { ChoiceField } from '@/components/form/ChoiceField';
import { DateField } from '@/components/form/DateField';
import { SearchField } from '@/components/form/SearchField';
import { CardFrame, CardHead } from '@/components/lists/CardFrame';
import { DetailRows } from '@/components/lists/DetailRows';
import { EmptyState } from '@/components/lists/EmptyState';
import { List } from '@/components/lists/List';
import { recordsIn } from '@/core/api/recordsIn';
import { Colors } from '@/core/colors';
import { today } from '@/core/dates';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useQuery } from '@/core/requests/useRequest';
import {
  canPayOut,
  type Filters,
  filtered,
  type LedgerRecord,
  noFilters,
  statuses,
} from './ledger';
import { type PlanName, plans } from './plans';

/** Fetches the pay-ins again on return, because a payout may have changed them. */
export function Reports({ plan }: { plan: PlanName }) {
  const payIns = useQuery(plans[plan].ledger, { refetchOnFocus: true });
  const [filters, setFilters] = useState(noFilters);
  const ledger = recordsIn(payIns.reply?.D);
  // Hide the old list after a failure: it could offer a payout that has already been made.
  if (payIns.error || ledger.length === 0)
    return <EmptyState query={payIns} contents="your pay-ins" empty="No Transactions" />;

  return (
    <>
      <FilterBar filters={filters} set={(change) => setFilters({ ...filters, ...change })} />
      <List
        items={filtered(ledger, filters)}
        empty="No record found"
        renderRow={(item) => <PayInCard plan={plan} item={item} isRefreshing={payIns.busy} />}
      />
    </>
  );
}

function FilterBar({ filters, set }: { filters: Filters; set: (part: Partial<Filters>) => void }) {
  const { search, status, from, to } = filters;
  const chip = { variant: 'chip', style: styles.fill } as const;
  const day = {
    ...chip,
    icon: 'portfolio_calendar',
    format: 'YYYY-MM-DD',
    maximumDate: today(),
  } as const;
  return (
    <>
      <SideBySide>
        <SearchField value={search} onChangeText={(search) => set({ search })} />
      </SideBySide>
      <SideBySide gap={8}>
        <ChoiceField
          {...chip}
          label="Status"
          icon="portfolio_status"
          options={statuses}
          value={status === 'All' ? undefined : status}
          onChange={(status) => set({ status })}
        />
        <DateField {...day} label="From" value={from} onChange={(from) => set({ from })} />
        <DateField
          {...day}
          label="To"
          minimumDate={from || today()}
          value={to}
          onChange={(to) => set({ to })}
        />
      </SideBySide>
    </>
  );
}

type PayInCardProps = {
  plan: PlanName;
  item: LedgerRecord;
  /** While the list refreshes, it may still offer a payout that has already been made. */
  isRefreshing: boolean;
};

function PayInCard({ plan, item, isRefreshing }: PayInCardProps) {
  const { navigate } = useStackNavigation<'PortfolioNavigator'>();
  const { reportRows, payout } = plans[plan];
  return (
    <CardFrame>
      <CardHead title={item.tracking_no} dot={Colors.blue1}>
        {item.maturity_type ? (
          <Txt size={11} weight="medium" style={styles.tag}>
            {item.maturity_type}
          </Txt>
        ) : null}
      </CardHead>
      <DetailRows rows={reportRows(item)} />
      {canPayOut(item) ? (
        <Button
          label="Payout"
          disabled={isRefreshing}
          height={44}
          fontSize={14}
          style={styles.payout}
          onPress={() => navigate(payout.route, { item })}
        />
      ) : null}
    </CardFrame>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1, minWidth: 0 },
  tag: {
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: Colors.border,
    borderRadius: 6,
  },
  payout: { alignSelf: 'flex-end', minWidth: 110, marginBottom: 16 },
});
