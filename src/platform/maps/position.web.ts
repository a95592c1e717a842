// Don't use `expo-location` here: it confuses its watch ids with the browser's, and finds nothing.
import {
  type LocationOptions,
  locationNotFound,
  type PermissionRationale,
  type Point,
  type PositionResult,
  toPoint,
} from './map';

async function permission() {
  try {
    return (await navigator.permissions.query({ name: 'geolocation' })).state;
  } catch {
    return 'denied';
  }
}

/**
 * Browsers ask in their own words, and only when a position is requested. So this requests one if
 * the member has not decided yet.
 */
export async function requestLocationPermission(_: PermissionRationale): Promise<boolean> {
  const state = await permission();
  if (state !== 'prompt') return state === 'granted';
  return new Promise((resolve) =>
    navigator.geolocation.getCurrentPosition(
      () => resolve(true),
      (error) => resolve(error.code !== error.PERMISSION_DENIED),
      // With a timeout of 0, the request would fail before the browser reports a refusal.
      { timeout: 3000, maximumAge: Number.POSITIVE_INFINITY },
    ),
  );
}

/**
 * The last position of each running watch. During a watch, browsers answer no other request for the
 * position until the member moves.
 */
const watched = new Map<unknown, Point>();

export function getPosition({ timeout, maximumAge }: LocationOptions) {
  const [point] = watched.values();
  return new Promise<PositionResult>((resolve) => {
    if (point) return resolve({ point });
    navigator.geolocation.getCurrentPosition(
      ({ coords }) => resolve({ point: toPoint(coords) }),
      ({ code, message, TIMEOUT }) =>
        resolve(message && code !== TIMEOUT ? { error: message } : locationNotFound),
      { enableHighAccuracy: true, timeout, maximumAge },
    );
  });
}

export function watchPosition(onMove: (point: Point) => void): () => void {
  function report({ coords }: GeolocationPosition) {
    watched.set(report, toPoint(coords));
    onMove(toPoint(coords));
  }
  const options = { enableHighAccuracy: true, maximumAge: Number.POSITIVE_INFINITY };
  const watch = permission().then((state) =>
    state === 'granted' ? navigator.geolocation.watchPosition(report, null, options) : undefined,
  );
  return () =>
    void watch.then((id) => {
      if (id !== undefined) navigator.geolocation.clearWatch(id);
      watched.delete(report);
    });
}
