import { StyleSheet, View } from 'react-native';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { ApiConfig } from '@/core/api/config';
import { recordsIn } from '@/core/api/recordsIn';
import { Colors } from '@/core/colors';
import { formatPhp } from '@/core/money';
import { useStackNavigation } from '@/core/navigation/hooks';
import { FareCard } from '@/shared/flights/FareCard';
import { FareList } from '@/shared/flights/FareList';
import { Airplane, Leg } from '@/shared/flights/Leg';
import { DirectionBar, keyOf, timeOf } from './Itinerary';
import type { FlightEnd, FlightJourney, SearchResults, SelectedFlights } from './records';
import { convertMinutes, firstList, hasReturnList, listedPrice, returnList } from './rules';

export function OnwardSearchedFlight(searched: SearchResults) {
  const { navigate } = useStackNavigation<'FlightsNavigator'>();
  const hasReturn = hasReturnList(searched);
  const { isDomestic: onward_combined } = searched.searchedFlight;
  return (
    <Results
      searched={searched}
      journeys={firstList(searched)}
      list={hasReturn ? 'onward' : 'only'}
      onSelect={(onwardFlight) =>
        navigate(hasReturn ? 'ReturnSearchedFlight' : 'BookingSummary', {
          ...searched,
          onwardFlight,
          onward_combined,
        })
      }
    />
  );
}

export function ReturnSearchedFlight(chosen: SelectedFlights) {
  const { navigate } = useStackNavigation<'FlightsNavigator'>();
  return (
    <Results
      searched={chosen}
      journeys={returnList(chosen)}
      list="return"
      onSelect={(returnFlight) => navigate('BookingSummary', { ...chosen, returnFlight })}
    />
  );
}

type Props = {
  searched: SearchResults;
  journeys: FlightJourney[];
  list: Parameters<typeof listedPrice>[2];
  onSelect: (journey: FlightJourney) => void;
};

function Results({ searched, journeys, list, onSelect }: Props) {
  const { type, activeFlight, rates, searchedFlight, searchDetails } = searched;
  const { origin, destination, leavedate, returndate, totalPassenger } = searchDetails;
  const isReturn = list === 'return';
  const title = isReturn ? 'Return Flight' : 'Onward Flight';
  const priceOf = (journey: FlightJourney) => listedPrice(journey, rates, list);
  const flag = `${ApiConfig.flightFlags}/${searchedFlight.isDomestic ? 'PH' : 'CT'}/shiny/64.png`;
  const airports = recordsIn(journeys[0]?.flights).flatMap((each) => [
    each.depDetail,
    each.arrDetail,
  ]);
  const end = (code: string) => ({
    above: <Picture source={flag} width={28} height={19} />,
    code,
    below: airports.find((airport) => airport?.code === code)?.name,
  });

  return (
    <ScreenLayout
      title={title}
      scroll={false}
      footer={
        <Txt size={13} weight="medium" center style={styles.strip}>
          {type === '1' ? 'One-way' : 'Round-trip'}
        </Txt>
      }
    >
      <FareList
        fares={journeys}
        priceOf={priceOf}
        empty="No flight available"
        card={(journey) => (
          <JourneyCard
            journey={journey}
            price={priceOf(journey)}
            isReturn={isReturn}
            isAbroad={activeFlight === 'International'}
            onPress={() => onSelect(journey)}
          />
        )}
      >
        <Leg
          from={end(isReturn ? destination : origin)}
          to={end(isReturn ? origin : destination)}
          between={<Picture name="right_arrow" tint={Colors.text14} />}
        />
        <Txt size={13} center style={styles.strip}>
          {`${isReturn ? returndate : leavedate}  •  ${totalPassenger} passenger(s)`}
        </Txt>
        <DirectionBar title={title} isReturn={isReturn} />
      </FareList>
    </ScreenLayout>
  );
}

type CardProps = {
  journey: FlightJourney;
  price: number;
  isReturn: boolean;
  isAbroad: boolean;
  onPress: () => void;
};

const endOf = (end?: FlightEnd) => ({ above: timeOf(end), code: end?.code, below: end?.name });

function JourneyCard({ journey, price, isReturn, isAbroad, onPress }: CardProps) {
  const flights = recordsIn(journey.flights);
  const chips = recordsIn(journey.journeyInfo).map(({ journeyTime }, index) => ({
    text: convertMinutes(journeyTime),
    label: isReturn ? undefined : index ? 'Return' : 'Onward',
  }));
  return (
    <FareCard
      airline={flights[0]?.carrier}
      chips={chips.filter(({ text }) => text)}
      note={`Flight No. ${flights[0]?.flightNo ?? ''}`}
      price={formatPhp(price)}
      onPress={onPress}
    >
      {flights.map((flight, index) => (
        <View key={keyOf(flight)} style={index > 0 && styles.further}>
          <Leg
            from={endOf(flight.depDetail)}
            to={endOf(flight.arrDetail)}
            between={isAbroad ? <Airplane /> : undefined}
          />
        </View>
      ))}
    </FareCard>
  );
}

const styles = StyleSheet.create({
  strip: { overflow: 'hidden', padding: 8, borderRadius: 12, backgroundColor: Colors.bg9 },
  further: { paddingTop: 10, borderTopWidth: 1, borderTopColor: Colors.border1 },
});
