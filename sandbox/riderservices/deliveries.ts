/*
 * Holds the courier partners' orders in memory and draws the page on which an order is followed.
 * addDelivery creates an order as planned, deliveryOf finds it again, and setDeliveryStatus
 * changes that same stored object. The states table links each known status to its headline and
 * next step, and both nextStatus and trackingPage read it, so the page's button offers the step
 * that nextStatus names.
 */
import { metresBetween, type Spot } from '../core/places.ts';
import { refuse } from '../core/refusal.ts';

export type Partner = 'Lalamove' | 'Borzo';

/** An order as the courier partner stores it. */
export type Delivery = {
  id: string;
  partner: Partner;
  price: number;
  addresses: string[];
  status: string;
  rider?: { id: number; name: string };
};

const deliveries = new Map<string, Delivery>();

export function addDelivery(order: Pick<Delivery, 'partner' | 'price' | 'addresses'>) {
  // Ids count up from 70000001 by the size of the map, so they stay unique as long as no order is
  // removed.
  const delivery: Delivery = {
    ...order,
    id: String(70_000_001 + deliveries.size),
    status: 'planned',
  };
  deliveries.set(delivery.id, delivery);
  return delivery;
}

export function deliveryOf(id: unknown, partner?: Partner) {
  // Ids are stored as text, so the number 70000001 and the text '70000001' find the same order.
  // Without a partner, any partner's order will do; with the wrong one, the order counts as not
  // found.
  const delivery = deliveries.get(String(id));
  const isOfPartner = delivery && delivery.partner === (partner ?? delivery.partner);
  return isOfPartner
    ? delivery
    : refuse('Order not found.', 422, { data: { description: 'Order' } });
}

export function setDeliveryStatus(delivery: Delivery, status: string) {
  delivery.status = status;
  // The rider is set on 'active' and stays afterwards. An order that skips 'active' has none.
  if (status === 'active') delivery.rider = { id: 4107, name: 'Ramon Villanueva' };
}

/** In metres from the pickup. */
const maxDistance = 80_000;

/**
 * Measures from the pickup to each drop-off, not from stop to stop; exactly 80,000 metres still
 * passes. A pickup alone passes as well.
 */
export const isInReach = ([pickup, ...others]: Spot[]) =>
  others.every((spot) => metresBetween(pickup, spot) <= maxDistance);

const states: Record<string, [headline: string, next?: string, button?: string]> = {
  planned: ['Looking for a rider', 'active', 'Assign a rider'],
  active: ['The rider is on the way', 'finished', 'Finish the delivery'],
  finished: ['Delivered'],
  canceled: ['Cancelled'],
};

export const nextStatus = ({ status }: Delivery) => states[status]?.[1];

/**
 * Replaces in a single pass, so the & of a new code isn't escaped again: '<' becomes '&#60;'.
 */
const escapeHtml = (text: string) => text.replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`);

/**
 * The courier partner's page for following an order, with a button that sets the next status. The
 * button adds no browser history, so that "Back" leaves the page.
 */
export function trackingPage({ id, partner, status, rider, addresses }: Delivery) {
  // A status outside the table becomes its own headline, with no button. The same goes for the
  // button in the final states, which have no next step.
  const [headline, next, button] = states[status] ?? [status];
  return `<title>Order ${id}</title>
<body style="font: 15px/1.5 sans-serif; margin: 0; color: #33312C">
<div style="height: 260px; background: url(/maps/tiles/15/2/3); display: grid; place-items: center">
<img src="/pictures/mappin.svg" width="48" alt=""></div>
<main style="padding: 8px 24px 24px"><p style="color: #747474">${partner} · Order ${id}</p>
<h1 style="font-size: 22px; margin: 0">${escapeHtml(headline)}</h1>${rider ? `<p>${rider.name}</p>` : ''}
<ol style="padding-left: 20px">${addresses.map((each) => `<li>${escapeHtml(each)}`).join('')}</ol>
${next ? `<a href="?status=${next}" onclick="location.replace(this.href); return false" style="display: block; padding: 12px; border-radius: 10px; background: #F3F3F3; color: inherit; text-align: center; text-decoration: none">${button}</a>` : ''}</main>`;
}
