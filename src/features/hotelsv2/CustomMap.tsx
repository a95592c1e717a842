/*
 * Shows a full-screen map with the member, the hotel and the driving route between them. Position
 * updates go into `member`, which moves the marker and the printed coordinates and feeds
 * `useDrivingRoute`. That hook fetches a new route once the rounded position changes. The buttons
 * act on the map directly through the `camera` ref, so moving the view does not need a state
 * change.
 */
import { useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { Colors, Shadows } from '@/core/colors';
import { useStackNavigation } from '@/core/navigation/hooks';
import { alert } from '@/platform/alert';
import { type MapCamera, type MapMarker, type Point, regionAround } from '@/platform/maps/map';
import { watchPosition } from '@/platform/maps/position';
import { findDrivingRoute } from '@/shared/places/lookups';
import { PlaceMap } from '@/shared/places/PlaceMap';

type Props = { currentLocation: Point; destinationLocation?: Point; name?: string };

/**
 * With no safe-area inset, the two top buttons end 124 below the top edge (20 + 44 + 16 + 44),
 * inside the 140 kept free there.
 */
const margins = { top: 140, right: 70, bottom: 300, left: 70 };

/** Fetches the route again about every hundred metres. A missing route is reported only once. */
function useDrivingRoute(from: Point, to?: Point) {
  const [route, setRoute] = useState<Point[]>();
  // A ref and not state: it outlives each run of the effect, and setting it causes no render.
  const isErrorShown = useRef(false);
  // Three decimals make steps of 0.001 degree: 14.58612 and 14.58649 both become 14.586, so moving
  // between them does not run the effect again.
  const latitude = Number(from.latitude.toFixed(3));
  const longitude = Number(from.longitude.toFixed(3));

  useEffect(() => {
    // Belongs to one run of the effect. Cleanup turns it off, so a slow answer for an earlier
    // position can neither replace a newer route nor raise an alert.
    let isCurrent = true;
    function fail(message: string) {
      if (!isErrorShown.current) alert('Error', message);
      isErrorShown.current = true;
    }
    if (!to) return fail('Invalid destination coordinates!');
    findDrivingRoute({ latitude, longitude }, to).then((found) => {
      if (!isCurrent) return;
      // The route is replaced when a new one is found. If a later search finds none, the last
      // route stays on the map.
      if (found) setRoute(found.points);
      else fail("Can't seem to find a way there!");
    });
    return () => {
      isCurrent = false;
    };
  }, [latitude, longitude, to]);
  return route;
}

export function CustomMap({ currentLocation, destinationLocation: hotel, name }: Props) {
  const { goBack } = useStackNavigation();
  const { width, height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const camera = useRef<MapCamera>(null);
  const [member, setMember] = useState(currentLocation);
  // Subscribes once per mount. Whatever `watchPosition` returns becomes the cleanup, so it must be
  // a function that stops the watching, or nothing.
  useEffect(() => watchPosition(setMember), []);
  const route = useDrivingRoute(member, hotel);

  // The longitude span follows the window's shape: at 400 by 800 it is 0.02 against 0.04 for
  // latitude. The map's `region` is built from `currentLocation`, so it does not follow the
  // member's movements.
  const regionOf = (point: Point) => regionAround(point, 0.04, (0.04 * width) / height);
  // Does nothing without a point or before the map has filled the ref, so the hotel button is
  // harmless when there is no destination.
  const show = (point?: Point) => point && camera.current?.moveTo(regionOf(point));
  const dot = <View style={styles.dot} />;
  const pin = <Picture name="location_marker" size={36} />;
  // The member's round dot is centred on its point; the hotel's pin does not ask for that. Without
  // a destination the list holds just the member.
  const markers: MapMarker[] = [
    { key: 'member', point: member, element: dot, centred: true, title: 'You' },
    ...(hotel ? [{ key: 'hotel', point: hotel, element: pin, title: name }] : []),
  ];

  return (
    <View style={styles.page}>
      <PlaceMap
        camera={camera}
        region={regionOf(currentLocation)}
        markers={markers}
        route={route}
        routeMargins={margins}
      />
      <View style={[styles.buttons, { top: 20 + top, left: 10 }]}>
        <MapButton icon="back_arrow" label="Back" onPress={goBack} />
        <MapButton icon="compass" label="North" onPress={() => camera.current?.turnNorth()} />
      </View>
      <View style={[styles.box, styles.name, { top: 20 + top }]}>
        <Txt weight="medium" numberOfLines={1}>
          {name}
        </Txt>
      </View>
      <View style={[styles.buttons, { bottom: 56 + bottom, right: 10 }]}>
        <MapButton icon="navigation" label="Show the hotel" onPress={() => show(hotel)} />
        <MapButton icon="center_marker" label="My location" onPress={() => show(member)} />
      </View>
      <Txt size="small" center style={{ paddingTop: 6, paddingBottom: 6 + bottom }}>
        {`latitude: ${member.latitude}, longitude: ${member.longitude}`}
      </Txt>
    </View>
  );
}

/**
 * The button shows a picture without text, so `label` is what a screen reader announces.
 */
function MapButton({
  icon,
  label,
  onPress,
}: {
  icon: 'back_arrow' | 'compass' | 'navigation' | 'center_marker';
  label: string;
  onPress: () => void;
}) {
  // While pressed, the other icons switch to a picture with the suffix `_active`, so a new icon
  // needs that second picture too. The back arrow keeps its picture and gets a tint instead.
  const isBack = icon === 'back_arrow';
  return (
    <Pressable role="button" aria-label={label} onPress={onPress} style={styles.box}>
      {({ pressed }) => (
        <Picture
          name={pressed && !isBack ? `${icon}_active` : icon}
          tint={isBack ? Colors.text11 : undefined}
        />
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  buttons: { position: 'absolute', gap: 16 },
  box: {
    justifyContent: 'center',
    height: 44,
    paddingHorizontal: 10,
    borderRadius: 10,
    backgroundColor: Colors.white2,
    boxShadow: Shadows.floating,
  },
  name: { position: 'absolute', left: 66, right: 10 },
  dot: {
    width: 24,
    height: 24,
    borderRadius: 12,
    borderWidth: 6,
    borderColor: Colors.colorPrimary2,
    backgroundColor: Colors.yellow1,
    boxShadow: Shadows.floating,
  },
});
