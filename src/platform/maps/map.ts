import type { ReactElement, Ref } from 'react';

export type Point = { latitude: number; longitude: number };

/** A centre, and how many degrees are visible around it. */
export type Region = Point & { latitudeDelta: number; longitudeDelta: number };

export type Margins = { top: number; right: number; bottom: number; left: number };

export type MapMarker = {
  key: string;
  point: Point;
  /** The element's lower edge is on `point`, unless `centred` is set. */
  element: ReactElement;
  centred?: boolean;
  title?: string;
  description?: string;
  /** Makes the marker draggable. */
  onDragEnd?: (point: Point) => void;
};

export type MapCamera = {
  /** A region also sets the zoom. */
  moveTo: (place: Point | Region) => void;
  fit: (points: Point[], margins: Margins) => void;
  turnNorth: () => void;
};

export type MapCanvasProps = {
  /** The region at the start. Later changes have no effect: move the map through `ref`. */
  region: Region;
  markers: MapMarker[];
  route?: Point[];
  /** Map images for browsers: their URL with {z}, {x} and {y}, and the credit to show. */
  tiles: { address: string; credit: string };
  ref?: Ref<MapCamera>;
};

export const regionAround = (
  { latitude, longitude }: Point,
  latitudeDelta: number,
  longitudeDelta = latitudeDelta,
): Region => ({ latitude, longitude, latitudeDelta, longitudeDelta });

/** Why the app needs the location, for a member who has refused before. */
export type PermissionRationale = { title: string; message: string };

/** Milliseconds: how long to wait for a position, and how old a cached one may be. */
export type LocationOptions = { timeout: number; maximumAge?: number };

export type PositionResult =
  { point: Point; error?: undefined } | { point?: undefined; error: string };

export const locationNotFound = {
  error: 'We could not find your location. Please try again.',
};

export const toPoint = ({ latitude, longitude }: Point): Point => ({ latitude, longitude });

/** The position in a server's record, where degrees may be strings; undefined if invalid. */
export function parsePoint(record: Partial<Record<keyof Point, string | number>>) {
  const [latitude, longitude] = [record.latitude, record.longitude].map((degrees) =>
    Number.parseFloat(String(degrees)),
  );
  return Math.abs(latitude) <= 90 && Math.abs(longitude) <= 180
    ? { latitude, longitude }
    : undefined;
}
