/*
 * Edits one stop of the route: its place through `PlacePicker`, its other details in text fields.
 * The stop belongs to the parent and changes only through `onChange`, while the state here covers
 * just the picker and the text typed in it. A chosen suggestion brings its address along. A
 * dropped pin has only a point, so its address is looked up afterwards and may arrive late.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { PickerField } from '@/components/form/PickerField';
import { TextField } from '@/components/form/TextField';
import { Colors } from '@/core/colors';
import type { Point } from '@/platform/maps/map';
import { findAddress, type Suggestion } from '@/shared/places/lookups';
import { PlacePicker } from './PlacePicker';
import type { Stop } from './stops';

type Props = {
  stop: Stop;
  /** 0 is the pickup; drop-offs count from 1. */
  index: number;
  /**
   * The last stop has no line below its icon, as there is no further stop to connect it to.
   */
  isLast: boolean;
  /** Where the pin is while the stop has no place. */
  start: Point;
  /** Takes a function, so that a late reply changes the current stop and not an old copy. */
  onChange: (change: (stop: Stop) => Partial<Stop>) => void;
};

const pickup = {
  picture: 'gps' as const,
  label: 'Pick Up',
  placeholder: 'Select Pick Up Location',
  picker: { label: 'Search Pick up Location', button: 'Set pickup location' },
};

const dropOff = (index: number) => ({
  picture: 'dropoff' as const,
  label: `Drop Off ${index}`,
  placeholder: 'Select Drop Off Location',
  picker: {
    label: `Search Drop Off  Location ${index}`,
    button: 'Set dropoff location',
    badge: String(index - 1),
  },
});

export function StopFields({ stop, index, isLast, start, onChange }: Props) {
  const { picture, label, placeholder, picker } = index === 0 ? pickup : dropOff(index);
  const [isPicking, setPicking] = useState(false);
  /** Text typed in the search field; if undefined, the field shows the stop's address. */
  const [searchText, setSearchText] = useState<string>();
  // A ref and not state, because `PlaceSearch` and `drop` share it without needing a render when
  // it changes.
  const pendingPlace = useRef<Suggestion>(undefined);

  // Clearing the typed text makes the search field fall back to the stop's address: after typing
  // "Riz" and choosing "Rizal Park", the field reads "Rizal Park". It has to be undefined and not
  // empty, since `??` keeps an empty string, which is what lets the member empty the field while
  // typing.
  function setPlace(point: Point, address: string) {
    setSearchText(undefined);
    onChange(() => ({ point, address }));
  }

  // The point is stored at once with an empty address, so the old address is never shown for the
  // new pin. The looked-up address is used only if the stop still has this very point object: if
  // the pin is dropped at A and then at B, the late reply for A finds B and changes nothing. A
  // lookup without a result leaves the address empty.
  async function drop(point: Point) {
    pendingPlace.current = undefined;
    setPlace(point, '');
    const address = await findAddress(point);
    onChange((current) => (address && current.point === point ? { address } : {}));
  }

  // Ties a text field to one key of the stop. The change contains that key alone, so it can't
  // overwrite an address that arrives while the member types.
  const text = (key: 'name' | 'phone' | 'instructions' | 'landmark') => ({
    value: stop[key],
    onChangeText: (value: string) => onChange(() => ({ [key]: value })),
  });

  return (
    <View style={styles.stop}>
      <View style={styles.rail}>
        <Picture name={picture} size={24} />
        {isLast ? null : <View style={styles.line} />}
      </View>
      <View style={[styles.fields, !isLast && styles.followed]}>
        <Txt weight="medium" color="text12" style={styles.label}>
          {label}
        </Txt>
        <PickerField
          variant="hint"
          label={label}
          placeholder={placeholder}
          text={stop.address}
          lines={4}
          sideIcon="location"
          open={isPicking}
          onOpen={() => setPicking(true)}
        />
        <TextField label="Name" autoCapitalize="words" {...text('name')} />
        <TextField
          label="Contact Number"
          keyboardType="phone-pad"
          maxLength={11}
          {...text('phone')}
        />
        <TextField label="Special Delivery Instructions" {...text('instructions')} />
        <TextField label="Landmark" {...text('landmark')} />
      </View>
      {isPicking ? (
        <PlacePicker
          {...picker}
          point={stop.point ?? start}
          search={searchText ?? stop.address}
          onSearch={setSearchText}
          onChoose={({ point, description }) => setPlace(point, description)}
          pendingPlace={pendingPlace}
          onDrop={drop}
          onClose={() => setPicking(false)}
        />
      ) : null}
    </View>
  );
}

/**
 * The space between stops is padding inside `fields`, not a margin between rows. It makes the row
 * taller, the rail stretches with it, and the line with `flex: 1` reaches down to the next icon.
 */
const styles = StyleSheet.create({
  stop: { flexDirection: 'row', columnGap: 8 },
  rail: { alignItems: 'center' },
  line: { flex: 1, width: 2, marginVertical: 4, borderRadius: 1, backgroundColor: Colors.border4 },
  fields: { flex: 1, gap: 12 },
  followed: { paddingBottom: 24 },
  label: { marginTop: 2, marginBottom: -4 },
});
