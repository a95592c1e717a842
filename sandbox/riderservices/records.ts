import { settings } from '../../src/core/settings.generated.ts';
import {
  anything,
  type Kind,
  maybe,
  money,
  number,
  oneOf,
  record,
  text,
  transpass,
} from '../core/kinds.ts';
import { give, pay } from '../core/ledger.ts';
import { type Member, perMember, sessionOf } from '../core/members.ts';
import { page } from '../core/rawReply.ts';
import { refuse } from '../core/refusal.ts';
import { action, control, jsonPost, show } from '../core/routes.ts';
import { outOfSync } from '../core/services.ts';
import {
  addDelivery,
  type Delivery,
  deliveryOf,
  moveOn,
  nextStatus,
  trackingPage,
} from './deliveries.ts';
import { book, linkOf, quote } from './partners.ts';

/** The maker's record of a delivery. */
type Booking = {
  delivery: Delivery;
  /** What it was written with; the server hands all of it back. */
  written: { amount: number } & Record<string, unknown>;
  isCancelled?: boolean;
};

const bookingsOf = perMember((): Booking[] => []);

const bookingOf = (member: Member, id: string) =>
  bookingsOf(member).find(({ delivery }) => delivery.id === id);

function keep(member: Member, delivery: Delivery, written: Booking['written']) {
  pay(member, { type: 'Courier', amount: written.amount * 100 });
  const createdAt = new Date().toISOString();
  bookingsOf(member).unshift({ delivery, written: { ...written, createdAt } });
}

/** It follows the partner's progress, but hears of a cancellation from the app alone. */
const recordOf = ({ delivery: { status, rider }, written, isCancelled }: Booking) => ({
  ...written,
  status: isCancelled ? 'canceled' : status === 'canceled' ? 'planned' : status,
  courierId: rider?.id ?? null,
  courierName: rider?.name ?? null,
});

const session: Kind<string> = (token, member) => {
  const found = sessionOf(token);
  return found?.complete && found.member === member ? found.token : refuse(outOfSync, 410);
};

const partner = oneOf('Lalamove', 'Borzo');
const caller = { dev_id: text, ip: text };

export default [
  quote,
  book,
  show(
    '/partner/orders/:id',
    { open: true, takes: { status: maybe(text) } },
    ({ params, body }) => {
      const delivery = deliveryOf(params.id);
      if (body.status && body.status === nextStatus(delivery)) moveOn(delivery, body.status);
      return page(trackingPage(delivery));
    },
  ),

  jsonPost(
    '/v2-hotels-transaction/check-transaction-password',
    { takes: { regcode: text, transpass, amount: money } },
    ({ member, body }) => {
      if (member.wallets.Wallet < body.amount) refuse('Insufficient balance.');
    },
  ),
  action(
    'courier/courier_transaction',
    {
      takes: {
        ...caller,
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
      if (bookingOf(member, delivery.id)) refuse('This order is recorded already.');
      if (!new RegExp(`^KZRCRR${member.regcode}\\d{6}$`).test(body.trackNo))
        refuse('Invalid tracking number.');
      if (body.amount !== Math.floor(delivery.price / 100))
        refuse("The amount is not the order's.");
      keep(member, delivery, body);
    },
  ),
  action(
    'courier/fetch_courier_transactions',
    { takes: { dev_id: text, session: record({ session, regcode: text, fullname: text }) } },
    ({ member }) => ({ T_DATA: bookingsOf(member).map(recordOf) }),
  ),
  action(
    'courier/cancelBooking',
    { takes: { ...caller, orderid: text, status: oneOf('canceled') } },
    ({ member, body }) => {
      const booking = bookingOf(member, body.orderid) ?? refuse('No such booking.');
      if (recordOf(booking).status !== 'planned')
        refuse('This booking can no longer be cancelled.');
      give(member, { type: 'Courier Refund', amount: booking.written.amount * 100 });
      booking.isCancelled = true;
    },
  ),

  // A booking that was made earlier, with any partner and in any state.
  control(
    'courier',
    { takes: { courier: partner, status: text, with: maybe(anything) } },
    ({ member, body: { courier, status, ...body }, origin }) => {
      const addresses = ['Rizal Park, Roxas Boulevard, Manila', 'Ortigas Center, Pasig'];
      const delivery = addDelivery({ partner: courier, price: 150_000, addresses });
      const orderid = courier === 'Borzo' ? Number(delivery.id) : delivery.id;
      keep(member, delivery, {
        courier,
        orderid,
        amount: 1500,
        from: addresses[0],
        to: addresses[1],
        trackNo: `KZRCRR${member.regcode}${delivery.id.slice(-6)}`,
        trackUrl: linkOf(origin, delivery),
        ...(body.with as object),
      });
      moveOn(delivery, status);
      if (status === 'canceled') bookingsOf(member)[0].isCancelled = true;
      return { orderid };
    },
  ),
  control('rider', { takes: { orderid: anything, status: text } }, ({ body }) =>
    moveOn(deliveryOf(body.orderid), body.status),
  ),
];
