import {
  createContext,
  type Dispatch,
  type PropsWithChildren,
  type SetStateAction,
  useContext,
  useEffect,
  useState,
} from 'react';
import { findDrivingRoute } from '@/shared/places/lookups';
import { motorcycle } from '../vehicles';
import type { PriceKeys, StopEntry } from './rules';

type PabiliBookingKeys = PriceKeys & {
  isGettingDirection: boolean;
  isSurchargeLoading: boolean;
  surcharge: object;
};

export const newBooking: PabiliBookingKeys = {
  selectVehicle: motorcycle,
  setAddressStop: [{ address: '' }, { address: '' }],
  setCashHandlingEnable: false,
  setPurchaseEnable: false,
  isGettingDirection: false,
  isSurchargeLoading: false,
  surcharge: {},
};

const Booking = createContext<[PabiliBookingKeys, Dispatch<SetStateAction<PabiliBookingKeys>>]>([
  newBooking,
  () => {},
]);

/** Driving distance over all stops in metres; undefined if a place or a route is missing. */
async function getDirection(stops: StopEntry[]) {
  const points = stops.flatMap(({ point }) => point ?? []);
  if (points.length < Math.max(stops.length, 2)) return undefined;
  const legs = await Promise.all(
    points.slice(1).map((to, index) => findDrivingRoute(points[index], to)),
  );
  return legs.every(Boolean) ? legs.reduce((sum, leg) => sum + (leg?.metres ?? 0), 0) : undefined;
}

/**
 * Keeps the vehicle, stops and extra services chosen on `PabiliOrder`, to calculate the prices.
 * They are neither saved nor used to book a rider.
 */
export function BookingProvider({ children }: PropsWithChildren) {
  const [keys, setKeys] = useState(newBooking);
  const stops = keys.setAddressStop;
  useEffect(() => {
    let isLast = true;
    setKeys((before) => ({ ...before, getDistance: undefined, isGettingDirection: true }));
    getDirection(stops).then((getDistance) => {
      if (isLast) setKeys((before) => ({ ...before, getDistance, isGettingDirection: false }));
    });
    return () => {
      isLast = false;
    };
  }, [stops]);
  return <Booking value={[keys, setKeys]}>{children}</Booking>;
}

export function useBooking() {
  const [keys, setKeys] = useContext(Booking);
  return {
    keys,
    setKeys,
    set: (changes: Partial<PriceKeys>) => setKeys((before) => ({ ...before, ...changes })),
    changeStops: (change: (stops: StopEntry[]) => StopEntry[]) =>
      setKeys((before) => ({ ...before, setAddressStop: change(before.setAddressStop) })),
  };
}
