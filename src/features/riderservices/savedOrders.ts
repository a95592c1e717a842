import { currentRegcode } from '@/core/requests/pendingPayments';
import { createReducer, LOGOUT } from '@/core/store/reducers';
import { dispatch, getState } from '@/core/store/store';
import type { OrderId, PlacedOrder } from './gateway';

/** What the phone knows about an order on which the gateway and Corvane's server may disagree. */
type SavedOrder = {
  orderid: string;
  /** Who booked the order, and when. */
  member?: string;
  since?: number;
  /** The rider who is coming, although Corvane's server may have no record of the booking. */
  rider?: PlacedOrder;
  /** How far the cancellation is: sent to the gateway, confirmed by it, or also refunded. */
  cancellation?: 'asked' | 'calledOff' | 'refunded';
};

const KEEP_ORDERS = 'riderservices/types/KEEP_ORDERS';

/** Money depends on these orders, so they survive a restart and a logout. */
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

/** After a day the rider has come or never will, so the booking no longer prevents a new one. */
export const findUnrecordedRider = () =>
  all().find(
    ({ member, since = 0, rider }) =>
      rider && member === currentRegcode() && Date.now() - since < day,
  )?.rider;
