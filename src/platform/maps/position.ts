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
  new Promise<boolean>((resolve) =>
    alert(title, message, [
      { text: 'Ask Me Later', onPress: () => resolve(false) },
      { text: 'Cancel', onPress: () => resolve(false) },
      { text: 'OK', onPress: () => resolve(true) },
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

async function readPosition(maxAge?: number) {
  const known = maxAge ? await Location.getLastKnownPositionAsync({ maxAge }) : null;
  return toPoint((known ?? (await Location.getCurrentPositionAsync({ accuracy }))).coords);
}

export const getPosition = ({ timeout, maximumAge }: LocationOptions) =>
  new Promise<PositionResult>((resolve) => {
    const timer = setTimeout(() => resolve(locationNotFound), timeout);
    readPosition(maximumAge)
      .then(
        (point) => resolve({ point }),
        (error: Error) => resolve({ error: error.message }),
      )
      .finally(() => clearTimeout(timer));
  });

/** Without permission, reports nothing and shows no error. */
export function watchPosition(onMove: (point: Point) => void): () => void {
  const watch = Location.watchPositionAsync(
    { accuracy, timeInterval: 5000, distanceInterval: 0, mayShowUserSettingsDialog: false },
    ({ coords }) => onMove(toPoint(coords)),
  ).catch(() => undefined);
  return () => void watch.then((started) => started?.remove());
}
