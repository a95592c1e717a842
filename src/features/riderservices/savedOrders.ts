import { currentRegcode } from '@/core/requests/pendingPayments';
import { createReducer, LOGOUT } from '@/core/store/reducers';
import { dispatch, getState } from '@/core/store/store';
import type { OrderId, PlacedOrder } from './gateway';

/** A booking that may lack a record on Corvane's server, or whose cancellation has started. */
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

const SAVE_ORDERS = 'riderservices/types/SAVE_ORDERS';

/** Money depends on these orders, so they survive a restart and a logout. */
export const savedOrders = createReducer(
  { orders: [] as SavedOrder[] },
  {
    [LOGOUT]: (state) => state,
    [SAVE_ORDERS]: (_, { data }) => ({ orders: data as SavedOrder[] }),
  },
);

const allOrders = () => getState().riderservices.orders as SavedOrder[];

const hasId = (id: OrderId) => (order: SavedOrder) => order.orderid === String(id);

export const findSavedOrder = (id: OrderId): Partial<SavedOrder> =>
  allOrders().find(hasId(id)) ?? {};

export function saveOrder(id: OrderId, changes: Partial<SavedOrder>) {
  const order = { ...findSavedOrder(id), ...changes, orderid: String(id) };
  const others = allOrders().filter((each) => !hasId(id)(each));
  const unfinished = [order, ...others].filter(({ rider, cancellation }) => rider || cancellation);
  dispatch({ type: SAVE_ORDERS, data: unfinished.slice(0, 60) });
}

const day = 24 * 60 * 60_000;

/** After a day the rider has come or never will, so the booking no longer prevents a new one. */
export const findUnrecordedRider = () =>
  allOrders().find(
    ({ member, since = 0, rider }) =>
      rider && member === currentRegcode() && Date.now() - since < day,
  )?.rider;
