import * as Leaflet from 'leaflet';
import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { createPortal } from 'react-dom';
import { Colors, Shadows } from '@/core/colors';
import { isReducedMotion } from '../reducedMotion';
import type { MapCanvasProps, MapMarker, Point, Region } from './map';

const toLatLng = ({ latitude, longitude }: Point) => Leaflet.latLng(latitude, longitude);

const bounds = ({ latitude, longitude, latitudeDelta, longitudeDelta }: Region) =>
  Leaflet.latLngBounds(
    [latitude - latitudeDelta / 2, longitude - longitudeDelta / 2],
    [latitude + latitudeDelta / 2, longitude + longitudeDelta / 2],
  );

export function MapCanvas({ region, markers, route, tiles, ref }: MapCanvasProps) {
  const container = useRef<HTMLDivElement>(null);
  const [map, setMap] = useState<Leaflet.Map>();

  const open = useEffectEvent((element: HTMLElement) => {
    // Leaflet throws an error if a map closes during a zoom animation.
    const opened = Leaflet.map(element, { zoomControl: false, zoomAnimation: false, minZoom: 3 });
    opened.attributionControl.setPrefix(false);
    Leaflet.tileLayer(tiles.address, { attribution: tiles.credit }).addTo(opened);
    return opened.fitBounds(bounds(region));
  });

  useEffect(() => {
    if (!container.current) return;
    const opened = open(container.current);
    const sizes = new ResizeObserver(() => opened.invalidateSize());
    sizes.observe(container.current);
    setMap(opened);
    return () => {
      sizes.disconnect();
      opened.remove();
    };
  }, []);

  useEffect(() => {
    if (!map || !route) return;
    const line = Leaflet.polyline(route.map(toLatLng), { color: Colors.blue1, weight: 3 }).addTo(
      map,
    );
    return () => void line.remove();
  }, [map, route]);

  useImperativeHandle(ref, () => {
    const motion = isReducedMotion() ? { animate: false } : {};
    return {
      moveTo: (to) =>
        'latitudeDelta' in to
          ? map?.fitBounds(bounds(to), motion)
          : map?.panTo(toLatLng(to), motion),
      fit: (points, { top, right, bottom, left }) =>
        map?.fitBounds(Leaflet.latLngBounds(points.map(toLatLng)), {
          ...motion,
          paddingTopLeft: [left, top],
          paddingBottomRight: [right, bottom],
        }),
      // This map always points north.
      turnNorth: () => {},
    };
  });

  return (
    <>
      <style>{css}</style>
      <div ref={container} style={{ position: 'absolute', inset: 0 }} />
      {map &&
        markers.map((marker, index) => (
          <Marker key={marker.key} map={map} marker={marker} height={index} />
        ))}
    </>
  );
}

function Marker({ map, marker, height }: { map: Leaflet.Map; marker: MapMarker; height: number }) {
  const { point, element, centred, title, description, onDragEnd } = marker;
  const { latitude, longitude } = point;
  const [content] = useState(() => document.createElement('div'));
  const [pin] = useState(() =>
    Leaflet.marker(toLatLng(point), {
      icon: Leaflet.divIcon({ html: content, className: '', iconSize: [0, 0] }),
      draggable: Boolean(onDragEnd),
      interactive: Boolean(onDragEnd),
      autoPan: true,
      keyboard: false,
    }),
  );
  const reportPosition = useEffectEvent(() => {
    const { lat, lng } = pin.getLatLng().wrap();
    onDragEnd?.({ latitude: lat, longitude: lng });
  });

  useEffect(() => {
    pin.addTo(map).on('dragend', () => reportPosition());
    return () => void pin.off('dragend').remove();
  }, [map, pin]);
  useEffect(() => void pin.setLatLng([latitude, longitude]), [pin, latitude, longitude]);
  useEffect(() => void pin.setZIndexOffset(height * 1000), [pin, height]);

  return createPortal(
    <div className="marker" style={{ translate: centred ? '-50% -50%' : '-50% -100%' }}>
      {title ? (
        <p>
          <b>{title}</b>
          <span>{description}</span>
        </p>
      ) : null}
      {element}
    </div>,
    content,
  );
}

// Only the styles that the map needs: Leaflet's own stylesheet would be loaded even without a map.
const css = `
.leaflet-container { z-index: 0; overflow: hidden; touch-action: none; user-select: none; background: ${Colors.bg10}; font: 11px/1.4 Poppins, sans-serif }
.leaflet-pane, .leaflet-pane > svg, .leaflet-layer, .leaflet-tile-container, .leaflet-tile, .leaflet-marker-icon { position: absolute; left: 0; top: 0 }
.leaflet-tile, .leaflet-pane > svg { pointer-events: none }
.leaflet-zoom-animated { transform-origin: 0 0 }
.leaflet-tile-pane { z-index: 1 }
.leaflet-overlay-pane { z-index: 2 }
.leaflet-marker-pane { z-index: 3 }
.leaflet-grab { cursor: grab }
.leaflet-bottom.leaflet-right { position: absolute; right: 0; bottom: 0; z-index: 4; background: ${Colors.bg16} }
.leaflet-marker-draggable { cursor: move }
.leaflet-container .marker { display: grid; justify-items: center; width: max-content }
.leaflet-container .marker p { display: grid; max-width: 180px; margin: 0 0 2px; padding: 4px 10px; border-radius: 10px; text-align: center; color: ${Colors.text11}; background: ${Colors.white}; box-shadow: ${Shadows.floating} }
.leaflet-container .marker b { font: 12px/1.4 Poppins-SemiBold, sans-serif }
.leaflet-container .marker span { overflow: hidden; white-space: nowrap; text-overflow: ellipsis }
`;
