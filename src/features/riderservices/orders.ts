import type { ApiError } from '@/core/api/http';
import { errorText, showError } from '@/core/errors';
import { run, type Step } from '@/core/requests/run';
import { selectSessionCredentials } from '@/core/session';
import { dispatch, getState } from '@/core/store/store';
import { alert } from '@/platform/alert';
import {
  type CourierOrder,
  cancellationBody,
  type OrderId,
  orderBody,
  placedOrder,
} from './gateway';
import { isWithdrawn, ORDER_WITHDRAWN, requests, unknownBooking } from './requests';

/** The gateway gives its refusals a title, and its codes say nothing of the member's session. */
export const showGatewayError = (error: ApiError & { description?: string }) =>
  alert(error.description ?? '', errorText(error));

const notBooked =
  'An issue occurred during the booking of your transaction. Please try again later!';

const newTrackNo = () =>
  `KZRCRR${selectSessionCredentials(getState()).regcode}${Math.floor(Math.random() * 888_888) + 111_111}`;

const isRefusal = ({ code }: ApiError) => code === 'API_ERROR' || code === 'E_UNAUTHORIZED';

/** Calls the rider off; true when the partner has accepted that. */
async function withdraw(courier: string | undefined, id: OrderId, step: Step) {
  const { reply, error } = await step(requests.OrderCancel, cancellationBody(courier, id));
  if (error) showGatewayError(error);
  if (!reply) return false;
  if (reply.body?.is_successful === false) {
    alert('Error!', 'The courier did not accept the cancellation, so the rider still comes.');
    return false;
  }
  dispatch({ type: ORDER_WITHDRAWN, data: id });
  return true;
}

/** Checks the password, places the order and records it. It shows each failure, and then gives nothing. */
export async function bookCourier(order: CourierOrder, transpass: string, step: Step) {
  const amount = order.item.order?.payment_amount;
  const check = await step(requests.checkTranspass, { transpass, amount });
  if (!check.reply) return void (check.error && showError(check.error));

  const placement = await step(requests.OrderPlacement, orderBody(order));
  if (!placement.reply) return void (placement.error && showGatewayError(placement.error));
  const placed = placedOrder(placement.reply, order.courier);
  if (!placed) return void alert('Error!', notBooked);
  const { courier, orderid } = placed;
  if (orderid === undefined) return void showError(unknownBooking);

  const record = await step(requests.addTransaction, {
    ...placed,
    trackNo: newTrackNo(),
    transpass,
  });
  if (!record.error) return record.reply && { ...placed, orderid };

  alert('Notice', 'Error Adding to General Reports');
  if (!(await withdraw(courier, orderid, step)) || isRefusal(record.error)) return;
  // The record may stand, with the money taken; a refusal here says that it does not.
  const { error } = await step(requests.CancelTransaction, { orderid });
  if (error && !isRefusal(error)) showError(error);
}

/** The rider first, then the record. It shows each failure; true when both are cancelled. */
export async function cancelCourier(courier: string | undefined, orderid: OrderId) {
  if (!isWithdrawn(orderid) && !(await withdraw(courier, orderid, run))) return false;
  const { reply, error } = await run(requests.CancelTransaction, { orderid });
  if (error) showError(error);
  if (reply) alert('Notice', 'Transaction Cancelled');
  return Boolean(reply);
}
