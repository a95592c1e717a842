import { useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import MapView, { Marker, Polyline, PROVIDER_GOOGLE } from 'react-native-maps';
import { Colors } from '@/core/colors';
import { type MapCanvasProps, toPoint } from './map';

type Move = (map: MapView) => void;

/** The map itself. Screens use `PlaceMap`, which loads this component. */
export function MapCanvas({ region, markers, route, ref }: MapCanvasProps) {
  const view = useRef<MapView>(null);
  const readyMap = useRef<MapView>(null);
  const lastMove = useRef<Move>(undefined);

  /** A map that is not ready yet ignores moves, so the last one is repeated later. */
  function move(action: Move) {
    lastMove.current = action;
    if (readyMap.current) action(readyMap.current);
  }

  useImperativeHandle(ref, () => ({
    moveTo: (place) =>
      move((map) =>
        'latitudeDelta' in place
          ? map.animateToRegion(place)
          : map.animateCamera({ center: place }),
      ),
    fit: (points, edgePadding) => move((map) => map.fitToCoordinates(points, { edgePadding })),
    turnNorth: () => move((map) => map.animateCamera({ heading: 0, pitch: 0 }, { duration: 1000 })),
  }));

  return (
    <MapView
      ref={view}
      provider={PROVIDER_GOOGLE}
      onMapReady={() => {
        readyMap.current = view.current;
        if (view.current) lastMove.current?.(view.current);
      }}
      initialRegion={region}
      showsCompass={false}
      toolbarEnabled={false}
      style={StyleSheet.absoluteFill}
    >
      {route ? <Polyline coordinates={route} strokeWidth={3} strokeColor={Colors.blue1} /> : null}
      {markers.map(({ key, point, element, centred, title, description, onDragEnd }, index) => (
        <Marker
          key={key}
          coordinate={point}
          anchor={{ x: 0.5, y: centred ? 0.5 : 1 }}
          zIndex={index}
          title={title}
          description={description}
          draggable={Boolean(onDragEnd)}
          onDragEnd={({ nativeEvent }) => onDragEnd?.(toPoint(nativeEvent.coordinate))}
        >
          {element}
        </Marker>
      ))}
    </MapView>
  );
}
