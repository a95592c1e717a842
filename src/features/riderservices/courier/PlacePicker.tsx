/*
 * Shows a card with a map and a search field, where the member sets the place of one stop. The
 * card keeps no place itself: `point` and `search` come from the caller, and typed text, a chosen
 * suggestion or a dragged pin goes back through callbacks. When the caller answers with a new
 * `point`, the pin is drawn there and an effect moves the camera to it.
 */
import { type ComponentProps, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, buttonVariants } from '@/components/basics/Button';
import { IconButton } from '@/components/basics/IconButton';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { Overlay } from '@/components/dialogs/Overlay';
import { ScrollArea } from '@/components/page/ScrollArea';
import { Colors, Shadows } from '@/core/colors';
import { type MapCamera, type Point, regionAround } from '@/platform/maps/map';
import { PlaceMap } from '@/shared/places/PlaceMap';
import { PlaceSearch } from '@/shared/places/PlaceSearch';

type Props = {
  label: string;
  button: string;
  badge?: string;
  point: Point;
  search: string;
  onSearch: (text: string) => void;
  onDrop: (point: Point) => void;
  onClose: () => void;
} & Pick<ComponentProps<typeof PlaceSearch>, 'onChoose' | 'pendingPlace'>;

/**
 * Used for the map's region and for later camera moves alike, so that both frame the pin in the
 * same way.
 */
const span = 0.01;

/** A chosen place applies at once; the button only closes the card. */
export function PlacePicker({ label, button, badge, point, search, onClose, ...handlers }: Props) {
  const camera = useRef<MapCamera>(null);
  // Runs when `point` is a different object, even one with equal coordinates, so callers should
  // keep the same object while the place is unchanged. `?.` skips the move while no map is
  // attached. `void` makes the effect return nothing, because React treats a returned value as a
  // cleanup function.
  useEffect(() => void camera.current?.moveTo(regionAround(point, span)), [point]);

  // A drag only reports the new point through `onDrop`. The marker's own position changes when the
  // caller passes that point back.
  const pin = {
    key: 'pin',
    point,
    element: <Picture name="mappin" size={44} />,
    title: 'Drag me!',
    description: search,
    onDragEnd: handlers.onDrop,
  };
  return (
    <Overlay label="Map" onClose={onClose}>
      <View style={styles.card}>
        <View style={styles.head}>
          <IconButton icon="close" label="Dismiss" size={20} onPress={onClose} />
          {badge ? (
            <View style={styles.badge}>
              <Txt size="small" weight="semibold" center>
                {badge}
              </Txt>
            </View>
          ) : null}
        </View>
        <View style={styles.body}>
          <PlaceMap
            camera={camera}
            region={regionAround(point, span)}
            markers={[pin]}
            showsUserLocation
            style={styles.map}
          />
          <ScrollArea style={styles.search} contentContainerStyle={styles.suggestions}>
            <PlaceSearch
              label={label}
              value={search}
              onChangeText={handlers.onSearch}
              onChoose={handlers.onChoose}
              pendingPlace={handlers.pendingPlace}
            />
          </ScrollArea>
        </View>
        <Button
          {...buttonVariants.compact}
          label={button}
          onPress={onClose}
          style={styles.button}
        />
      </View>
    </Overlay>
  );
}

/**
 * `row-reverse` puts the close button, first in the tree, at the right edge. It stays there
 * without a badge too, because `space-between` places a lone child at the start of the row. The
 * map's top margin of 68 leaves a strip for the search field, which is positioned over the body
 * and takes no room in the layout.
 */
const styles = StyleSheet.create({
  card: {
    height: 640,
    flexShrink: 1,
    borderRadius: 20,
    backgroundColor: Colors.white,
    boxShadow: Shadows.dialog,
  },
  head: {
    flexDirection: 'row-reverse',
    justifyContent: 'space-between',
    alignItems: 'center',
    padding: 8,
  },
  badge: {
    minWidth: 26,
    marginLeft: 8,
    padding: 4,
    borderRadius: 13,
    backgroundColor: Colors.colorPrimary,
  },
  body: { flex: 1 },
  map: { marginTop: 68, marginHorizontal: 16, borderRadius: 12 },
  // Suggestions cover the map, and scroll if the keyboard leaves little room.
  search: { position: 'absolute', top: 0, left: 0, right: 0, maxHeight: '100%' },
  suggestions: { paddingHorizontal: 16, paddingBottom: 12 },
  button: { margin: 16 },
});
