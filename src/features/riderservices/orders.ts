import type { ApiError } from '@/core/api/http';
import { recordsIn } from '@/core/api/recordsIn';
import { errorText, isRefusal, showError } from '@/core/errors';
import { currentRegcode } from '@/core/requests/pendingPayments';
import { type Outcome, run, type SendInPayment } from '@/core/requests/run';
import { isOutcomeUnknown } from '@/core/requests/sendRequest';
import { alert } from '@/platform/alert';
import {
  type CourierOrder,
  cancellationBody,
  type OrderId,
  orderBody,
  type PlacedOrder,
  placedOrder,
} from './gateway';
import { requests } from './requests';
import { findSavedOrder, findUnrecordedRider, saveOrder } from './savedOrders';

/** If the ride gateway sent a `description`, that is the alert's title. */
export const showCourierError = (error: ApiError & { description?: string }) =>
  error.description ? alert(error.description, errorText(error)) : showError(error);

const newTrackNo = () =>
  `KZRCRR${currentRegcode()}${Math.floor(Math.random() * 888_888) + 111_111}`;

/** Returns the rider if Corvane's server has a record of the booking. */
async function findRecord(rider: PlacedOrder, send: SendInPayment): Promise<Outcome<PlacedOrder>> {
  const { reply, error } = await send(requests.TransactionHistory);
  const id = String(rider.orderid);
  if (!recordsIn(reply?.T_DATA).some(({ orderid }) => String(orderid) === id)) return { error };
  saveOrder(id, { rider: undefined });
  return { reply: rider };
}

async function addRecord(
  rider: PlacedOrder,
  transpass: string,
  send: SendInPayment,
): Promise<Outcome<PlacedOrder>> {
  const record = { ...rider, trackNo: newTrackNo(), transpass };
  const { reply, error } = await send(requests.addTransaction, record);
  if (reply) return { reply: rider };
  // If the reply was lost, look for the record, which may have been saved.
  const found = isOutcomeUnknown(error) ? await findRecord(rider, send) : {};
  return found.reply ? found : { error };
}

const cancelled = 'Transaction Cancelled';

const notConfirmed =
  'The courier did not accept the cancellation. Your booking may already be cancelled, or your rider may still come. Please contact customer care.';

/**
 * Cancels the rider and returns the message for the member. The gateway cancels only once, so after
 * a lost reply its refusal may mean that the rider is already cancelled.
 */
async function cancelRider(
  courier: string | undefined,
  id: OrderId,
  send: SendInPayment,
): Promise<Outcome<string>> {
  const { cancellation } = findSavedOrder(id);
  if (cancellation === 'calledOff') return { reply: cancelled };
  saveOrder(id, { cancellation: 'asked' });
  const { reply, error } = await send(requests.OrderCancel, cancellationBody(courier, id));
  if (reply) {
    saveOrder(id, { cancellation: 'calledOff', rider: undefined });
    return { reply: cancelled };
  }
  if (cancellation && error && isRefusal(error)) {
    saveOrder(id, { rider: undefined });
    return { reply: notConfirmed };
  }
  if (error && !isOutcomeUnknown(error)) saveOrder(id, { cancellation });
  return { error };
}

/**
 * Books a rider and records the booking on Corvane's server; if the server refuses, cancels the
 * rider. If `findUnrecordedRider` finds the rider of an earlier booking, returns that one and books
 * no other. A returned rider's booking may still lack a record.
 */
export async function bookCourier(
  order: CourierOrder,
  transpass: string,
  send: SendInPayment,
): Promise<Outcome<PlacedOrder>> {
  const earlier = findUnrecordedRider();
  if (earlier) return { reply: earlier };

  const amount = order.item.order?.payment_amount;
  const check = await send(requests.checkTranspass, { transpass, amount });
  if (!check.reply) return { error: check.error };

  const placement = await send(requests.OrderPlacement, orderBody(order));
  const rider = placedOrder(placement.reply, amount);
  if (!rider) return { error: placement.error };

  const { reply, error } = await addRecord(rider, transpass, send);
  if (error && !isOutcomeUnknown(error)) {
    alert('Notice', 'Error Adding to General Reports');
    const riderCancellation = await cancelRider(rider.courier, rider.orderid, send);
    if (riderCancellation.reply) alert('Notice', riderCancellation.reply);
    if (riderCancellation.error) showCourierError(riderCancellation.error);
  }
  return { reply: reply ?? findUnrecordedRider() };
}

/**
 * Unless Corvane's server already has a record of the booking, adds one, which charges the member.
 */
export async function completeBooking(
  rider: PlacedOrder,
  transpass: string,
  send: SendInPayment,
): Promise<Outcome<PlacedOrder>> {
  const found = await findRecord(rider, send);
  if (found.reply || found.error) return found;
  const check = await send(requests.checkTranspass, { transpass, amount: rider.amount });
  if (!check.reply) return { error: check.error };
  // The member may have left the page in the meantime and then cancelled the rider.
  if (findSavedOrder(rider.orderid).cancellation)
    return { error: { message: 'This booking is being cancelled. You have not been charged.' } };
  return addRecord(rider, transpass, send);
}

/**
 * Cancels the rider, then refunds the money if Corvane's server has a record of the booking.
 * Returns the message for the member.
 */
export async function cancelCourier(
  courier: string | undefined,
  id: OrderId,
): Promise<Outcome<string>> {
  const { rider, cancellation } = findSavedOrder(id);
  if (cancellation === 'refunded') return { reply: cancelled };
  const riderCancellation = await cancelRider(courier, id, run);
  if (!riderCancellation.reply) return riderCancellation;

  const record: Outcome<unknown> = rider ? await findRecord(rider, run) : { reply: true };
  if (record.error) return { error: { message: requests.CancelTransaction.unknownOutcomeMessage } };
  if (!record.reply) return riderCancellation;

  const { reply, error } = await run(requests.CancelTransaction, { orderid: id });
  if (!reply) return { error };
  saveOrder(id, { cancellation: 'refunded' });
  return { reply: cancelled };
}
