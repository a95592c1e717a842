import type { ActionReply } from '@/core/api/actionApi';
import { recordsIn } from '@/core/api/recordsIn';
import { errorIn } from '@/core/requests/checkReply';
import { currentRegcode } from '@/core/requests/pendingPayments';
import { action, gatewayPost, jsonPost } from '@/core/requests/senders';
import { defineRequests, payment, query, request } from '@/core/requests/table';
import { selectSessionCredentials } from '@/core/session';
import { settings } from '@/core/settings.generated';
import { joinReducers } from '@/core/store/reducers';
import { getState } from '@/core/store/store';
import {
  type CourierQuotationReply,
  type OrderId,
  type orderBody,
  type PlacedOrder,
  type PlacementReply,
  placedOrder,
  placementRefusal,
} from './gateway';
import { savedOrders, saveOrder } from './savedOrders';

/** A booking as recorded on Corvane's server. */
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

const gateway = <Reply>(...args: Parameters<typeof gatewayPost<GatewayActionBody, Reply>>) =>
  gatewayPost<GatewayActionBody, Reply>(...args);

type CancellationReply = { status?: number; body?: { is_successful?: boolean } };

const notCancelled = { message: 'The courier did not accept the cancellation.' };

const details = gateway('/api/gateway/action');
const records = action<{ session: object }, History>('courier/fetch_courier_transactions');

/** The server returns all fields that a record was saved with, including the password. */
function withoutSecrets({ code, data }: ActionReply<{ T_DATA?: Record<string, unknown>[] }>) {
  const T_DATA = recordsIn(data.T_DATA).map(
    ({ transpass: _, auth: __, session: ___, ...record }) => record,
  );
  return { data: { code, data: { T_DATA } } };
}

const booking = gatewayPost<ReturnType<typeof orderBody>, PlacementReply>(
  '/api/courier/one/book',
  placementRefusal,
);

const newRecord = action<PlacedOrder & { trackNo: string; transpass: string }, object>(
  'courier/courier_transaction',
  { autoFields: ['session', 'ip'], fixedFields: { status: 'planned', auth: settings.courierAuth } },
);

export const courierBooking = (id: OrderId) => `Courier booking ${id}`;

const { reducer, requests } = defineRequests('riderservices', {
  OrderPriceCalculation: query({
    key: 'OrderPriceCalculationResponse',
    type: 'ORDER_PRICE_CALCULATION',
    clearOnStart: true,
    send: gateway<CourierQuotationReply>('/api/courier/one/search'),
  }),
  OrderPlacement: payment({
    key: 'OrderPlacementResponse',
    type: 'ORDER_PLACEMENT',
    clearOnStart: true,
    keepNulls: true,
    unknownOutcomeMessage:
      'We did not get a clear response, so a rider may have been booked. Please contact customer care before you book again.',
    successMessage: () =>
      'Your rider is booked. If the booking is not in "Courier History", open "Courier" to complete or cancel it.',
    send: {
      ...booking,
      requiredInReply: (reply) => placedOrder(reply),
      /**
       * Saves the rider on the phone until the booking is recorded or cancelled, even if the member
       * has left the page.
       */
      async send(order) {
        const member = currentRegcode();
        const reply = await booking.send(order);
        const rider = placedOrder(booking.read(reply), order.fields.total_amount);
        if (rider) saveOrder(rider.orderid, { member, since: Date.now(), rider });
        return reply;
      },
    },
  }),
  addTransaction: payment({
    key: 'addTransactionResponse',
    type: 'ADD_TRANSACTION',
    clearOnStart: true,
    unknownOutcomeMessage:
      'We did not get a clear response, so your booking may not be complete. Open "Courier" to complete or cancel it.',
    successMessage: () => 'Your rider is booked. You can check the status in "Courier History".',
    send: {
      ...newRecord,
      async send(record) {
        const reply = await newRecord.send(record);
        if (!errorIn(newRecord.read(reply), newRecord, 'payment'))
          saveOrder(record.orderid, { rider: undefined });
        return reply;
      },
    },
  }),
  TransactionHistory: query<undefined, History>({
    key: 'TransactionHistoryResponse',
    type: 'TRANSACTION_HISTORY',
    keepOnError: true,
    successAction: withoutSecrets,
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
    clearOnStart: true,
    send: {
      ...jsonPost<{ transpass: string; amount?: string | number }, unknown>(
        '/v2-hotels-transaction/check-transaction-password',
        { autoFields: ['regcode'] },
      ),
      isSuccessWithoutCode: ({ message }) => message,
    },
  }),
  OrderCancel: request({
    key: 'OrderCancelResponse',
    type: 'CANCEL_ORDER',
    clearOnStart: true,
    unknownOutcomeMessage:
      'We did not get a clear response, so your rider may still come. Please cancel again.',
    lockKey: ({ fields }) => fields,
    send: {
      ...gateway<CancellationReply>('/api/gateway/action', ({ body }) =>
        body?.is_successful === false ? notCancelled : undefined,
      ),
      isSuccessWithoutCode: ({ body, status }) => body || status,
    },
  }),
  CancelTransaction: payment({
    key: 'CancelTransactionResponse',
    type: 'CANCEL_TRANSACTION',
    clearOnStart: true,
    unknownOutcomeMessage:
      'We did not get a clear response, so your refund is not confirmed. If "Courier History" still shows that you are waiting for a rider, please cancel the booking there.',
    description: ({ orderid }) => courierBooking(orderid),
    successMessage: () => 'Your courier booking was cancelled.',
    // Several bookings can be cancelled at the same time.
    lockKey: ({ orderid }) => String(orderid),
    send: action<{ orderid: OrderId }, object>('courier/cancelBooking', {
      autoFields: ['ip'],
      fixedFields: { status: 'canceled' },
    }),
  }),
  // No screen sends this request yet.
  LalamoveCheckStatus: query({
    key: 'LalamoveCheckStatus',
    type: 'LALAMOVE_CHECK_STATUS',
    clearOnStart: true,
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

export const riderservices = joinReducers(reducer, savedOrders);
