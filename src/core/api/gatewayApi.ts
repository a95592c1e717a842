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

/**
 * If the server refuses the token, it has not acted: the app logs in with its own account, not the
 * member's, and repeats the call once.
 */
async function send(method: string, path: string, body?: object, token?: string) {
  const since = Date.now();
  try {
    return await GatewayCurrentApi.send(method, path, body, token);
  } catch (refusal) {
    if ((refusal as ApiError).message !== 'Unauthenticated.') throw refusal;
    // Report the refused call, not the failed login: a lost reply to the login would look like a
    // payment that may have gone through.
    const login = await GatewayCurrentApi.send('POST', '/api/login', merchant).catch(() => {
      throw refusal;
    });
    // Don't repeat a call after the timeout, because the member may have sent the request again.
    if (Date.now() - since > requestTimeout) throw refusal;
    return GatewayCurrentApi.send(method, path, body, (login as { token?: string }).token);
  }
}

/** The service for rides and hotels. Calls without a token use the last one. */
export const GatewayApi = {
  callGet: (path: string, token?: string) => send('GET', path, undefined, token),
  callPost: (path: string, body: object = {}, token?: string) => send('POST', path, body, token),
  callPut: (path: string, body: object, token?: string) => send('PUT', path, body, token),
  callPatch: (path: string, body: object, token?: string) => send('PATCH', path, body, token),
  callPostWithFormData: (path: string, form: FormData, token?: string) =>
    send('POST', path, form, token),
};
