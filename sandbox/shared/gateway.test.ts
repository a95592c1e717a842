/*
 * Sends requests through `runRoute` to the gateway's action route and compares the replies. The
 * cases cover a good call, a wrong token, an extra field, missing fields and an unknown partner.
 */
import { expect, test } from 'vitest';
import { runRoute } from '../core/runRoute.ts';
import { gatewayToken } from '../core/services.ts';
import { text } from '../core/validators.ts';
import routes, { gatewayAction } from './gateway.ts';

// Registered while the module loads, because the cases below need it in the shared map.
gatewayAction('Ferry', 'Find', { port: text }, ({ port }) => ({ found: port }));

test.each([
  ['Ferry', { port: 'Cebu' }, gatewayToken, { found: 'Cebu' }],
  ['Ferry', { port: 'Cebu' }, 'old', { message: 'Unauthenticated.' }],
  ['Ferry', { port: 'Cebu', pier: 4 }, gatewayToken, { message: 'pier is not allowed' }],
  ['Ferry', undefined, gatewayToken, { message: 'fields must be an object' }],
  ['Bus', { port: 'Cebu' }, gatewayToken, { message: 'Bus has no action "Find".' }],
])('an action of %s with %o', (partner, given, token, reply) => {
  // Index 1 is the action route, after the login route, so the order of the exported list matters
  // here.
  const route = routes[1];
  const headers = { authorization: `Bearer ${token}` };
  const fields = { cour_provider_entity: partner, action: 'Find', fields: given };
  const { body } = runRoute(
    route,
    { path: route.path, headers, type: 'application/json', fields },
    {},
  );
  expect(JSON.parse(String(body))).toEqual(reply);
});
