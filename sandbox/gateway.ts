/*
 * Answers the gateway's login: a request with the configured user and password gets the shared
 * gatewayToken in return.
 */
import { settings } from '../src/core/settings.generated.ts';
import { oneOf } from './core/kinds.ts';
import { gatewayPost } from './core/routes.ts';
import { gatewayToken } from './core/services.ts';

export default [
  gatewayPost(
    '/api/login',
    {
      open: true,
      takes: { email: oneOf(settings.gatewayUser), password: oneOf(settings.gatewayPassword) },
    },
    () => ({ token: gatewayToken }),
  ),
];
