/*
 * A search field that suggests places while the member types. Typed text goes up through
 * onChangeText and comes back as value; when the two agree, a delayed search fills the list.
 * Choosing a suggestion looks up its point and then reports the text and the place. The pending
 * ref, which the parent may share, decides whether that late answer still counts.
 */
import { type RefObject, useEffect, useRef, useState } from 'react';
import { Keyboard, Pressable, StyleSheet, View } from 'react-native';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { TextField } from '@/components/form/TextField';
import { Colors, Shadows } from '@/core/colors';
import { findPlaces, findPoint, type Place, type Suggestion } from './lookups';

type Props = {
  label: string;
  /**
   * The parent must pass typed text back unchanged. If it alters the text, value no longer equals
   * what was typed and no search runs.
   */
  value: string;
  /** Called with typed text, and with the description of a chosen place. */
  onChangeText: (text: string) => void;
  /** Called once the chosen place's point is known, even if the field is closed by then. */
  onChoose: (place: Place) => void;
  /**
   * The chosen place whose point is still being looked up. Clear it when the member drops a pin
   * instead.
   */
  pendingPlace?: RefObject<Suggestion | undefined>;
  error?: string | boolean;
  /** If set, places outside the Philippines are found, too. */
  anywhere?: boolean;
};

/**
 * Milliseconds without a change in the search text before a request is sent.
 */
const typingPause = 250;
const failed = 'We could not search for places. Please try again.';

export function PlaceSearch(props: Props) {
  const { label, value, onChangeText, onChoose, error, anywhere } = props;
  const [typed, setTyped] = useState<string>();
  // Undefined hides the list. A note can stand alone or below the places, as when the point of a
  // chosen place could not be found.
  const [found, setFound] = useState<{ places?: Suggestion[]; note?: string }>();
  // Search only for typed text, not for a text that the parent has set.
  const searchText = typed === value ? value.trim() : '';
  const ownPending = useRef<Suggestion>(undefined);
  const pendingPlace = props.pendingPlace ?? ownPending;
  const setPending = (suggestion?: Suggestion) =>
    Object.assign(pendingPlace, { current: suggestion });

  // Each new search text cancels the one before. If "riz" becomes "riza" within the pause, the
  // first timer is cleared and no request goes out for it; if its request is already under way,
  // isLast drops the reply, so a slow answer cannot replace a newer one. Until the new reply
  // comes, the earlier suggestions stay.
  useEffect(() => {
    if (!searchText) return setFound(undefined);
    let isLast = true;
    const timer = setTimeout(async () => {
      const places = await findPlaces(searchText, anywhere);
      // Undefined places mean that the request failed, and an empty list means that nothing
      // matched.
      const note = places ? (places.length ? undefined : 'No places found.') : failed;
      if (isLast) setFound({ places, note });
    }, typingPause);
    return () => {
      isLast = false;
      clearTimeout(timer);
    };
  }, [searchText, anywhere]);

  async function choose(suggestion: Suggestion) {
    Keyboard.dismiss();
    setPending(suggestion);
    const point = await findPoint(suggestion);
    // Compares the object itself, not its id. A newer choice, further typing or a parent that
    // clears the ref makes this answer outdated, and it is dropped without a note.
    if (pendingPlace.current !== suggestion) return;
    if (!point) return setFound((before) => ({ ...before, note: failed }));
    // Forgetting the typed text closes the list. Otherwise a member who had typed the full
    // description would still have a typed text equal to value, and the suggestions would stay
    // open.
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
          // Typing abandons a choice whose point is still on its way, so that its description
          // cannot overwrite the new text.
          setPending();
          setTyped(text);
          onChangeText(text);
        }}
      />
      {searchText && found ? (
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
