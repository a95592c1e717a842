import { useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import MapView, { Marker, Polyline, PROVIDER_GOOGLE } from 'react-native-maps';
import { Colors } from '@/core/colors';
import { type MapCanvasProps, pointOf } from './map';

/** The map itself; screens use `PlaceMap`, which loads it. */
export function MapCanvas({ region, markers, road, ref }: MapCanvasProps) {
  const map = useRef<MapView>(null);

  useImperativeHandle(ref, () => ({
    moveTo: (place) =>
      'latitudeDelta' in place
        ? map.current?.animateToRegion(place)
        : map.current?.animateCamera({ center: place }),
    fit: (points, edgePadding) => map.current?.fitToCoordinates(points, { edgePadding }),
    turnNorth: () => map.current?.animateCamera({ heading: 0, pitch: 0 }, { duration: 1000 }),
  }));

  return (
    <MapView
      ref={map}
      provider={PROVIDER_GOOGLE}
      initialRegion={region}
      showsCompass={false}
      toolbarEnabled={false}
      style={StyleSheet.absoluteFill}
    >
      {road ? <Polyline coordinates={road} strokeWidth={3} strokeColor={Colors.blue1} /> : null}
      {markers.map(({ key, point, picture, centred, title, description, onDrop }, index) => (
        <Marker
          key={key}
          coordinate={point}
          anchor={{ x: 0.5, y: centred ? 0.5 : 1 }}
          zIndex={index}
          title={title}
          description={description}
          draggable={Boolean(onDrop)}
          onDragEnd={({ nativeEvent }) => onDrop?.(pointOf(nativeEvent.coordinate))}
        >
          {picture}
        </Marker>
      ))}
    </MapView>
  );
}
