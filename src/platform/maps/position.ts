import * as Location from 'expo-location';
import { alert } from '../alert';
import {
  type LocationOptions,
  locationNotFound,
  type PermissionRationale,
  type Point,
  type PositionResult,
  toPoint,
} from './map';

const accuracy = Location.Accuracy.High;

const confirmRationale = ({ title, message }: PermissionRationale) =>
  new Promise<boolean>((answer) =>
    alert(title, message, [
      { text: 'Ask Me Later', onPress: () => answer(false) },
      { text: 'Cancel', onPress: () => answer(false) },
      { text: 'OK', onPress: () => answer(true) },
    ]),
  );

/** Whether the app may read the location; asks the member if necessary. Never throws. */
export async function requestLocationPermission(reason: PermissionRationale): Promise<boolean> {
  try {
    const { granted, status, canAskAgain } = await Location.getForegroundPermissionsAsync();
    if (granted) return true;
    if (status === 'denied' && canAskAgain && !(await confirmRationale(reason))) return false;
    return (await Location.requestForegroundPermissionsAsync()).granted;
  } catch {
    return false;
  }
}

async function fix(maxAge?: number) {
  const known = maxAge ? await Location.getLastKnownPositionAsync({ maxAge }) : null;
  return toPoint((known ?? (await Location.getCurrentPositionAsync({ accuracy }))).coords);
}

export const getPosition = ({ timeout, maximumAge }: LocationOptions) =>
  new Promise<PositionResult>((answer) => {
    const timer = setTimeout(() => answer(locationNotFound), timeout);
    fix(maximumAge)
      .then(
        (point) => answer({ point }),
        (error: Error) => answer({ error: error.message }),
      )
      .finally(() => clearTimeout(timer));
  });

/** Reports each new position; returns an unsubscribe function. Never asks or shows an error. */
export function watchPosition(onMove: (point: Point) => void): () => void {
  const watch = Location.watchPositionAsync(
    { accuracy, timeInterval: 5000, distanceInterval: 0, mayShowUserSettingsDialog: false },
    ({ coords }) => onMove(toPoint(coords)),
  ).catch(() => undefined);
  return () => void watch.then((started) => started?.remove());
}
