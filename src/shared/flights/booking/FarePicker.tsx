import { type ReactElement, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Button } from '@/components/basics/Button';
import { Picture } from '@/components/basics/Picture';
import { SideBySide } from '@/components/basics/SideBySide';
import { Txt } from '@/components/basics/Txt';
import { List } from '@/components/lists/List';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { Colors } from '@/core/colors';
import { toCentavos } from '@/core/money';
import { alert } from '@/platform/alert';
import { hasPrice, type Trip } from './booking';
import type { FarePricing } from './fares';

type Props<Fare> = {
  trip: Trip;
  fares: readonly Fare[];
  pricingOf: (fare: Fare) => FarePricing;
  /** Returns a `FareCard`, which must get the props in `choice`. */
  card: (fare: Fare, choice: { selected: boolean; onPress: () => void }) => ReactElement;
  empty: string;
  onBook: (fare: Fare) => void;
};

/** Shows the fares in the server's order; a press on "Price" puts the highest price first. */
export function FarePicker<Fare>({ trip, fares, pricingOf, card, empty, onBook }: Props<Fare>) {
  const [isByPrice, setByPrice] = useState(false);
  const [selected, setSelected] = useState<Fare>();
  const priced = fares.filter((fare) => hasPrice(pricingOf(fare)));
  const priceOf = (fare: Fare) => toCentavos(pricingOf(fare).TotalFee);
  const byPrice = [...priced].sort((one, other) => priceOf(one) - priceOf(other)).reverse();
  const book = () => (selected ? onBook(selected) : alert('Error', 'Please Select Flight'));

  return (
    <ScreenLayout scroll={false} footer={<Button label="Book Flight" onPress={book} />}>
      <TripHeading {...trip} />
      <View style={styles.bar}>
        <Txt weight="medium">Airlines</Txt>
        <Pressable role="button" onPress={() => setByPrice(!isByPrice)} style={styles.order}>
          <Txt weight="medium">Price</Txt>
          <Picture name={isByPrice ? 'arrowup' : 'arrowdown'} size={18} tint={Colors.text12} />
        </Pressable>
      </View>
      <List
        key={String(isByPrice)}
        items={isByPrice ? byPrice : priced}
        renderRow={(fare) =>
          card(fare, { selected: fare === selected, onPress: () => setSelected(fare) })
        }
        empty={empty}
      />
    </ScreenLayout>
  );
}

export function TripHeading({ origin, destination, date_title, flight_type }: Trip) {
  const code = { size: 20, weight: 'semibold', color: 'text12' } as const;
  return (
    <View style={styles.trip}>
      <SideBySide>
        <Txt {...code}>{origin}</Txt>
        <Picture name={flight_type === '1' ? 'oneway' : 'roundtrip'} tint={Colors.yellow1} />
        <Txt {...code}>{destination}</Txt>
      </SideBySide>
      <Txt size={13} color="text13">
        {date_title}
      </Txt>
    </View>
  );
}

const styles = StyleSheet.create({
  trip: { alignItems: 'center' },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingLeft: 14,
    borderRadius: 12,
    backgroundColor: Colors.bg9,
  },
  order: { flexDirection: 'row', alignItems: 'center', gap: 6, height: 44, paddingHorizontal: 14 },
});
