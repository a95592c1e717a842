import { View } from 'react-native';
import { pesos } from '@/shared/flights/booking/booking';
import { Direction, endOf, type Way } from '@/shared/flights/booking/Direction';
import { TripLine } from '@/shared/flights/booking/FarePicker';
import { FareCard } from '@/shared/flights/FareCard';
import { Leg } from '@/shared/flights/Leg';
import type { Chosen, DomesticFare } from './records';
import { carriers, durationOf, flightOf } from './rules';

type Props = { fare: DomesticFare; way: Way; chosen?: boolean; onPress?: () => void };

export function FlightItem({ fare, way, ...choice }: Props) {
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
        from={endOf(flight.Source, flight.DepartureTimeStamp)}
        to={endOf(flight.Destination, flight.ArrivalTimeStamp)}
      />
      <Direction way={way} duration={duration} />
    </FareCard>
  );
}

export const SelectedFlightsCard = (chosen: Chosen) => (
  <>
    <TripLine {...chosen} />
    <View>
      <FlightItem fare={chosen.selected} way="OUTBOUND" />
      {chosen.selectedReturn ? <FlightItem fare={chosen.selectedReturn} way="RETURN" /> : null}
    </View>
  </>
);
