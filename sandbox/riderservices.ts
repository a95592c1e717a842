/*
 * Stands in for the courier partners' gateway and keeps the members' records of their courier
 * bookings. An order takes three requests: a quotation fixes price and points, booking turns it
 * into a delivery, and courier_transaction charges the member and records it. Cancelling has two
 * sides as well: callOff changes the partner's delivery, while courier/cancelBooking refunds the
 * member and marks the record. A record holds the delivery itself, so its status and rider are
 * read anew for each list.
 */
import { isDeepStrictEqual } from 'node:util';
import { settings } from '../src/core/settings.generated.ts';
import {
  addDelivery,
  type Delivery,
  deliveryOf,
  isInReach,
  moveOn,
  nextStatus,
  type Partner,
  trackingPage,
} from './core/deliveries.ts';
import {
  anything,
  digits,
  type Kind,
  list,
  matching,
  maybe,
  mobile,
  money,
  number,
  oneOf,
  record,
  text,
  transpass,
} from './core/kinds.ts';
import { give, pay } from './core/ledger.ts';
import { type Member, perMember, sessionOf } from './core/members.ts';
import { refuse } from './core/refusal.ts';
import { action, control, gatewayPost, jsonPost, show } from './core/routes.ts';
import { outOfSync } from './core/services.ts';
import { page } from './core/whole.ts';
import { gatewayAction } from './gateway.ts';

// The ride gateway

const decline = (description: string, message: string) =>
  refuse(message, 422, { data: { description } });

/**
 * Compares strictly, without converting: exactly(1) turns down the text '1'.
 */
const exactly =
  (wanted: unknown): Kind<unknown> =>
  (value) => {
    if (value !== wanted) throw `must be ${JSON.stringify(wanted)}`;
    return value;
  };

const degrees = matching(/^-?\d+(\.\d+)?$/, 'must be degrees as text');
const place = { address: text, coordinates: record({ lat: degrees, lng: degrees }) };
const matter = oneOf('Documents', 'Personal Matters', 'Food');
const party = {
  ...place,
  stopId: text,
  name: text,
  phone: matching(/^\+639\d{9}$/, 'must be a number with +63'),
};

type Point = { point_id: string; address: string; coordinates: unknown };
/**
 * The price is in centavos. An entry stays until an order is booked with it.
 */
const quotations = new Map<string, { price: number; matter: string; points: Point[] }>();
/**
 * Goes up and never down, so an order_id isn't reused although booked quotations leave the map.
 */
let quoted = 0;

const quote = gatewayPost(
  '/api/courier/one/search',
  {
    takes: {
      cour_provider_entity: oneOf('Lalamove'),
      action: oneOf('Get Quotation'),
      fields: record({
        serviceType: oneOf('MOTORCYCLE'),
        language: oneOf('en_PH'),
        sched_type: oneOf('now'),
        location_pickup: list(
          record({ ...place, contact_person: record({ name: text, phone: mobile }) }),
        ),
        item: record({
          quantity: digits,
          weight: oneOf('LESS_THAN_3KG', 'GREATER_THAN_3KG'),
          categories: list(matter),
          handlingInstructions: list(oneOf('FRAGILE', 'KEEP_UPRIGHT', 'NO_PREF')),
        }),
        isRouteOptimized: exactly(false),
        matter,
      }),
    },
  },
  ({ body: { fields } }) => {
    const stops = fields.location_pickup;
    if (stops.length < 2) decline('Invalid stops', 'A delivery needs a pickup and a drop-off.');
    // Coordinates come as text, and the unary plus turns them into numbers for the distance check.
    if (!isInReach(stops.map(({ coordinates: { lat, lng } }) => ({ lat: +lat, lng: +lng }))))
      decline('Out of service area', 'A drop-off is too far from the pickup.');

    quoted += 1;
    const order_id = `Q${quoted}`;
    // In centavos: 10,025 plus 7,525 for each drop-off. One drop-off costs 17,550, sent as 175.5
    // pesos; two cost 25,075, sent as 250.75.
    const price = 10_025 + 7525 * (stops.length - 1);
    // The ids number the stops from 1, such as Q1-1 for the pickup. The booking has to send them
    // back as stopId.
    const points = stops.map(({ address, coordinates }, index) => ({
      point_id: `${order_id}-${index + 1}`,
      address,
      coordinates,
    }));
    quotations.set(order_id, { price, matter: fields.matter, points });
    const order = {
      order_id,
      matter: fields.matter,
      vehicle_type_id: fields.serviceType,
      payment_amount: price / 100,
      delivery_fee_amount: price / 100,
    };
    return { status: 200, body: { Lalamove: { order, points } } };
  },
);

const linkOf = (origin: string, { id }: Delivery) => `${origin}/partner/orders/${id}`;

const book = gatewayPost(
  '/api/courier/one/book',
  {
    takes: {
      cour_provider_entity: oneOf('Lalamove'),
      action: oneOf('Place Order'),
      fields: record({
        ship_amount: money,
        ship_fee: exactly(0),
        ship_insurance: exactly(0),
        platform_fee: exactly(8),
        vat_fee: exactly(0),
        total_amount: number,
        matter,
        total_weight_kg: exactly(1),
        quotationId: text,
        sender: record(party),
        recipients: list(record({ ...party, remarks: maybe(text) })),
        metadata: record({ restaurantOrderId: exactly(''), restaurantName: exactly('') }),
      }),
    },
  },
  ({ body: { fields }, origin }) => {
    // A quotation that is unknown or has already been booked is declined here.
    const { price, matter, points } =
      quotations.get(fields.quotationId) ??
      decline('Quotation expired', 'Please ask for a new price.');
    // Puts the sender before the recipients, because the pickup came first in the quotation, and
    // renames stopId so that the stops can be compared with its points.
    const stops = [fields.sender, ...fields.recipients].map(({ stopId, address, coordinates }) => ({
      point_id: stopId,
      address,
      coordinates,
    }));
    // Stops must agree in order, ids, addresses and coordinates. The two amounts use different
    // units: for a price of 17,550, ship_amount must equal 17,550 once its kind has read it, and
    // total_amount must be 175, the whole pesos.
    const ordered = [stops, fields.matter, fields.ship_amount, fields.total_amount];
    if (!isDeepStrictEqual(ordered, [points, matter, price, Math.floor(price / 100)]))
      decline('Invalid order', 'The order does not fit its quotation.');

    // Removed after the checks, so a declined order can be corrected and sent again, while a
    // booked quotation can't be used twice.
    quotations.delete(fields.quotationId);
    const addresses = stops.map(({ address }) => address);
    const delivery = addDelivery({ partner: 'Lalamove', price, addresses });
    const response = {
      orderId: delivery.id,
      shareLink: linkOf(origin, delivery),
      priceBreakdown: { total: String(price / 100), currency: 'PHP' },
      stops,
    };
    return { status: 200, body: { Lalamove: { result: 'success', response } } };
  },
);

/**
 * Works for a planned order alone. It touches the partner's delivery, not the member's record or
 * wallet; courier/cancelBooking does that part.
 */
function callOff(partner: Partner, id: unknown) {
  const delivery = deliveryOf(id, partner);
  if (delivery.status !== 'planned')
    decline('Cancellation refused', 'This order can no longer be cancelled.');
  moveOn(delivery, 'canceled');
  return { status: 200, body: { is_successful: true } };
}

gatewayAction('Lalamove', 'Cancel Order', { orderId: text }, ({ orderId }) =>
  callOff('Lalamove', orderId),
);
// Borzo's order id is a number where Lalamove's is text, so callOff takes either.
gatewayAction('Borzo', 'Canceling an order', { order_id: number }, ({ order_id }) =>
  callOff('Borzo', order_id),
);

// The maker's records of the bookings

type Booking = {
  delivery: Delivery;
  /** What it was written with; the server hands all of it back. */
  written: { amount: number } & Record<string, unknown>;
  /**
   * Once set, recordOf stops reporting 'planned', which also rules out a second refund.
   */
  isCancelled?: boolean;
};

/**
 * Newest first, because keep adds at the front; the courier control relies on this.
 */
const bookingsOf = perMember((): Booking[] => []);

const bookingOf = (member: Member, id: string) =>
  bookingsOf(member).find(({ delivery }) => delivery.id === id);

function keep(member: Member, delivery: Delivery, written: Booking['written']) {
  // written.amount is in pesos and the payment in centavos, so 175 is paid as 17,500. Paying comes
  // first: if it throws, no booking is listed.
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
  // The token must belong to a completed session of this same member. Otherwise the request is
  // refused with 410, not with a thrown text as in exactly.
  const found = sessionOf(token);
  return found?.complete && found.member === member ? found.token : refuse(outOfSync, 410);
};

const partner = oneOf('Lalamove', 'Borzo');
const caller = { dev_id: text, ip: text };

export default [
  quote,
  book,
  show('/partner/orders/:id', { open: true, takes: { status: maybe(text) } }, ({ params, body }) => {
    const delivery = deliveryOf(params.id);
    // Moves the order one step at most: a status that isn't the next one is ignored, so loading an
    // old link again changes nothing. The first test matters when an order has no next status,
    // since undefined would equal undefined.
    if (body.status && body.status === nextStatus(delivery)) moveOn(delivery, body.status);
    return page(trackingPage(delivery));
  }),

  jsonPost(
    '/v2-hotels-transaction/check-transaction-password',
    { takes: { regcode: text, transpass, amount: money } },
    ({ member, body }) => {
      // Just compares the balance; the charge is made in courier_transaction.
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
      // Comes before keep, so that sending the same order twice doesn't charge the member twice.
      if (bookingOf(member, delivery.id)) refuse('This order is recorded already.');
      // The number must carry the member's own regcode, followed by exactly six digits.
      if (!new RegExp(`^KZRCRR${member.regcode}\\d{6}$`).test(body.trackNo))
        refuse('Invalid tracking number.');
      // The charge is in whole pesos with the centavos dropped: a price of 17,550 calls for 175.
      if (body.amount !== Math.floor(delivery.price / 100)) refuse("The amount is not the order's.");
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
      // recordOf says 'planned' also when the partner has cancelled but the app has not, so the
      // refund can still follow the partner's cancellation.
      if (recordOf(booking).status !== 'planned') refuse('This booking can no longer be cancelled.');
      // Gives back the amount that keep charged, from the same written field.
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
      // The fields in `with` come last and can replace any of those above them. A different amount
      // there also changes what the member is charged.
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
      // keep has just put this booking at the front. Without the mark, recordOf would show the
      // cancelled delivery as 'planned'.
      if (status === 'canceled') bookingsOf(member)[0].isCancelled = true;
      return { orderid };
    },
  ),
  control('rider', { takes: { orderid: anything, status: text } }, ({ body }) =>
    moveOn(deliveryOf(body.orderid), body.status),
  ),
];
