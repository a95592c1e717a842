/*
 * Provides the screens for finding a place, for setting it on a map and for describing it in a
 * form. The search screen hands its `type` number on to the map screen, where it decides which
 * buttons appear. Places come from the sample lists, and no chosen place is passed along between
 * the screens. The form screen stands apart and keeps its values in its own form object.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Button, buttonVariants } from '@/components/basics/Button';
import { Picture } from '@/components/basics/Picture';
import { SideBySide } from '@/components/basics/SideBySide';
import { Txt } from '@/components/basics/Txt';
import { Form } from '@/components/form/Form';
import { TextField } from '@/components/form/TextField';
import { useForm } from '@/components/form/useForm';
import { ListRow } from '@/components/lists/ListRow';
import { ScreenLayout, ScreenPanel } from '@/components/page/ScreenLayout';
import { Colors } from '@/core/colors';
import type { PictureName } from '@/core/images';
import { useStackNavigation } from '@/core/navigation/hooks';
import { Validators } from '@/core/validators';
import { Section } from '../Section';
import { Handle } from './DraggablePanel';
import { BottomBar, FillSpace, Heading, StaticMap } from './Layout';
import { foundPlaces, recentPlaces } from './samples';

/** The places are samples, and pressing one does nothing. */
export function LocationSearch({ heading, type }: { heading: string; type: number }) {
  const { navigate } = useStackNavigation<'RiderServicesNavigator'>();
  // Only feeds the input. The rows below depend on whether a search was pressed, not on this text.
  const [text, setText] = useState('');
  // Goes from false to true once and is not set back, so the recent places do not return until the
  // screen is opened anew.
  const [isSearched, setSearched] = useState(false);
  // Builds one list of row props from either source, so that the rendering below needs no second
  // branch. Only recent places have a `detail`, made of name and number. The row for the current
  // location is put before them, so it shows even if there are no recent places. `as const` keeps
  // the icon names as literal types after the mapping.
  const rows = isSearched
    ? foundPlaces.map(({ location }) => ({ icon: 'searchlocation' as const, title: location }))
    : [
        { icon: 'currentloc' as const, title: 'Use my current location' },
        ...recentPlaces.map(({ location, name, number }) => ({
          icon: 'recent' as const,
          title: location,
          detail: `${name} | ${number}`,
        })),
      ];
  return (
    <ScreenLayout title={heading}>
      <SideBySide>
        <FillSpace>
          <TextField label="Search Location" value={text} onChangeText={setText} />
        </FillSpace>
        <Button label="" icon="search" name="Search" onPress={() => setSearched(true)} />
      </SideBySide>
      <Pressable
        role="button"
        aria-label="Select on map"
        onPress={() => navigate('SelectOnMap', { type })}
      >
        <Picture name="searchimage" width="100%" height={96} />
      </Pressable>
      <Section title={isSearched ? 'Search Result' : 'Recent Location'}>
        <View>
          {rows.map((row, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a place may be listed twice
            <ListRow key={index} {...row} />
          ))}
        </View>
      </Section>
    </ScreenLayout>
  );
}

/**
 * `type` is optional, and only exactly 1 adds the drop off button. With any other number, or with
 * none, just the pick up button shows. The footer is a plain view with a handle drawn on it, not a
 * draggable panel.
 */
export function SelectOnMap({ type }: { type?: number }) {
  const { navigate } = useStackNavigation<'RiderServicesNavigator'>();
  return (
    <ScreenPanel>
      <StaticMap />
      <View style={styles.footer}>
        <Handle />
        <BottomBar>
          <Txt weight="bold" color="text12" center>
            Luntian Mall, Quezon City, Metro Manila, Philippines
          </Txt>
          <Button label="Set Pick Up Location" onPress={() => navigate('SetPickupLocation')} />
          {type === 1 ? (
            <Button label="Set Drop Off Location" onPress={() => navigate('SetDropOffLocation')} />
          ) : null}
        </BottomBar>
      </View>
    </ScreenPanel>
  );
}

/**
 * Defined outside the component, so each render passes the same array to the form hook. `as const`
 * keeps the keys as literal types, and the nested array groups the room and floor fields as a
 * pair. The contact number is capped at 11 characters.
 */
const fields = [
  { key: 'name', label: 'Store/Merchant/Shipper’s Name' },
  { key: 'contact', label: 'Contact Number', kind: 'number', maxLength: 11 },
  [
    { key: 'room', label: 'Room #' },
    { key: 'floor', label: 'Floor #' },
  ],
  { key: 'building', label: 'Building / Block', filter: Validators.letterOnlyWithSpaceNotFront },
  { key: 'landmark', label: 'Special Instructions or Landmark' },
] as const;

/** No request takes these details yet, so "Proceed" does nothing. */
export function PlaceInformation({ picture, heading }: { picture: PictureName; heading: string }) {
  // The picture and heading come from the caller, so the same form can serve different kinds of
  // places. "Cancel" goes back one screen, which drops the typed values with this component.
  const stack = useStackNavigation();
  const form = useForm(fields);
  return (
    <ScreenLayout>
      <Heading picture={picture} text={heading} />
      <Form form={form} />
      <Button {...buttonVariants.light} label="Proceed" />
      <Button {...buttonVariants.plain} label="Cancel" onPress={stack.goBack} />
    </ScreenLayout>
  );
}

/**
 * The corner radius of 24 matches the distance the map runs under its neighbour. With a larger
 * radius, the screen's background could show in the corners.
 */
const styles = StyleSheet.create({
  footer: {
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    paddingTop: 8,
    backgroundColor: Colors.white,
  },
});
