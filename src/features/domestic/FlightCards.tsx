import { View } from 'react-native';
import { pesos } from '@/shared/flights/booking/booking';
import { Direction, type FlightDirection, legEnd } from '@/shared/flights/booking/Direction';
import { TripHeading } from '@/shared/flights/booking/FarePicker';
import { FareCard } from '@/shared/flights/FareCard';
import { Leg } from '@/shared/flights/Leg';
import type { DomesticFare, SelectedFares } from './records';
import { carriers, durationOf, flightOf } from './rules';

type Props = {
  fare: DomesticFare;
  direction: FlightDirection;
  selected?: boolean;
  onPress?: () => void;
};

export function FlightItem({ fare, direction, ...choice }: Props) {
  const flight = flightOf(fare);
  const { Carrier, CarrierID = '', FlightNumber = '', Class = '' } = flight;
  const duration = durationOf(flight.DepartureTimeStamp, flight.ArrivalTimeStamp);
  return (
    <FareCard
      {...choice}
      airline={{ name: Carrier }}
      logo={carriers.find(({ name }) => name === Carrier)?.logo}
      note={`F.N: # ${CarrierID}-${FlightNumber}  •  Class ${Class}`}
      price={pesos(fare.Pricing.TotalFee)}
      warning={flight.WarningText}
    >
      <Leg
        from={legEnd(flight.Source, flight.DepartureTimeStamp)}
        to={legEnd(flight.Destination, flight.ArrivalTimeStamp)}
      />
      <Direction direction={direction} duration={duration} />
    </FareCard>
  );
}

export const SelectedFlightsCard = (chosen: SelectedFares) => (
  <>
    <TripHeading {...chosen} />
    <View>
      <FlightItem fare={chosen.selected} direction="OUTBOUND" />
      {chosen.selectedReturn ? (
        <FlightItem fare={chosen.selectedReturn} direction="RETURN" />
      ) : null}
    </View>
  </>
);
