import { type RefObject, useEffect, useRef, useState } from 'react';
import { Keyboard, Pressable, StyleSheet, View } from 'react-native';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { TextField } from '@/components/form/TextField';
import { Colors, Shadows } from '@/core/colors';
import { findPlaces, findPoint, type Place, type Suggestion } from './lookups';

type Props = {
  /** Stands in the empty field. */
  label: string;
  value: string;
  /** Told what is typed, and the description of a chosen place. */
  onChangeText: (text: string) => void;
  /** Called when the place's point is known, also where the field has closed meanwhile. */
  onChoose: (place: Place) => void;
  /** The choice whose point is still looked up. A dropped pin that takes its place empties this. */
  awaited?: RefObject<Suggestion | undefined>;
  error?: string | boolean;
  /** Not only in the Philippines. */
  anywhere?: boolean;
};

const typingPause = 250;
const failed = 'The search did not answer. Please try again.';

/** A field that suggests places for what is typed; they stand below it until one is chosen. */
export function PlaceSearch(props: Props) {
  const { label, value, onChangeText, onChoose, error, anywhere } = props;
  const [typed, setTyped] = useState<string>();
  const [found, setFound] = useState<{ places?: Suggestion[]; note?: string }>();
  // A text that was set from outside is no question.
  const question = typed === value ? value.trim() : '';
  const own = useRef<Suggestion>(undefined);
  const awaited = props.awaited ?? own;
  const wait = (suggestion?: Suggestion) => Object.assign(awaited, { current: suggestion });

  useEffect(() => {
    if (!question) return setFound(undefined);
    let isLast = true;
    const timer = setTimeout(async () => {
      const places = await findPlaces(question, anywhere);
      const note = places ? (places.length ? undefined : 'No places found.') : failed;
      if (isLast) setFound({ places, note });
    }, typingPause);
    return () => {
      isLast = false;
      clearTimeout(timer);
    };
  }, [question, anywhere]);

  async function choose(suggestion: Suggestion) {
    Keyboard.dismiss();
    wait(suggestion);
    const point = await findPoint(suggestion);
    if (awaited.current !== suggestion) return;
    if (!point) return setFound((before) => ({ ...before, note: failed }));
    setTyped(undefined);
    onChangeText(suggestion.description);
    onChoose({ ...suggestion, point });
  }

  return (
    <View>
      <TextField
        variant="hint"
        icon="search"
        label={label}
        value={value}
        error={error}
        onChangeText={(text) => {
          wait();
          setTyped(text);
          onChangeText(text);
        }}
      />
      {question && found ? (
        <View style={styles.list}>
          {found.places?.map((place) => (
            <Pressable
              key={place.id}
              role="button"
              onPress={() => choose(place)}
              style={({ pressed }) => [styles.row, pressed && styles.pressed]}
            >
              <Picture name="location" size={20} tint={Colors.text14} />
              <Txt size={13} numberOfLines={2} style={styles.name}>
                {place.description}
              </Txt>
            </Pressable>
          ))}
          {found.note ? (
            <Txt size={13} color="text13" role="alert" style={styles.note}>
              {found.note}
            </Txt>
          ) : null}
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  list: {
    marginTop: 4,
    paddingVertical: 4,
    borderRadius: 12,
    backgroundColor: Colors.white,
    boxShadow: Shadows.floating,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 48,
    paddingVertical: 6,
    paddingHorizontal: 14,
  },
  pressed: { backgroundColor: Colors.bg14 },
  name: { flex: 1 },
  note: { padding: 14 },
});
