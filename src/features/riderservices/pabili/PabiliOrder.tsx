/*
 * Lets the member put together an order: a vehicle, a list of stops and an added service. The
 * stops live in the shared booking, which the footer reads as well, so the screen itself holds no
 * copy. Two search fields feed the list, and the rows below them show it and can remove entries.
 * Each change to the stops is a function from the old list to the new one, passed to
 * `changeStops`.
 */
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { SideBySide } from '@/components/basics/SideBySide';
import { Txt } from '@/components/basics/Txt';
import { ScreenContent, ScreenPanel } from '@/components/page/ScreenLayout';
import { Colors } from '@/core/colors';
import { useStackNavigation } from '@/core/navigation/hooks';
import { PlaceSearch } from '@/shared/places/PlaceSearch';
import { ChooseVehicle } from '../ChooseVehicle';
import { Section } from '../Section';
import { pabiliVehicles } from '../vehicles';
import { AddService } from './AddService';
import { newBooking, useBooking } from './BookingProvider';
import { FillSpace, RemoveButton, StopTimeline } from './Layout';
import { PabiliBookingFooter } from './PabiliBookingFooter';
import { addStop, getLabel, type StopEntry } from './rules';

export function PabiliOrder() {
  // The effect below does nothing when the screen opens and only returns a cleanup. That cleanup
  // would also run if `setKeys` became a different function, wiping the booking in the middle of
  // an order, so `setKeys` has to stay the same between renders.
  const { keys, set, setKeys } = useBooking();
  // Reset the booking on leaving, since the vehicles and the purchase list are reset, too.
  useEffect(() => () => setKeys(newBooking), [setKeys]);
  return (
    <ScreenPanel>
      <FillSpace>
        <ScreenContent>
          <ChooseVehicle
            vehicles={pabiliVehicles}
            onChange={(selectVehicle) => set({ selectVehicle })}
          />
          <AddStop />
          <View>
            {keys.setAddressStop.map((item, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: a row has no state of its own
              <RenderStop key={index} item={item} index={index} />
            ))}
          </View>
          <AddService />
        </ScreenContent>
      </FillSpace>
      <PabiliBookingFooter />
    </ScreenPanel>
  );
}

/**
 * The first field replaces the stop at position 0 and keeps the rest: choosing P turns [A, B, C]
 * into [P, B, C], and an empty list into [P]. The second field leaves it to `addStop` where the
 * new stop goes. Position 0 therefore stands for the pick up.
 */
function AddStop() {
  const { changeStops } = useBooking();
  return (
    <Section title="Set Pick Up and Drop Off Location">
      <View>
        <StopTimeline picture="gps">
          <StopSearch
            label="Pick Up Location"
            onChoose={(stop) => changeStops((all) => [stop, ...all.slice(1)])}
          />
        </StopTimeline>
        <StopTimeline picture="location" isLast>
          <StopSearch
            label="Location"
            onChoose={(stop) => changeStops((all) => addStop(all, stop))}
          />
        </StopTimeline>
      </View>
    </Section>
  );
}

/**
 * Keeps the typed text to itself and reports only a chosen suggestion, so half-typed text does not
 * reach the booking.
 */
function StopSearch({ label, onChoose }: { label: string; onChoose: (stop: StopEntry) => void }) {
  const [text, setText] = useState('');
  return (
    <PlaceSearch
      label={label}
      value={text}
      onChangeText={setText}
      onChoose={({ terms, point }) => {
        // Empties the field so that it is ready for the next place; the chosen one shows in the
        // list below.
        setText('');
        // Keeps the first two terms as a short address: ['Main Street', 'Quezon City',
        // 'Philippines'] becomes 'Main Street Quezon City'. A single term is used as it is.
        onChoose({ address: terms.slice(0, 2).join(' '), point });
      }}
    />
  );
}

/**
 * Draws one stop from its position in the list. Position 0 opens the pick up search and the others
 * the stop search. A stop without an address gets a label derived from its position.
 */
function RenderStop({ item, index }: { item: StopEntry; index: number }) {
  const { navigate } = useStackNavigation<'RiderServicesNavigator'>();
  const { keys, changeStops } = useBooking();
  // With three stops, index 2 is the last. A single stop is both first and last: it gets the end
  // picture and no line, but pressing it still opens the pick up search.
  const isLast = index === keys.setAddressStop.length - 1;
  // Removal below goes by position and not by content, so of two equal stops only the pressed one
  // goes. Later stops move up: removing index 0 from [A, B, C] leaves [B, C] and makes B the pick
  // up.
  return (
    <StopTimeline picture={isLast ? 'location' : 'gps'} isLast={isLast}>
      <SideBySide>
        <Pressable
          role="button"
          onPress={() =>
            index === 0 ? navigate('SearchLocationPickUp') : navigate('SearchLocationStop')
          }
          style={styles.box}
        >
          <Txt weight="medium" color="text12" numberOfLines={1}>
            {item.address || getLabel(index, keys.setAddressStop)}
          </Txt>
          <Txt
            size="small"
            color="text13"
            numberOfLines={1}
          >{`${item.name ?? ''} | ${item.mobile ?? ''}`}</Txt>
        </Pressable>
        <RemoveButton
          label={`Remove stop ${index + 1}`}
          onPress={() => changeStops((all) => all.filter((_, position) => position !== index))}
        />
      </SideBySide>
    </StopTimeline>
  );
}

const styles = StyleSheet.create({
  box: {
    flex: 1,
    paddingVertical: 10,
    paddingHorizontal: 14,
    borderRadius: 12,
    backgroundColor: Colors.bg4,
  },
});
