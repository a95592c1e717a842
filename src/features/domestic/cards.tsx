import { View } from 'react-native';
import { Picture } from '@/components/basics/Picture';
import { SideBySide } from '@/components/basics/SideBySide';
import { Txt } from '@/components/basics/Txt';
import { FareCard } from '@/shared/flights/FareCard';
import { Leg } from '@/shared/flights/Leg';
import { pesos } from '@/shared/flights/road/booking';
import { TripLine } from '@/shared/flights/road/FarePicker';
import type { Chosen, DomesticFare } from './records';
import { carriers, durationOf, flightOf, readStamp } from './rules';

const ways = {
  OUTBOUND: { color: 'green03', picture: 'outbound' },
  RETURN: { color: 'red1', picture: 'return_intl' },
} as const;

type Way = keyof typeof ways;

function endOf(code?: string, stamp?: string) {
  const { day, clock } = readStamp(stamp);
  return { code, below: `${day} ${clock}` };
}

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
      <View style={{ alignItems: 'center' }}>
        <SideBySide gap={6}>
          <Txt size="small">
            {duration ? `${duration} - ` : ''}
            <Txt size="small" weight="semibold" color={ways[way].color}>
              {way}
            </Txt>
          </Txt>
          <Picture name={ways[way].picture} size={16} />
        </SideBySide>
      </View>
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
