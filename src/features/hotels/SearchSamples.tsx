/*
 * Draws the sample search page and the pages on which a place, guests or dates are picked. The
 * search page opens each picker by route name. The place and calendar pickers close through
 * `useReturn`, which goes back to the 'Hotels' route with a fixed `returned` text. What is typed
 * or tapped in a picker stays in that picker's own state.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Button, buttonVariants } from '@/components/basics/Button';
import { Picture } from '@/components/basics/Picture';
import { SideBySide } from '@/components/basics/SideBySide';
import { Txt } from '@/components/basics/Txt';
import { Form } from '@/components/form/Form';
import { useForm } from '@/components/form/useForm';
import { ListRow } from '@/components/lists/ListRow';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { Colors } from '@/core/colors';
import { useStackNavigation } from '@/core/navigation/hooks';
import { regionAround } from '@/platform/maps/map';
import { PlaceMap } from '@/shared/places/PlaceMap';
import { PlaceSearch } from '@/shared/places/PlaceSearch';
import { SectionHeading } from '@/shared/stays/CardCarousel';
import { RangeCalendar } from './RangeCalendar';
import { lastSearches } from './samples';

/**
 * Both the search page and the place picker show this block. The place is the row's key, so a
 * place may appear once.
 */
const LastSearch = () => (
  <View>
    <SectionHeading title="Last Search" />
    {lastSearches.map(([place, day]) => (
      <ListRow key={place} icon="mappin" title={place} detail={day} />
    ))}
  </View>
);

/** `returned` is a sample text from a picker's page, not the member's choice. */
export function LodgingSearch({ returned = 'xyz' }: { returned?: string }) {
  const { navigate } = useStackNavigation<'HotelsNavigator'>();
  // Builds one label-over-text column. Each takes `flex: 1`, so check-in and check-out split the
  // box evenly.
  const day = (label: string, text: string) => (
    <View style={styles.half}>
      <Txt size="small" color="text13">
        {label}
      </Txt>
      <Txt weight="medium">{text}</Txt>
    </View>
  );
  // `returned` is appended to the check-in text: "Wed, Jul 06 xyz" by default, and "Wed, Jul 06
  // test" when a picker's `returned` parameter reaches this prop.
  return (
    <ScreenLayout>
      <SideBySide>
        <Button
          {...buttonVariants.light}
          {...buttonVariants.compact}
          label="Owner"
          onPress={() => navigate('Dashboard')}
          style={styles.half}
        />
        <Button
          {...buttonVariants.light}
          {...buttonVariants.compact}
          label="Chat"
          onPress={() => navigate('Messages')}
          style={styles.half}
        />
      </SideBySide>
      <Pressable role="button" onPress={() => navigate('PlaceSearch')} style={styles.box}>
        <Picture name="location" size={20} tint={Colors.text14} />
        <Txt weight="medium">Near Me</Txt>
      </Pressable>
      <Pressable role="button" onPress={() => navigate('CalendarPicker')} style={styles.box}>
        {day('Check-in', `Wed, Jul 06 ${returned}`)}
        {day('Check-out', 'Thu, Jul 07')}
      </Pressable>
      <Pressable role="button" onPress={() => navigate('PersonPicker')} style={styles.box}>
        <Txt weight="medium">1 Room 2 Adults 1 Children</Txt>
      </Pressable>
      <Button label="Search" onPress={() => navigate('SearchResults')} />
      <LastSearch />
    </ScreenLayout>
  );
}

/**
 * Being a hook, this must be called while a component renders; the function it returns is what a
 * button may call later.
 */
function useReturn() {
  const { popTo } = useStackNavigation<'HotelsNavigator'>();
  // `popTo` goes back to the search page already in the stack. Pushing it instead would leave the
  // picker underneath and add another copy on each visit.
  return () => popTo('Hotels', { returned: 'test' });
}

/**
 * Computed once at module level, so the map gets the same region object each time typing in the
 * search field renders the page again.
 */
const region = regionAround({ latitude: 37.78825, longitude: -122.4324 }, 0.0922, 0.0421);

export function PlacePicker() {
  const [text, setText] = useState('');
  const close = useReturn();
  return (
    <ScreenLayout>
      <PlaceSearch
        label="Type the Place or Location"
        value={text}
        onChangeText={setText}
        onChoose={() => {}}
        anywhere
      />
      <PlaceMap region={region} showsUserLocation height={260} style={styles.map} />
      <SideBySide>
        <Button {...buttonVariants.compact} label="SUBMIT" onPress={close} style={styles.half} />
        <Button
          {...buttonVariants.light}
          {...buttonVariants.compact}
          label="CLEAR"
          onPress={close}
          style={styles.half}
        />
      </SideBySide>
      <LastSearch />
    </ScreenLayout>
  );
}

/**
 * The key equals the label, and the starting values in `PersonPicker` are looked up by that key:
 * renaming a label means renaming its value there too. `as const` keeps `kind` as the literal
 * 'counter' instead of widening it to any string.
 */
const counters = ['Room', 'Adults', 'Children'].map(
  (label) => ({ key: label, label, kind: 'counter' }) as const,
);

export function PersonPicker() {
  // The form holds the three counts, each starting at 1, and they last as long as this page is
  // mounted.
  const form = useForm(counters, { Room: 1, Adults: 1, Children: 1 });
  return (
    <ScreenLayout>
      <Form form={form} />
    </ScreenLayout>
  );
}

export function CalendarPicker() {
  const close = useReturn();
  // Layout scrolling is off because the calendar brings its own list of months; the close button
  // stays above it.
  return (
    <ScreenLayout scroll={false}>
      <Button {...buttonVariants.compact} label="Close Calendar" onPress={close} />
      <RangeCalendar />
    </ScreenLayout>
  );
}

const styles = StyleSheet.create({
  half: { flex: 1 },
  map: { borderRadius: 16 },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 56,
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderWidth: 1.5,
    borderColor: Colors.border1,
    borderRadius: 14,
  },
});
