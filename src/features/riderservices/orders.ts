import type { ApiError } from '@/core/api/http';
import { recordsIn } from '@/core/api/recordsIn';
import { errorText, isRefusal, showError } from '@/core/errors';
import { isUnknown } from '@/core/requests/exchange';
import { type Outcome, run, type Step } from '@/core/requests/run';
import { selectSessionCredentials } from '@/core/session';
import { getState } from '@/core/store/store';
import { alert } from '@/platform/alert';
import {
  type CourierOrder,
  cancellationBody,
  type OrderId,
  orderBody,
  type PlacedOrder,
  placedOrder,
} from './gateway';
import { isMarked, markOrder, requests, unmarkOrder } from './requests';

/** The gateway gives its refusals a title. */
export type GatewayError = ApiError & { description?: string };

/** Its codes say nothing of the member's session. */
export const showGatewayError = (error: GatewayError) =>
  alert(error.description ?? 'Error!', errorText(error));

const newTrackNo = () =>
  `KZRCRR${selectSessionCredentials(getState()).regcode}${Math.floor(Math.random() * 888_888) + 111_111}`;

/**
 * Calls the rider off: false when he still comes, or may; nothing after a logout. A refusal after an
 * answer that was lost may mean that he was called off then, so the maker's server decides.
 */
async function withdraw(courier: string | undefined, id: OrderId, step: Step) {
  const wasAsked = isMarked(id, 'asked');
  if (!wasAsked) markOrder(id, 'asked');
  const { reply, error } = await step(requests.OrderCancel, cancellationBody(courier, id));
  if (reply) markOrder(id, 'withdrawn');
  if (!error) return reply && true;
  if (wasAsked && isRefusal(error)) return true;
  if (!wasAsked && !isUnknown(error)) unmarkOrder(id, 'asked');
  showGatewayError(error);
  return false;
}

/** Whether the maker's server has the order, although its answer was lost. */
async function isRecorded(id: OrderId, step: Step) {
  const { reply } = await step(requests.TransactionHistory);
  return recordsIn(reply?.T_DATA).some(({ orderid }) => String(orderid) === String(id));
}

/** Checks the password, places the order and records it. Without a record it calls the rider off again. */
export async function bookCourier(
  order: CourierOrder,
  transpass: string,
  step: Step,
): Promise<Outcome<PlacedOrder>> {
  const amount = order.item.order?.payment_amount;
  const check = await step(requests.checkTranspass, { transpass, amount });
  if (!check.reply) return { error: check.error };

  const placement = await step(requests.OrderPlacement, orderBody(order));
  const placed = placedOrder(placement.reply);
  if (!placed) return { error: placement.error };
  const { courier, orderid } = placed;

  const record = { ...placed, trackNo: newTrackNo(), transpass };
  const { reply, error } = await step(requests.addTransaction, record);
  if (reply) return { reply: placed };
  if (!error) return {};
  const isLost = isUnknown(error);
  if (isLost && (await isRecorded(orderid, step))) return { reply: placed };

  alert('Notice', 'Error Adding to General Reports');
  if (!isLost) markOrder(orderid, 'settled');
  const isWithdrawn = await withdraw(courier, orderid, step);
  // The rider still comes: he can be followed and called off, and nobody books a second one.
  if (isWithdrawn === false) return { reply: placed };
  if (!isWithdrawn || !isLost) return {};
  // The record may stand after all, with the money taken; a refusal says that it does not.
  const refund = await step(requests.CancelTransaction, { orderid });
  return refund.error && !isRefusal(refund.error) ? { error: refund.error } : {};
}

/** The rider first, then the record. It shows each failure; true when both are cancelled. */
export async function cancelCourier(courier: string | undefined, orderid: OrderId) {
  if (!isMarked(orderid, 'withdrawn') && !(await withdraw(courier, orderid, run))) return false;
  if (!isMarked(orderid, 'settled')) {
    const { reply, error } = await run(requests.CancelTransaction, { orderid });
    if (error) showError(error);
    if (!reply) return false;
    markOrder(orderid, 'settled');
  }
  alert('Notice', 'Transaction Cancelled');
  return true;
}
