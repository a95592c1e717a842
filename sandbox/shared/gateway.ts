/*
 * Gives partners a login route and one action route that passes requests on to many handlers.
 * Calls to `gatewayAction` fill a shared map first; the action route then looks up the partner and
 * action, checks the inner fields against that action's own schema and runs its handler. An action
 * must therefore be registered before a request for it arrives.
 */
import { settings } from '../../src/core/settings.generated.ts';
import { refuse } from '../core/refusal.ts';
import { gatewayPost, type Route } from '../core/routes.ts';
import { readFields } from '../core/runRoute.ts';
import { type Fields, gatewayToken } from '../core/services.ts';
import { object, oneOf, type Schema, type SchemaValues, text } from '../core/validators.ts';

/** Accepts any record, because each action validates its own fields. */
const anyRecord = (value: unknown) => object({})(value) && (value as Fields);

/**
 * The keys join partner and action, as in "Ferry: Find".
 */
const actions = new Map<string, Route>();

/** Adds a partner's action to "/api/gateway/action". `schema` describes the request's `fields`. */
export function gatewayAction<T extends Schema>(
  partner: string,
  action: string,
  schema: T,
  handle: (fields: SchemaValues<T>) => unknown,
) {
  const name = `${partner}: ${action}`;
  // Without this check, a second definition would silently replace the first in the map.
  if (actions.has(name)) throw new Error(`${name} is defined twice`);
  actions.set(
    name,
    gatewayPost(action, { schema }, ({ body }) => handle(body)),
  );
}

export default [
  gatewayPost(
    '/api/login',
    {
      isPublic: true,
      schema: { email: oneOf(settings.gatewayUser), password: oneOf(settings.gatewayPassword) },
    },
    () => ({ token: gatewayToken }),
  ),
  gatewayPost(
    '/api/gateway/action',
    {
      schema: {
        cour_provider_entity: text,
        action: text,
        fields: anyRecord,
      },
    },
    ({ body: { cour_provider_entity: partner, action, fields }, origin }) => {
      const route =
        actions.get(`${partner}: ${action}`) ??
        refuse(`${partner} has no action "${action}".`, 404);
      // The wrapper in `gatewayAction` reads `body` alone, so `params` and `member` can stay
      // undefined. A handler that needs a member would need a change here too.
      const nothing = undefined as never;
      return route.handle({
        params: nothing,
        member: nothing,
        origin,
        body: readFields(route, nothing, fields),
      });
    },
  ),
];
