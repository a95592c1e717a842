import { settings } from '@/core/settings.generated';
import { ApiConfig } from './config';
import { type ApiError, requestTimeout } from './http';
import { JsonRequest } from './jsonApi';

let bearer: string | undefined;

const GatewayCurrentApi = new JsonRequest<string>(ApiConfig.urltolvo, (token) => {
  if (token) bearer = `Bearer ${token}`;
  return { Authorization: bearer };
});

const merchant = { email: settings.gatewayUser, password: settings.gatewayPassword };

/** A call that is refused for its token has done nothing, so it is safe to repeat after a login: once. */
async function send(method: string, path: string, body?: object, token?: string) {
  const since = Date.now();
  try {
    return await GatewayCurrentApi.send(method, path, body, token);
  } catch (refusal) {
    if ((refusal as ApiError).message !== 'Unauthenticated.') throw refusal;
    // Not the login's own failure: a lost answer there would read as a payment that may have gone through.
    const login = await GatewayCurrentApi.send('POST', '/api/login', merchant).catch(() => {
      throw refusal;
    });
    // Who has given up waiting may have sent it anew by now.
    if (Date.now() - since > requestTimeout) throw refusal;
    return GatewayCurrentApi.send(method, path, body, (login as { token?: string }).token);
  }
}

/** The ride-service gateway; it logs in by itself, and the token given last goes with the calls that bring none. */
export const GatewayApi = {
  callGet: (path: string, token?: string) => send('GET', path, undefined, token),
  callPost: (path: string, body: object = {}, token?: string) => send('POST', path, body, token),
  callPut: (path: string, body: object, token?: string) => send('PUT', path, body, token),
  callPatch: (path: string, body: object, token?: string) => send('PATCH', path, body, token),
  callPostWithFormData: (path: string, form: FormData, token?: string) =>
    send('POST', path, form, token),
};
