// Expo's own twin mixes up its watches' numbers with the browser's, and then tells no position.
import { type Fix, type Patience, type Point, pointOf, type Reason, tooLate } from './map';

async function permission() {
  try {
    return (await navigator.permissions.query({ name: 'geolocation' })).state;
  } catch {
    return 'denied';
  }
}

/** A browser asks in its own words, and only when a position is wanted. */
export async function askForPosition(_: Reason): Promise<boolean> {
  const state = await permission();
  if (state !== 'prompt') return state === 'granted';
  return new Promise((answer) =>
    navigator.geolocation.getCurrentPosition(
      () => answer(true),
      (error) => answer(error.code !== error.PERMISSION_DENIED),
      { timeout: 0, maximumAge: Number.POSITIVE_INFINITY },
    ),
  );
}

export const getPosition = ({ within, maximumAge }: Patience) =>
  new Promise<Fix>((answer) =>
    navigator.geolocation.getCurrentPosition(
      ({ coords }) => answer({ point: pointOf(coords) }),
      ({ code, message, TIMEOUT }) =>
        answer(code === TIMEOUT ? tooLate : { problem: message || 'Location is not available.' }),
      { enableHighAccuracy: true, timeout: within, maximumAge },
    ),
  );

export function watchPosition(onMove: (point: Point) => void): () => void {
  const watch = permission().then((state) =>
    state === 'granted'
      ? navigator.geolocation.watchPosition(({ coords }) => onMove(pointOf(coords)), null, {
          enableHighAccuracy: true,
          maximumAge: 5000,
        })
      : undefined,
  );
  return () => void watch.then((id) => id !== undefined && navigator.geolocation.clearWatch(id));
}
