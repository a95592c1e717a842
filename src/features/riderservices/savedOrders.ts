import { currentRegcode } from '@/core/requests/pendingPayments';
import { createReducer, LOGOUT } from '@/core/store/reducers';
import { dispatch, getState } from '@/core/store/store';
import type { OrderId, PlacedOrder } from './gateway';

/** What the phone knows of an order about which the gateway and the maker's server may differ. */
type SavedOrder = {
  orderid: string;
  /** Who booked it, and when. */
  member?: string;
  since?: number;
  /** He comes, and the maker's server is not known to have his record. */
  rider?: PlacedOrder;
  /** The gateway was asked and may have called the rider off, it has done so, or the money is back, too. */
  cancellation?: 'asked' | 'calledOff' | 'refunded';
};

const KEEP_ORDERS = 'riderservices/types/KEEP_ORDERS';

/** Money hangs on these, so they outlast a restart and a logout. */
export const savedOrders = createReducer(
  { orders: [] as SavedOrder[] },
  {
    [LOGOUT]: (state) => state,
    [KEEP_ORDERS]: (_, { data }) => ({ orders: data as SavedOrder[] }),
  },
);

const all = () => getState().riderservices.orders as SavedOrder[];

const isOf = (id: OrderId) => (order: SavedOrder) => order.orderid === String(id);

export const findSavedOrder = (id: OrderId): Partial<SavedOrder> => all().find(isOf(id)) ?? {};

export function saveOrder(id: OrderId, changes: Partial<SavedOrder>) {
  const order = { ...findSavedOrder(id), ...changes, orderid: String(id) };
  const others = all().filter((each) => !isOf(id)(each));
  const open = [order, ...others].filter(({ rider, cancellation }) => rider || cancellation);
  dispatch({ type: KEEP_ORDERS, data: open.slice(0, 60) });
}

const day = 24 * 60 * 60_000;

/** By the next day he has come, or never will: then he keeps nobody from booking another. */
export const findUnrecordedRider = () =>
  all().find(
    ({ member, since = 0, rider }) =>
      rider && member === currentRegcode() && Date.now() - since < day,
  )?.rider;
