/*
 * Draws the flights hub as a menu of service tiles and supplies a link to the bookings, both fed
 * by the same service catalogue.
 */
import { StyleSheet } from 'react-native';
import { Txt } from '@/components/basics/Txt';
import { TileMenu } from '@/components/menu/TileMenu';
import { useServicePress } from '@/components/menu/useServicePress';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { FlightServices } from '@/core/serviceCatalogue';

export function Flight() {
  return (
    <ScreenLayout>
      <TileMenu entries={FlightServices} />
    </ScreenLayout>
  );
}

/**
 * Looked up once, when the module loads. If the catalogue has no entry for this screen, the value
 * is undefined and pressing the link does nothing.
 */
const bookings = FlightServices.find(({ screen }) => screen === 'BookingTransactions');

/** The receipt tells members to look for this link at the top of the screen "Flights". */
export function TicketLogsLink() {
  const open = useServicePress('hub');
  return (
    <Txt
      role="link"
      size="small"
      weight="medium"
      underlined
      style={styles.link}
      onPress={() => bookings && open(bookings)}
    >
      E-Ticket Logs
    </Txt>
  );
}

const styles = StyleSheet.create({
  link: { paddingVertical: 12, paddingHorizontal: 16 },
});
