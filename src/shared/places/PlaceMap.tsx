import { type RefObject, useEffect, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { IconButton } from '@/components/basics/IconButton';
import { ApiConfig } from '@/core/api/config';
import { Colors, Shadows } from '@/core/colors';
import { lazyScreen } from '@/core/navigation/lazyScreen';
import type { MapCamera, MapMarker, Margins, Point, Region } from '@/platform/maps/map';
import { watchPosition } from '@/platform/maps/position';

const MapCanvas = lazyScreen(() => import('@/platform/maps/MapCanvas'), 'MapCanvas');

type Props = {
  /** The first view, such as `regionAround(point, 0.01)`. To move the map later, use `camera`. */
  region: Region;
  /** Later markers cover earlier ones. */
  markers?: MapMarker[];
  route?: Point[];
  /** If set, the first route is fitted into view with these margins. */
  routeMargins?: Margins;
  /**
   * If set, the map shows the member's position and a button that returns to it, provided that the
   * app already has permission when the map opens.
   */
  showsUserLocation?: boolean;
  camera?: RefObject<MapCamera | null>;
  /** Without a height, the map fills its parent. */
  height?: number;
  style?: StyleProp<ViewStyle>;
};

export function PlaceMap(props: Props) {
  const { region, markers = [], route, routeMargins, showsUserLocation, height, style } = props;
  const ownCamera = useRef<MapCamera>(null);
  const camera = props.camera ?? ownCamera;
  const [isLoaded, setLoaded] = useState(false);
  const isFitted = useRef(false);
  useEffect(() => {
    if (!isLoaded || !route || !routeMargins || isFitted.current) return;
    isFitted.current = true;
    camera.current?.fit(route, routeMargins);
  }, [isLoaded, route, routeMargins, camera]);
  function setCamera(handle: MapCamera | null) {
    Object.assign(camera, { current: handle });
    if (handle) setLoaded(true);
  }
  const [position, setPosition] = useState<Point>();
  useEffect(
    () => (showsUserLocation ? watchPosition(setPosition) : undefined),
    [showsUserLocation],
  );

  const ownMarkers = position
    ? [{ key: 'position', point: position, element: <View style={styles.dot} />, centred: true }]
    : [];
  return (
    <View style={[styles.map, height ? { height } : styles.fill, style]}>
      <MapCanvas
        ref={setCamera}
        region={region}
        markers={[...ownMarkers, ...markers]}
        route={route}
        tiles={ApiConfig.tiles}
      />
      {position ? (
        <View style={styles.button}>
          <IconButton
            icon="currentloc"
            label="My location"
            onPress={() => camera.current?.moveTo(position)}
          />
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  map: { overflow: 'hidden', backgroundColor: Colors.bg10 },
  fill: { flex: 1 },
  dot: {
    width: 20,
    height: 20,
    borderRadius: 10,
    borderWidth: 3,
    borderColor: Colors.white,
    backgroundColor: Colors.blue1,
  },
  button: {
    position: 'absolute',
    right: 12,
    bottom: 24,
    borderRadius: 20,
    backgroundColor: Colors.white,
    boxShadow: Shadows.floating,
  },
});
