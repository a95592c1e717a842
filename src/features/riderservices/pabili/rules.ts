import { type DateLike, toIsoDay } from '@/core/dates';
import type { Point } from '@/platform/maps/map';
import type { VehicleOption } from '../vehicles';

/** A stop on the order page; the first is the pickup, the last the drop-off. */
export type StopEntry = { address: string; point?: Point; name?: string; mobile?: string };

export type PriceKeys = {
  selectVehicle: VehicleOption;
  /** Driving distance over all stops, in metres. */
  getDistance?: number;
  setAddressStop: StopEntry[];
  setCashHandlingEnable: boolean;
  setPurchaseEnable: boolean;
};

/** Without a driving distance, the fare and the total are NaN, which `orZero` shows as 0. */
export function getComputation(keys: PriceKeys) {
  const { selectVehicle: vehicle, getDistance = Number.NaN, setAddressStop: stops } = keys;
  const totalKm = (getDistance / 1000).toFixed(1);
  const stopCharge = Math.max(stops.length - 2, 0) * vehicle.perStop;
  const standardFare = Math.round(stopCharge + Number(totalKm) * vehicle.perKm + vehicle.basePrice);
  const cashHandlingFee = keys.setCashHandlingEnable ? vehicle.cashHandlingPrice : 0;
  const purchaseServiceFee = keys.setPurchaseEnable ? vehicle.purchaseServicePrice : 0;
  const totalPrice = Math.round(standardFare + cashHandlingFee + purchaseServiceFee).toFixed(2);
  return { totalKm, standardFare, cashHandlingFee, purchaseServiceFee, totalPrice };
}

export const orZero = (figure: string | number) =>
  Number.isNaN(Number(figure)) ? '0' : String(figure);

export function getLabel(index: number, stops: StopEntry[]) {
  if (index === 0) return 'Pickup Location';
  return index === stops.length - 1 ? 'Drop Off Location' : 'Add Stop';
}

/** Makes the place the new drop-off. The old one becomes a stop on the way, unless it was empty. */
export function addStop([pickup = { address: '' }, ...rest]: StopEntry[], stop: StopEntry) {
  return [pickup, ...(rest.at(-1)?.address ? rest : rest.slice(0, -1)), stop];
}

/**
 * A pickup can be from an hour to a month ahead. If the next month lacks this day, the limit is in
 * the month after.
 */
export function pickupLimits(now: Date) {
  const maximumDate = new Date(now);
  maximumDate.setMonth(now.getMonth() + 1);
  return { minimumDate: new Date(now.getTime() + 3_600_000), maximumDate };
}

export const pickupPattern = 'DD MMMM YYYY, hh:mm A';

export function dayPattern(time: DateLike, now: Date) {
  const tomorrow = new Date(now.getFullYear(), now.getMonth(), now.getDate() + 1);
  const dayNames = { [toIsoDay(now)]: 'Today', [toIsoDay(tomorrow)]: 'Tomorrow' };
  return `${dayNames[toIsoDay(time)] ?? 'dddd'}, ${pickupPattern}`;
}

type PurchaseItem = { name?: string; quantity?: string };
export type PabiliPurchase = { TotalEstimated: string; PurchaseItem: PurchaseItem[] };
export type PurchaseMessages = { items: PurchaseItem[]; total?: string };

export type PurchaseAction =
  | { type: 'add' }
  | { type: 'remove'; index: number }
  | { type: 'update'; index: number; data: PurchaseItem };

export function reducer(list: PurchaseItem[], action: PurchaseAction): PurchaseItem[] {
  if (action.type === 'add') return [...list, {}];
  if (action.type === 'remove') return list.filter((_, index) => index !== action.index);
  return list.map((item, index) => (index === action.index ? { ...item, ...action.data } : item));
}

export function purchaseMessages(purchase: PabiliPurchase): PurchaseMessages | undefined {
  const missing = (text?: string) => (text ? undefined : 'This field is required');
  const items = purchase.PurchaseItem.map(({ name, quantity }) => ({
    name: missing(name),
    quantity: missing(quantity),
  }));
  const total = purchase.TotalEstimated ? undefined : 'This field is required.';
  if (total || items.some(({ name, quantity }) => name || quantity)) return { items, total };
}
