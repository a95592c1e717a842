/*
 * Shows issued tickets under tabs. The active tab's test picks from the tickets, and the list
 * draws what is left through the caller's renderRow. The active tab is the only state held here;
 * the tickets, the state of their request and the press and selection handling come from the
 * parent. TicketItem is a ready-made row, composed of TicketCard and Line, and those two can also
 * be used on their own for a card with other contents.
 */
import { type ReactElement, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Picture } from '@/components/basics/Picture';
import { SideBySide } from '@/components/basics/SideBySide';
import { Txt } from '@/components/basics/Txt';
import { List, type ListProps } from '@/components/lists/List';
import { selectedStyle } from '@/components/lists/PressableItem';
import { Tabs } from '@/components/lists/Tabs';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { Colors } from '@/core/colors';
import type { QueryState } from '@/core/requests/useRequest';
import { pesos } from '../booking/booking';
import { type IssuedTicket, isRoundTrip, segmentOf, statusOf, type TicketTab } from './tickets';

type Props = Pick<ListProps<IssuedTicket>, 'onPress' | 'isSelected'> & {
  tickets: readonly IssuedTicket[];
  query: QueryState;
  tabs: readonly TicketTab[];
  /** Returns the ticket's card: a `TicketItem`, or a `TicketCard` with other contents. */
  renderRow: (ticket: IssuedTicket) => ReactElement;
  footer?: ReactNode;
  /** Set this for a screen with a white header. */
  white?: boolean;
};

/**
 * While the request is busy, the layout gets the busy flag and the list gets neither the query nor
 * an empty text, so it does not say that nothing was found before the reply is in. The tab's title
 * is the list's key, so a change of tab mounts a new list that keeps no state from the last one.
 */
export function IssuedTickets({ tickets, query, tabs, footer, white, ...list }: Props) {
  // The state is the tab object itself, which supplies both the title and the filter. The tabs
  // must not be empty, because tab.title is read on the first render. A later change of the tabs
  // prop does not reset the choice.
  const [tab, setTab] = useState(tabs[0]);
  return (
    <ScreenLayout white={white} scroll={false} busy={query.busy} footer={footer}>
      <Tabs
        tabs={tabs.map(({ title }) => title)}
        active={tab.title}
        onChange={(_, index) => setTab(tabs[index])}
      />
      <List
        {...list}
        key={tab.title}
        items={tickets.filter(tab.test)}
        query={query.busy ? undefined : query}
        contents="your bookings"
        empty={query.busy ? '' : 'No Pending Transaction'}
      />
    </ScreenLayout>
  );
}

/**
 * The loose comparison covers null and a missing fee alike, while a fee of 0 still goes through
 * pesos.
 */
export const totalOf = ({ totalFee }: IssuedTicket) => (totalFee == null ? '---' : pesos(totalFee));

type ItemProps = {
  ticket: IssuedTicket;
  children?: ReactNode;
};

export function TicketItem({ ticket, children }: ItemProps) {
  const status = statusOf(ticket);
  // Only the onward trip is read. A round trip shows the same two places and differs in its label
  // alone.
  const { origin, destination } = segmentOf(ticket.onward);
  return (
    <TicketCard>
      <View style={styles.line}>
        <Txt weight="semibold" color="text12">{`T# ${ticket.tn}`}</Txt>
        <Txt size="small" weight="semibold" color={status.rowColor}>
          {status.label}
        </Txt>
      </View>
      <Line label="PNR #">{ticket.PNR || '–'}</Line>
      <View style={styles.line}>
        <Txt size={13} color="text13">
          {isRoundTrip(ticket) ? 'ROUND TRIP' : 'ONE-WAY FLIGHT'}
        </Txt>
        <SideBySide gap={6}>
          <Picture name="outbound" size={16} />
          <Txt weight="medium">{origin}</Txt>
          <Picture name="return_intl" size={16} />
          <Txt weight="medium">{destination}</Txt>
        </SideBySide>
      </View>
      <Line label="Total Fee">{totalOf(ticket)}</Line>
      {children}
    </TicketCard>
  );
}

export const TicketCard = ({ selected, children }: { selected?: boolean; children: ReactNode }) => (
  <View style={[styles.card, selected && selectedStyle]}>{children}</View>
);

/**
 * The children must be a string, so callers format fees and replace missing values first, as
 * TicketItem does.
 */
export const Line = ({ label, children }: { label: string; children: string }) => (
  <View style={styles.line}>
    <Txt size={13} color="text13">
      {label}
    </Txt>
    <Txt weight="medium">{children}</Txt>
  </View>
);

const styles = StyleSheet.create({
  card: {
    gap: 6,
    marginBottom: 12,
    padding: 14,
    borderWidth: 1.5,
    borderColor: Colors.border1,
    borderRadius: 16,
  },
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 12,
  },
});
