/*
 * Shows fares sorted by price, with the number of results and a button that turns the order round.
 * The caller supplies the price and the card of a fare, so the list works for any type of fare.
 */
import { type ReactElement, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, buttonVariants } from '@/components/basics/Button';
import { SideBySide } from '@/components/basics/SideBySide';
import { Txt } from '@/components/basics/Txt';
import { List } from '@/components/lists/List';

type Props<Fare> = {
  fares: readonly Fare[];
  priceOf: (fare: Fare) => number;
  /** Returns a `FareCard` that handles its own presses. */
  card: (fare: Fare) => ReactElement;
  empty: string;
  /** Content above the number of results; scrolls with the fares. */
  children?: ReactNode;
};

export function FareList<Fare>({ fares, priceOf, card, empty, children }: Props<Fare>) {
  // True means cheapest first. The button's label names the current order, not the one that a
  // press brings.
  const [isLowest, setLowest] = useState(true);
  // `sort` changes its array, so it works on a copy of the caller's fares. Prices 300, 100, 200
  // become 100, 200, 300, and the reversed copy below gives 300, 200, 100. Fares with equal prices
  // keep the caller's order when rising and swap it when falling.
  const rising = [...fares].sort((one, other) => priceOf(one) - priceOf(other));
  const header = (
    <View style={styles.header}>
      {children}
      <SideBySide>
        <View style={styles.count}>
          <Txt weight="semibold" color="text12">
            Search Results
          </Txt>
          <Txt size="small" color="text13">
            {`${fares.length} Result(s)`}
          </Txt>
        </View>
        <Button
          {...buttonVariants.light}
          label={isLowest ? 'Lowest' : 'Highest'}
          height={40}
          fontSize={13}
          onPress={() => setLowest(!isLowest)}
          style={styles.order}
        />
      </SideBySide>
    </View>
  );
  return (
    <List
      items={isLowest ? rising : [...rising].reverse()}
      renderRow={card}
      header={header}
      empty={empty}
    />
  );
}

const styles = StyleSheet.create({
  header: { gap: 12, paddingBottom: 12 },
  count: { flex: 1 },
  order: { minWidth: 96 },
});
