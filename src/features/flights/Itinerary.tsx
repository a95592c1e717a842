/*
 * Draws journeys as a series of flight blocks, each with a rail of two dots beside its departure,
 * times, flight number and arrival. Journeys takes the selected flights and gives each chosen
 * journey an optional title bar, its itinerary and an optional component below. Itinerary can also
 * be used alone with a plain list of flights, as the booking details do. The small time and key
 * helpers are exported so that other screens format and identify flights in the same way.
 */
import { type ComponentType, Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { Picture } from '@/components/basics/Picture';
import { SideBySide } from '@/components/basics/SideBySide';
import { Txt } from '@/components/basics/Txt';
import { recordsIn } from '@/core/api/recordsIn';
import { Colors } from '@/core/colors';
import { formatDate } from '@/core/dates';
import type { FlightEnd, FlightJourney, FlightSegment, SelectedFlights, TripType } from './records';

export const timeOf = (end?: FlightEnd) => formatDate(end?.time, 'h:mm A');

/**
 * Combines the number with the departure time, as the same flight number may occur on more than
 * one day of a trip.
 */
export const keyOf = ({ flightNo, depDetail }: FlightSegment) => `${flightNo} ${depDetail?.time}`;

export function DirectionBar({ title, isReturn }: { title: string; isReturn?: boolean }) {
  return (
    <View style={styles.bar}>
      <Txt weight="semibold" color="text12">
        {title}
      </Txt>
      <Picture name={isReturn ? 'double_left' : 'double_right'} size={20} tint={Colors.yellow1} />
    </View>
  );
}

type JourneysProps = SelectedFlights & {
  /**
   * With this off, no title bars are drawn. The summary turns it off for one-way trips, where
   * there is only one direction.
   */
  isTitled: boolean;
  /**
   * Rendered under each journey with that journey as its prop; the summary uses it for the fare
   * rules button.
   */
  below?: ComponentType<{ journey: FlightJourney }>;
};

/** The onward journey, and the return journey if it was chosen separately. */
export function Journeys(props: JourneysProps) {
  const { onwardFlight, returnFlight, onward_combined, type, isTitled, below: Below } = props;
  // On a round trip without `onward_combined`, the first journey holds both directions and is
  // titled "Combined Flight". A one-way trip, or one with `onward_combined` set, gives "Onward".
  const first = onward_combined || type === '1' ? 'Onward' : 'Combined Flight';
  // The position decides the direction: 0 is onward and 1 is the return. A missing return stays in
  // the array and renders as null, so the indexes keep their meaning.
  return [onwardFlight, returnFlight].map((journey, index) =>
    journey ? (
      <Fragment key={journey.key}>
        {isTitled ? <DirectionBar title={index ? 'Return' : first} isReturn={index > 0} /> : null}
        <Itinerary flights={journey.flights} type={type} />
        {Below ? <Below journey={journey} /> : null}
      </Fragment>
    ) : null,
  );
}

type Props = {
  flights?: FlightSegment[];
  /** If set, each flight also shows its class and the type of the trip. */
  type?: TripType;
};

export function Itinerary({ flights, type }: Props) {
  // `flights` may be undefined, for instance while the booking details are loading, so recordsIn
  // comes before the map.
  return recordsIn(flights).map((flight) => (
    <View key={keyOf(flight)} style={styles.flight}>
      <View style={styles.rail}>
        <View style={styles.dot} />
        <View style={styles.line} />
        <View style={styles.dot} />
      </View>
      <View style={styles.facts}>
        <Airport {...flight.depDetail} />
        <Pair
          facts={{
            'Departure Time': timeOf(flight.depDetail),
            'Arrival Time': timeOf(flight.arrDetail),
          }}
        />
        <Pair facts={{ 'Flight Number': flight.flightNo, Carrier: flight.carrier?.code }} />
        {type ? (
          <Pair
            facts={{
              Class: flight.classDetail?.adt?.class,
              'Trip Type': type === '1' ? 'One-way' : 'Round Trip',
            }}
          />
        ) : null}
        <Airport {...flight.arrDetail} />
      </View>
    </View>
  ));
}

/**
 * Receives the fields of a FlightEnd by spreading. Spreading an undefined end is allowed and gives
 * an empty block, whose minimum height keeps the layout steady.
 */
const Airport = ({ name, terminal }: FlightEnd) => (
  <View style={styles.airport}>
    <Txt weight="semibold" color="text12">
      {name}
    </Txt>
    <Txt size="small" color="text13">
      {terminal}
    </Txt>
  </View>
);

/**
 * Meant for exactly two facts: the widths of 55% and 45% fill the row, with no gap to push it past
 * 100%. The labels serve as keys and appear in the order written. An empty value shows a dash,
 * just like a missing one.
 */
const Pair = ({ facts }: { facts: Record<string, string | undefined> }) => (
  <SideBySide gap={0}>
    {Object.entries(facts).map(([label, value], index) => (
      <View key={label} style={{ width: index ? '45%' : '55%' }}>
        <Txt size="small" color="text13">
          {label}
        </Txt>
        <Txt weight="medium">{value || '–'}</Txt>
      </View>
    ))}
  </SideBySide>
);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: 10,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: Colors.colorPrimary,
    borderRadius: 12,
    backgroundColor: Colors.colorPrimary2,
  },
  flight: {
    flexDirection: 'row',
    gap: 12,
    padding: 14,
    borderRadius: 12,
    backgroundColor: Colors.bg18,
  },
  rail: { alignItems: 'center', paddingTop: 3, paddingBottom: 20 },
  dot: {
    width: 14,
    height: 14,
    borderRadius: 7,
    borderWidth: 4,
    borderColor: Colors.colorPrimaryDark,
  },
  line: { flex: 1, width: 2, backgroundColor: Colors.colorPrimary },
  facts: { flex: 1, minWidth: 0, gap: 8 },
  airport: { minHeight: 37 },
});
