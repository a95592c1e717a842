import { expect, test } from 'vitest';
import {
  type CourierStop,
  cancellationBody,
  orderBody,
  placedOrder,
  placementRefusal,
} from './gateway';

const stop = (name: string, remarks?: string): CourierStop => ({
  address: `${name} Street`,
  coordinates: { lat: '14.5', lng: '121' },
  contact_person: { name, phone: '09171234567' },
  remarks,
});

const stops = {
  pickupLocation: [stop('Ana', 'Gate 2')],
  dropoffData: [stop('Ben', 'Ring'), stop('Cy')],
};
const points = ['a', 'b', 'c'].map((point_id) => ({ point_id }));

const sent = (order: object) =>
  JSON.parse(JSON.stringify(orderBody({ ...stops, courier: 'Lalamove', item: { order, points } })))
    .fields;

test.each([
  [
    { order_id: 'Q1', payment_amount: '250.75', delivery_fee_amount: '242.75', matter: 'Food' },
    { quotationId: 'Q1', total_amount: 250, ship_amount: '242.75', matter: 'Food' },
  ],
  [{ payment_amount: 99.99 }, { total_amount: 99 }],
  [{ payment_amount: '1,234.56' }, { total_amount: 1234 }],
  [{}, { quotationId: null, total_amount: null, matter: 'Documents' }],
])('the order for the quotation %j', (order, fields) => {
  expect(sent(order)).toMatchObject(fields);
});

test('each stop is sent with its own position, and only drop-offs with remarks', () => {
  const { sender, recipients } = sent({});
  const { address, coordinates } = stops.pickupLocation[0];
  expect(sender).toEqual({
    stopId: 'a',
    name: 'Ana',
    phone: '+639171234567',
    address,
    coordinates,
  });
  expect(recipients).toMatchObject([
    { stopId: 'b', name: 'Ben', remarks: 'Ring' },
    { stopId: 'c', name: 'Cy', remarks: '' },
  ]);
});

const way = ['A', 'B', 'C'].map((address) => ({ address, tracking_url: `https://${address}` }));
const lalamove = {
  orderId: '7',
  shareLink: 'https://A',
  priceBreakdown: { total: '9.5' },
  stops: way,
};
const borzo = { order: { order_id: 7, delivery_fee_amount: '9.50', points: way } };
const placed = { trackUrl: 'https://A', amount: 9, from: 'A', to: 'C' };

test.each([
  ['Lalamove', 200, 'success', lalamove, '7'],
  ['Lalamove', 200, 'success', { ...lalamove, priceBreakdown: undefined }, '7'],
  ['Borzo', 204, 'success', borzo, 7],
  ['Lalamove', 200, 'failed', lalamove, 'refused'],
  ['Lalamove', 204, undefined, undefined, 'refused'],
  ['Lalamove', 200, 'success', {}, 'unknown'],
  ['Lalamove', 200, undefined, lalamove, 'unknown'],
])('an order that %s answers with %i and %s', (courier, status, result, response, outcome) => {
  const reply = { status, body: { [courier]: { result, response } } };
  const order = placedOrder(reply, '9.75');
  const refused = placementRefusal(reply) ? 'refused' : 'unknown';
  expect(order ?? refused).toEqual(order ? { ...placed, courier, orderid: outcome } : outcome);
});

test.each([
  ['Borzo', 'Borzo', 'Canceling an order', { order_id: 12345 }],
  ['Lalamove', 'Lalamove', 'Cancel Order', { orderId: '12345' }],
  [undefined, 'Lalamove', 'Cancel Order', { orderId: '12345' }],
])('cancelling with %s', (courier, cour_provider_entity, action, fields) => {
  expect(cancellationBody(courier, 12345)).toEqual({ cour_provider_entity, action, fields });
});
