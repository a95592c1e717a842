/*
 * Draws a journey in two forms: a selectable card with a price for the results, and a tag with one
 * card per direction for the chosen trip. Both forms build on the same drawing of a leg's two
 * ends, duration and stops. A journey without return flights counts as one-way, and its return
 * part is left out.
 */
import { View } from 'react-native';
import { Txt } from '@/components/basics/Txt';
import { Tag } from '@/components/payment/Receipt';
import { pesos } from '@/shared/flights/booking/booking';
import { Direction, type FlightDirection } from '@/shared/flights/booking/Direction';
import { type Flight, splitTimestamp } from '@/shared/flights/booking/fares';
import { FareCard } from '@/shared/flights/FareCard';
import { Leg } from '@/shared/flights/Leg';
import type { InternationalInfo, Journey } from './records';
import { durationOf } from './rules';

type LegProps = { leg: Flight[]; direction: FlightDirection };

/**
 * Names the airline of the leg's first flight only, even if a later flight has another carrier. An
 * empty leg gives undefined for both values.
 */
const airlineOf = ([first]: Flight[]) => ({ code: first?.CarrierID, name: first?.Carrier });

/**
 * Treats the flights of a leg as one trip, from the source of the first to the destination of the
 * last. Three flights make 2 stops and a single flight makes 0; Math.max keeps an empty leg at 0
 * instead of -1.
 */
function Ends({ leg, direction }: LegProps) {
  const [first, last] = [leg.at(0), leg.at(-1)];
  return (
    <>
      <Leg
        from={{ code: first?.Source, below: splitTimestamp(first?.DepartureTimeStamp).clock }}
        to={{ code: last?.Destination, below: splitTimestamp(last?.ArrivalTimeStamp).clock }}
      />
      <View>
        <Direction direction={direction} duration={durationOf(leg)} />
        <Txt size="small" color="text13" center>{`${Math.max(leg.length - 1, 0)} Stop(s)`}</Txt>
      </View>
    </>
  );
}

const kindOf = ({ back }: Journey) => (back ? 'ROUND TRIP' : 'ONE-WAY');

type ItemProps = { journey: Journey; selected: boolean; onPress: () => void };

/**
 * The rest object carries selected and onPress straight to the FareCard, which is what makes this
 * card selectable; LegCard passes neither.
 */
export const InternationalFlightItem = ({ journey, ...choice }: ItemProps) => (
  <FareCard
    {...choice}
    airline={airlineOf(journey.onward)}
    note={kindOf(journey)}
    price={pesos(journey.pricing.TotalFee)}
  >
    <Ends leg={journey.onward} direction="OUTBOUND" />
    {journey.back ? <Ends leg={journey.back} direction="RETURN" /> : null}
  </FareCard>
);

const LegCard = ({ leg, direction }: LegProps) => (
  <FareCard
    airline={airlineOf(leg)}
    chips={[leg.at(0), leg.at(1)].map((flight) => ({ text: `Class ${flight?.Class ?? ''}` }))}
  >
    <Ends leg={leg} direction={direction} />
  </FareCard>
);

/**
 * Accepts the full booking info though it reads only selectedData, because the booking config also
 * uses this component as its Flights.
 */
export const TripCard = ({ selectedData }: InternationalInfo) => (
  <>
    <Tag text={kindOf(selectedData)} />
    <View>
      <LegCard leg={selectedData.onward} direction="OUTBOUND" />
      {selectedData.back ? <LegCard leg={selectedData.back} direction="RETURN" /> : null}
    </View>
  </>
);
