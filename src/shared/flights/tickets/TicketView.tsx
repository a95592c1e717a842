/*
 * Lays out one ticket in full: its status box, type and PNR, flights, passengers and fees. The raw
 * text fields are parsed by the helpers from the tickets module during rendering, and no state is
 * kept. Segment draws one direction and is used once for a one-way ticket and twice for a round
 * trip. The caller's actions go into the layout's footer.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Txt } from '@/components/basics/Txt';
import { DetailRows, type Row } from '@/components/lists/DetailRows';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { Colors } from '@/core/colors';
import { type IssuedTicket, isRoundTrip, passengersOf, segmentOf, statusOf } from './tickets';

type Props = {
  item: IssuedTicket;
  busy?: boolean;
  /** The ticket's actions: a button and its dialogs. */
  children?: ReactNode;
};

/**
 * Fee rows hand over the value as the ticket holds it, with this prefix, instead of formatting it
 * with pesos.
 */
const asHeld = { prefix: 'P ', emptyText: '---' };

/**
 * Drops missing and empty parts, so no separator is left hanging: 'MNL' and undefined joined by '
 * to ' give 'MNL', and no parts at all give an empty string.
 */
const joined = (between: string, ...parts: (string | undefined)[]) =>
  parts.filter(Boolean).join(between);

export function TicketView({ item, busy, children }: Props) {
  const { label, textColor, backgroundColor } = statusOf(item);
  // Only a missing old fee means that there is one total. With an old fee of 5000 and a total of
  // 5600, Total Fee shows 5000 and New Total Fee shows 5600. A null old fee also counts as
  // present: the first row then gets null, not the current total.
  const hasOldFee = item.oldTotalFee !== undefined;
  return (
    <ScreenLayout white busy={busy} footer={children}>
      <View
        style={[
          styles.status,
          { borderColor: Colors[textColor], backgroundColor: Colors[backgroundColor] },
        ]}
      >
        <Txt size="lead" weight="semibold" color="text12" center>{`T# ${item.tn}`}</Txt>
        <Txt weight="semibold" color={textColor} center>
          {label}
        </Txt>
      </View>
      <DetailRows
        rows={[
          ['Ticket Type', isRoundTrip(item) ? 'Round Trip' : 'One-Way'],
          ['PNR #', item.PNR],
        ]}
      />
      <Segment way="Onward" text={item.onward} />
      {isRoundTrip(item) ? <Segment way="Return" text={item.return} /> : null}
      <DetailRows
        title="Passenger Detail(s)"
        rows={passengersOf(item).flatMap(({ FN, LN, DOB }): Row[] => [
          ['Name', joined(' ', FN, LN)],
          ['Date of Birth', DOB],
        ])}
      />
      <View style={styles.fees}>
        <DetailRows rows={[['Total Fee', hasOldFee ? item.oldTotalFee : item.totalFee, asHeld]]} />
      </View>
      {hasOldFee ? (
        <View style={[styles.fees, styles.newFee]}>
          <DetailRows rows={[['New Total Fee', item.totalFee, { ...asHeld, color: 'green03' }]]} />
        </View>
      ) : null}
    </ScreenLayout>
  );
}

/**
 * Shows only the first flight of the direction, as segmentOf reads no further. A null return still
 * counts as a round trip, so the text can be null here; the heading is then empty and the dates
 * are undefined.
 */
function Segment({ way, text }: { way: string; text?: string | null }) {
  const { carrier, number, origin, destination, departure, arrival } = segmentOf(text);
  return (
    <View>
      <Txt role="heading" weight="semibold" color="text12" center>
        {joined(' to ', origin, destination)}
      </Txt>
      <DetailRows
        rows={[
          [`${way} (Flight #)`, joined(' ', carrier, number)],
          [`${way} Departure Date`, departure],
          [`${way} Arrival Date`, arrival],
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  status: { padding: 12, borderWidth: 1, borderRadius: 12 },
  fees: { paddingHorizontal: 12, borderRadius: 12, backgroundColor: Colors.bg9 },
  newFee: { backgroundColor: Colors.green05 },
});
