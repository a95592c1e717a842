// The courier partners: Lalamove takes new orders, Borzo only cancels earlier ones.
import { isDeepStrictEqual } from 'node:util';
import { refuse } from '../core/refusal.ts';
import { gatewayPost } from '../core/routes.ts';
import {
  digits,
  exactly,
  list,
  matching,
  mobile,
  money,
  number,
  object,
  oneOf,
  optional,
  text,
} from '../core/validators.ts';
import { gatewayAction } from '../shared/gateway.ts';
import {
  addDelivery,
  type Delivery,
  deliveryOf,
  isInReach,
  type Partner,
  setDeliveryStatus,
} from './deliveries.ts';

/**
 * Answers with status 422 and carries the short description under data, beside the longer message.
 * Callers use it after `??` and as a bare statement, so the code below them relies on it never
 * returning.
 */
const refuseOrder = (description: string, message: string) =>
  refuse(message, 422, { data: { description } });

const degrees = matching(/^-?\d+(\.\d+)?$/, 'must be degrees as text');
const place = { address: text, coordinates: object({ lat: degrees, lng: degrees }) };
const matter = oneOf('Documents', 'Personal Matters', 'Food');
const party = {
  ...place,
  stopId: text,
  name: text,
  phone: matching(/^\+639\d{9}$/, 'must be a mobile number with +63'),
};

type Point = { point_id: string; address: string; coordinates: unknown };
/**
 * Links the two routes: quote stores an entry under its order_id, and book reads it back through
 * quotationId. An entry stays until an order is placed with it.
 */
const quotations = new Map<string, { price: number; matter: string; points: Point[] }>();
let quoteCount = 0;

export const quote = gatewayPost(
  '/api/courier/one/search',
  {
    schema: {
      cour_provider_entity: oneOf('Lalamove'),
      action: oneOf('Get Quotation'),
      fields: object({
        serviceType: oneOf('MOTORCYCLE'),
        language: oneOf('en_PH'),
        sched_type: oneOf('now'),
        location_pickup: list(
          object({ ...place, contact_person: object({ name: text, phone: mobile }) }),
        ),
        item: object({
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
    if (stops.length < 2) refuseOrder('Invalid stops', 'A delivery needs a pickup and a drop-off.');
    // The coordinates stay text in the quotation, and only this check turns them into numbers. The
    // degrees pattern has already ruled out text that would become NaN.
    if (!isInReach(stops.map(({ coordinates: { lat, lng } }) => ({ lat: +lat, lng: +lng }))))
      refuseOrder('Out of service area', 'A drop-off is too far from the pickup.');

    quoteCount += 1;
    const order_id = `Q${quoteCount}`;
    // In centavos: a base of 100.25 plus 75.25 for each stop after the pickup. Two stops cost
    // 17_550, or 175.50 pesos, and three cost 25_075.
    const price = 10_025 + 7525 * (stops.length - 1);
    // Point ids count from 1 in the order of the stops, such as Q1-1 for the pickup and Q1-2 for
    // the first drop-off. An order must send them back as its stopId values.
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

export const linkOf = (origin: string, { id }: Delivery) => `${origin}/partner/orders/${id}`;

export const book = gatewayPost(
  '/api/courier/one/book',
  {
    schema: {
      cour_provider_entity: oneOf('Lalamove'),
      action: oneOf('Place Order'),
      fields: object({
        ship_amount: money,
        ship_fee: exactly(0),
        ship_insurance: exactly(0),
        platform_fee: exactly(8),
        vat_fee: exactly(0),
        total_amount: number,
        matter,
        total_weight_kg: exactly(1),
        quotationId: text,
        sender: object(party),
        recipients: list(object({ ...party, remarks: optional(text) })),
        metadata: object({ restaurantOrderId: exactly(''), restaurantName: exactly('') }),
      }),
    },
  },
  ({ body: { fields }, origin }) => {
    // An id that was never quoted and one that has already been booked both end here, as neither
    // is in the map.
    const { price, matter, points } =
      quotations.get(fields.quotationId) ??
      refuseOrder('Quotation expired', 'Please get a new price.');
    // Rebuilds the stops in the shape and order of the stored points, with the sender first.
    // Names, phones and remarks are left out because the quotation has none, and extra keys would
    // make the comparison fail.
    const stops = [fields.sender, ...fields.recipients].map(({ stopId, address, coordinates }) => ({
      point_id: stopId,
      address,
      coordinates,
    }));
    const ordered = [stops, fields.matter, fields.ship_amount, fields.total_amount];
    // One deep comparison covers stops, matter and both amounts. For a price of 17_550, the
    // validated ship_amount must be 17_550, while total_amount must be 175, in whole pesos rounded
    // down.
    if (!isDeepStrictEqual(ordered, [points, matter, price, Math.floor(price / 100)]))
      refuseOrder('Invalid order', 'The order does not match its quotation.');

    // Removed only once the order has matched, so a refused order can be corrected and sent again,
    // but a quotation gives no more than one delivery.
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
 * Serves both partners. The id is unknown because Lalamove sends text and Borzo a number. Only a
 * planned delivery can be cancelled, so a repeated request is refused: the first one has already
 * set the status to "canceled".
 */
function cancelOrder(partner: Partner, id: unknown) {
  const delivery = deliveryOf(id, partner);
  if (delivery.status !== 'planned')
    refuseOrder('Cancellation refused', 'This order can no longer be cancelled.');
  setDeliveryStatus(delivery, 'canceled');
  return { status: 200, body: { is_successful: true } };
}

gatewayAction('Lalamove', 'Cancel Order', { orderId: text }, ({ orderId }) =>
  cancelOrder('Lalamove', orderId),
);
gatewayAction('Borzo', 'Canceling an order', { order_id: number }, ({ order_id }) =>
  cancelOrder('Borzo', order_id),
);
