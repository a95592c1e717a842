import type { ReactElement, Ref } from 'react';

/** In degrees. */
export type Point = { latitude: number; longitude: number };

/** A middle, and how many degrees are in sight. */
export type Region = Point & { latitudeDelta: number; longitudeDelta: number };

export type Margins = { top: number; right: number; bottom: number; left: number };

export type MapMarker = {
  key: string;
  point: Point;
  /** What is drawn there; it stands on the point with its foot, unless it is `centred`. */
  element: ReactElement;
  centred?: boolean;
  title?: string;
  description?: string;
  /** Makes it draggable. */
  onDragEnd?: (point: Point) => void;
};

export type MapCamera = {
  /** Glides to a point; a region also says how near. */
  moveTo: (place: Point | Region) => void;
  fit: (points: Point[], margins: Margins) => void;
  turnNorth: () => void;
};

export type MapCanvasProps = {
  /** Where the map opens; later it moves through `ref` alone. */
  region: Region;
  markers: MapMarker[];
  route?: Point[];
  /** A browser's tiles: their address with {z}, {x} and {y}, and whom to name for them. */
  tiles: { address: string; credit: string };
  ref?: Ref<MapCamera>;
};

export const regionAround = (
  { latitude, longitude }: Point,
  latitudeDelta: number,
  longitudeDelta = latitudeDelta,
): Region => ({ latitude, longitude, latitudeDelta, longitudeDelta });

/** Why the app asks for the position, for a member who has refused before. */
export type PermissionRationale = { title: string; message: string };

/** In milliseconds: how long a fix may take, and how old one may be that the phone still has. */
export type LocationOptions = { timeout: number; maximumAge?: number };

export type PositionResult =
  { point: Point; error?: undefined } | { point?: undefined; error: string };

export const locationTimedOut = { error: 'Location request timed out.' };

export const toPoint = ({ latitude, longitude }: Point): Point => ({ latitude, longitude });

/** Where a record of the server lies, whose degrees may be texts; nothing when they are no place on earth. */
export function parsePoint(record: Partial<Record<keyof Point, string | number>>) {
  const [latitude, longitude] = [record.latitude, record.longitude].map((degrees) =>
    Number.parseFloat(String(degrees)),
  );
  return Math.abs(latitude) <= 90 && Math.abs(longitude) <= 180
    ? { latitude, longitude }
    : undefined;
}
