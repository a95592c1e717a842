/*
 * Keeps each member's courier bookings next to the partner deliveries they pay for. The
 * courier_transaction route checks the app's order against the delivery, debits the wallet and
 * stores the fields as sent. Fetching joins those fields with the delivery's current status and
 * rider. A cancellation has two sides: the partner's changes the delivery, and cancelBooking
 * refunds the member and marks the booking. The test controls at the end create bookings and
 * change deliveries directly.
 */
import { settings } from '../../src/core/settings.generated.ts';
import { credit, debit } from '../core/ledger.ts';
import { type Member, perMember, sessionOf } from '../core/members.ts';
import { pageReply } from '../core/rawReply.ts';
import { refuse } from '../core/refusal.ts';
import { action, jsonPost, testControl, webGet } from '../core/routes.ts';
import { outOfSync } from '../core/services.ts';
import {
  anything,
  money,
  number,
  object,
  oneOf,
  optional,
  text,
  transpass,
  type Validator,
} from '../core/validators.ts';
import {
  addDelivery,
  type Delivery,
  deliveryOf,
  nextStatus,
  setDeliveryStatus,
  trackingPage,
} from './deliveries.ts';
import { book, linkOf, quote } from './partners.ts';

type Booking = {
  /**
   * Held as a reference, because recordOf reads status and rider from it at every fetch, long
   * after the booking was made.
   */
  delivery: Delivery;
  /** What the app sent when it booked, and `createdAt`. */
  sentFields: { amount: number } & Record<string, unknown>;
  /**
   * The app's side of a cancellation, kept apart from delivery.status, which holds the partner's
   * side.
   */
  isCancelled?: boolean;
};

const bookingsOf = perMember((): Booking[] => []);

const bookingOf = (member: Member, id: string) =>
  bookingsOf(member).find(({ delivery }) => delivery.id === id);

function addBooking(member: Member, delivery: Delivery, written: Booking['sentFields']) {
  // The app sends pesos and the ledger counts centavos, so 175 becomes 17_500. The debit comes
  // first: if it throws, no booking is stored.
  debit(member, { type: 'Courier', amount: written.amount * 100 });
  const createdAt = new Date().toISOString();
  // The newest booking goes to the front, which the courier test control relies on when it reads
  // index 0. createdAt comes after the spread, so it replaces a value of that name in the sent
  // fields.
  bookingsOf(member).unshift({ delivery, sentFields: { ...written, createdAt } });
}

/** If the courier partner has cancelled, the status is "planned" until the app cancels, too. */
const recordOf = ({ delivery: { status, rider }, sentFields, isCancelled }: Booking) => ({
  ...sentFields,
  status: isCancelled ? 'canceled' : status === 'canceled' ? 'planned' : status,
  courierId: rider?.id ?? null,
  courierName: rider?.name ?? null,
});

/**
 * A token passes only if its session is complete and belongs to the member making the request.
 * Everything else gets the same 410 reply.
 */
const session: Validator<string> = (token, member) => {
  const found = sessionOf(token);
  return found?.complete && found.member === member ? found.token : refuse(outOfSync, 410);
};

const partner = oneOf('Lalamove', 'Borzo');
const callerFields = { dev_id: text, ip: text };

export default [
  quote,
  book,
  webGet(
    '/partner/orders/:id',
    { isPublic: true, schema: { status: optional(text) } },
    ({ params, body }) => {
      const delivery = deliveryOf(params.id);
      // The page can move a delivery one step forward only. Any other status in the address is
      // ignored, and the page is shown as it stands.
      if (body.status && body.status === nextStatus(delivery))
        setDeliveryStatus(delivery, body.status);
      return pageReply(trackingPage(delivery));
    },
  ),

  jsonPost(
    '/v2-hotels-transaction/check-transaction-password',
    { schema: { regcode: text, transpass, amount: money } },
    ({ member, body }) => {
      // Compares centavos with centavos, and an amount equal to the balance passes. Nothing is
      // debited or reserved here.
      if (member.wallets.Wallet < body.amount) refuse('Insufficient balance.');
    },
  ),
  action(
    'courier/courier_transaction',
    {
      schema: {
        ...callerFields,
        session,
        status: oneOf('planned'),
        trackNo: text,
        amount: number,
        from: text,
        to: text,
        trackUrl: text,
        auth: oneOf(settings.courierAuth),
        transpass,
        orderid: text,
        courier: partner,
      },
    },
    ({ member, body }) => {
      const delivery = deliveryOf(body.orderid, body.courier);
      // Without this check, a repeated request would debit the member a second time for the same
      // delivery.
      if (bookingOf(member, delivery.id)) refuse('This order has already been recorded.');
      if (!new RegExp(`^KZRCRR${member.regcode}\\d{6}$`).test(body.trackNo))
        refuse('Invalid tracking number.');
      // The app records whole pesos: for a price of 17_550 it must send 175. That rounded amount
      // is also what is debited and later refunded.
      if (body.amount !== Math.floor(delivery.price / 100))
        refuse('amount does not match the order.');
      addBooking(member, delivery, body);
    },
  ),
  action(
    'courier/fetch_courier_transactions',
    { schema: { dev_id: text, session: object({ session, regcode: text, fullname: text }) } },
    ({ member }) => ({ T_DATA: bookingsOf(member).map(recordOf) }),
  ),
  action(
    'courier/cancelBooking',
    { schema: { ...callerFields, orderid: text, status: oneOf('canceled') } },
    ({ member, body }) => {
      const booking = bookingOf(member, body.orderid) ?? refuse('Booking not found.');
      // Tests the status the app sees, not the delivery's own. A booking the partner has cancelled
      // still counts as planned here, so its refund remains possible, while one already cancelled
      // by the app is refused and cannot be refunded twice.
      if (recordOf(booking).status !== 'planned')
        refuse('This booking can no longer be cancelled.');
      credit(member, { type: 'Courier Refund', amount: booking.sentFields.amount * 100 });
      booking.isCancelled = true;
    },
  ),

  // Adds an earlier booking, with any partner and in any state.
  testControl(
    'courier',
    { schema: { courier: partner, status: text, with: optional(anything) } },
    ({ member, body: { courier, status, ...body }, origin }) => {
      const addresses = ['Rizal Park, Roxas Boulevard, Manila', 'Ortigas Center, Pasig'];
      const delivery = addDelivery({ partner: courier, price: 150_000, addresses });
      // Borzo's order ids are numbers in the app's requests, and Lalamove's are text.
      const orderid = courier === 'Borzo' ? Number(delivery.id) : delivery.id;
      // The fields in `with` are spread last and can replace any default, including the amount
      // that addBooking debits. The default of 1500 pesos equals the delivery price of 150_000
      // centavos.
      addBooking(member, delivery, {
        courier,
        orderid,
        amount: 1500,
        from: addresses[0],
        to: addresses[1],
        trackNo: `KZRCRR${member.regcode}${delivery.id.slice(-6)}`,
        trackUrl: linkOf(origin, delivery),
        ...(body.with as object),
      });
      setDeliveryStatus(delivery, status);
      // The delivery's status alone would show as "planned" in recordOf, so the booking just added
      // at index 0 is marked as well.
      if (status === 'canceled') bookingsOf(member)[0].isCancelled = true;
      return { orderid };
    },
  ),
  testControl('rider', { schema: { orderid: anything, status: text } }, ({ body }) =>
    setDeliveryStatus(deliveryOf(body.orderid), body.status),
  ),
];
