import type { ActionReply } from '@/core/api/actionApi';
import { recordsIn } from '@/core/api/recordsIn';
import { action, gatewayPost, jsonPost } from '@/core/requests/senders';
import { defineRequests, payment, query, request, type Sender } from '@/core/requests/table';
import { selectSessionCredentials } from '@/core/session';
import { settings } from '@/core/settings.generated';
import { defineFields, joinReducers, LOGOUT } from '@/core/store/reducers';
import { getState } from '@/core/store/store';
import type { CourierQuotationReply, OrderId, PlacedOrder, PlacementReply } from './gateway';

/** A booking as the maker's server keeps it. */
export type CourierTransactionRecord = {
  orderid: OrderId;
  courier?: string;
  trackNo?: string;
  trackUrl?: string;
  status?: string;
  amount?: string | number;
  from?: string;
  to?: string;
  courierId?: string | number;
  courierName?: string;
  createdAt?: string;
};

type History = { T_DATA?: CourierTransactionRecord[] };

type GatewayActionBody = { cour_provider_entity: string; action: string; fields: object };

const gateway = <Reply>(path: string) =>
  gatewayPost(path) as unknown as Sender<GatewayActionBody, Reply>;

const details = gateway<object>('/api/gateway/action');
const records = action<{ session: object }, History>('courier/fetch_courier_transactions');

/** The server hands back all that a record was written with. */
function withoutSecrets({ code, data }: ActionReply<{ T_DATA?: Record<string, unknown>[] }>) {
  const T_DATA = recordsIn(data.T_DATA).map(
    ({ transpass: _, auth: __, session: ___, ...record }) => record,
  );
  return { data: { code, data: { T_DATA } } };
}

export const unknownBooking =
  'No answer came, so a rider may have been booked. Before you book again, look for it in "Courier History"; if it is not there, please ask customer care.';

const { reducer, requests } = defineRequests('riderservices', {
  OrderPriceCalculation: query({
    key: 'OrderPriceCalculationResponse',
    type: 'ORDER_PRICE_CALCULATION',
    forgets: true,
    send: gateway<CourierQuotationReply>('/api/courier/one/search'),
  }),
  OrderPlacement: payment({
    key: 'OrderPlacementResponse',
    type: 'ORDER_PLACEMENT',
    forgets: true,
    unsure: unknownBooking,
    send: gateway<PlacementReply>('/api/courier/one/book'),
  }),
  addTransaction: payment({
    key: 'addTransactionResponse',
    type: 'ADD_TRANSACTION',
    forgets: true,
    unsure: unknownBooking,
    send: action<PlacedOrder & { trackNo: string; transpass: string }, object>(
      'courier/courier_transaction',
      { adds: ['session', 'ip'], always: { status: 'planned', auth: settings.courierAuth } },
    ),
  }),
  TransactionHistory: query<undefined, History>({
    key: 'TransactionHistoryResponse',
    type: 'TRANSACTION_HISTORY',
    keeps: true,
    tells: withoutSecrets,
    send: {
      ...records,
      send() {
        const { session, regcode, fullname } = selectSessionCredentials(getState());
        return records.send({ session: { session, regcode, fullname } });
      },
    },
  }),
  checkTranspass: request({
    key: 'checkTranspassResponse',
    type: 'CHECK_TRANSPASS',
    forgets: true,
    // An answer that cannot be read is no yes.
    unsure: 'Your password could not be checked, so nothing was booked. Please try again.',
    send: jsonPost<{ transpass: string; amount?: string | number }, unknown>(
      '/v2-hotels-transaction/check-transaction-password',
      { adds: ['regcode'] },
    ),
  }),
  OrderCancel: request({
    key: 'OrderCancelResponse',
    type: 'CANCEL_ORDER',
    forgets: true,
    unsure: 'No answer came, so the rider may still come. Please look at the tracking page.',
    send: gateway<{ message?: string; body?: { is_successful?: boolean } }>('/api/gateway/action'),
  }),
  CancelTransaction: payment({
    key: 'CancelTransactionResponse',
    type: 'CANCEL_TRANSACTION',
    forgets: true,
    unsure:
      'The rider is cancelled, but no answer came about your money. If "Courier History" still shows the booking as waiting, cancel it there.',
    send: action<{ orderid: OrderId }, object>('courier/cancelBooking', {
      adds: ['ip'],
      always: { status: 'canceled' },
    }),
  }),
  LalamoveCheckStatus: query({
    key: 'LalamoveCheckStatus',
    type: 'LALAMOVE_CHECK_STATUS',
    forgets: true,
    send: {
      ...details,
      send: ({ courier, orderId }: { courier: string; orderId: OrderId }) =>
        details.send({
          cour_provider_entity: courier,
          action: 'Order Details',
          fields: { orderId },
        }),
    },
  }),
});

export { requests };

export const ORDER_WITHDRAWN = 'riderservices/types/ORDER_WITHDRAWN';

/**
 * The last orders that the gateway has cancelled. It refuses to do so twice, so where only the record
 * failed, the money comes back only if this outlasts a restart and a logout.
 */
const withdrawn = defineFields(
  { withdrawn: [] as string[] },
  {
    [LOGOUT]: (state) => state,
    [ORDER_WITHDRAWN]: (state, { data }) => ({
      withdrawn: [String(data), ...state.withdrawn].slice(0, 20),
    }),
  },
);

export const isWithdrawn = (id: OrderId) =>
  (getState().riderservices.withdrawn as string[]).includes(String(id));

export const riderservices = joinReducers(reducer, withdrawn);
