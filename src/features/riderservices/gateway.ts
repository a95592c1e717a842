// The ride gateway books riders from its partners, Lalamove and Borzo.
import { recordsIn } from '@/core/api/recordsIn';
import { type Amount, isPositiveAmount, toWholeNumber } from '@/core/money';

export type CourierStop = {
  address: string;
  coordinates: { lat: string; lng: string };
  contact_person: { name: string; phone: string };
  /** Notes for the rider; only those of drop-offs are sent with the order. */
  remarks?: string;
};

type CourierItemDetails = {
  quantity: string;
  weight: string;
  categories: [string];
  handlingInstructions: [string];
};

export type Stops = { pickupLocation: CourierStop[]; dropoffData: CourierStop[] };

export type OrderId = string | number;

/** `points` has one entry for each stop, in the order in which the stops were sent. */
type Quotation = {
  order?: {
    order_id?: OrderId;
    payment_amount?: Amount;
    delivery_fee_amount?: Amount;
    vehicle_type_id?: string | number;
    matter?: string;
  };
  points?: { point_id?: string | number }[];
};

export type CourierQuotationReply = {
  status?: number;
  body?: Record<string, Quotation | undefined>;
};

export type CourierOrder = Stops & { courier: string; item: Quotation };

export const quotationBody = (
  { pickupLocation, dropoffData }: Stops,
  item: CourierItemDetails,
) => ({
  cour_provider_entity: 'Lalamove',
  action: 'Get Quotation',
  fields: {
    serviceType: 'MOTORCYCLE',
    language: 'en_PH',
    sched_type: 'now',
    location_pickup: [...pickupLocation, ...dropoffData].map(({ remarks: _, ...stop }) => stop),
    item,
    isRouteOptimized: false,
    matter: item.categories[0],
  },
});

export function orderBody({ courier, item, pickupLocation, dropoffData }: CourierOrder) {
  const { order = {}, points = [] } = item;
  const contactAt = (stop: CourierStop, index: number, remarks?: string) => ({
    stopId: points[index]?.point_id,
    name: stop.contact_person.name,
    phone: `+63${stop.contact_person.phone.slice(1)}`,
    remarks,
    address: stop.address,
    coordinates: stop.coordinates,
  });
  return {
    cour_provider_entity: courier,
    action: 'Place Order',
    fields: {
      ship_amount: order.delivery_fee_amount,
      ship_fee: 0,
      ship_insurance: 0,
      platform_fee: 8,
      vat_fee: 0,
      // The server takes whole pesos here, and as the price of a booking.
      total_amount: toWholeNumber(order.payment_amount),
      matter: order.matter || 'Documents',
      total_weight_kg: 1,
      quotationId: order.order_id ?? null,
      sender: contactAt(pickupLocation[0], 0),
      recipients: dropoffData.map((stop, index) => contactAt(stop, index + 1, stop.remarks ?? '')),
      metadata: { restaurantOrderId: '', restaurantName: '' },
    },
  };
}

type Waypoint = { address?: string | null; tracking_url?: string | null };

type PartnerResponse = {
  orderId?: OrderId;
  shareLink?: string | null;
  priceBreakdown?: { total?: Amount };
  stops?: Waypoint[];
  order?: { order_id?: OrderId; delivery_fee_amount?: Amount; points?: Waypoint[] };
};

export type PlacementReply = {
  status?: number;
  body?: Record<string, { result?: string; response?: PartnerResponse } | undefined>;
};

const partners = {
  Lalamove: {
    read: ({ orderId, shareLink, priceBreakdown, stops }: PartnerResponse) => ({
      id: orderId,
      page: shareLink,
      amount: priceBreakdown?.total,
      stops,
    }),
    cancel: (id: OrderId) => ({ action: 'Cancel Order', fields: { orderId: String(id) } }),
  },
  Borzo: {
    read: ({ order }: PartnerResponse) => ({
      id: order?.order_id,
      page: order?.points?.[0]?.tracking_url,
      amount: order?.delivery_fee_amount,
      stops: order?.points,
    }),
    cancel: (id: OrderId) => ({ action: 'Canceling an order', fields: { order_id: id } }),
  },
};

const partnerOf = (courier?: string) => (courier === 'Borzo' ? courier : 'Lalamove');

/**
 * The order that a partner has accepted, with the field names of Corvane's booking record. If the
 * partner doesn't repeat the price, the quoted one applies, which the member has confirmed.
 */
export function placedOrder(reply?: PlacementReply, quotedPrice?: Amount) {
  for (const courier of ['Lalamove', 'Borzo'] as const) {
    const { result, response } = reply?.body?.[courier] ?? {};
    const { id, page, amount, stops } = partners[courier].read(response ?? {});
    if (result !== 'success' || !id) continue;
    return {
      courier,
      orderid: id,
      trackUrl: page,
      amount: toWholeNumber(isPositiveAmount(amount) ? amount : quotedPrice),
      from: recordsIn(stops)[0]?.address,
      to: recordsIn(stops).at(-1)?.address,
    };
  }
}

export type PlacedOrder = NonNullable<ReturnType<typeof placedOrder>>;

const notBooked =
  'An issue occurred during the booking of your transaction. Please try again later!';

/** "success" without an order number is not a refusal: a rider may have been booked. */
export function placementRefusal(reply: PlacementReply) {
  const results = Object.values(reply.body ?? {}).flatMap((partner) => partner?.result ?? []);
  if (results.includes('success')) return;
  return reply.status === 204 || results.length > 0 ? { message: notBooked } : undefined;
}

export const cancellationBody = (courier: string | undefined, id: OrderId) => ({
  cour_provider_entity: partnerOf(courier),
  ...partners[partnerOf(courier)].cancel(id),
});
