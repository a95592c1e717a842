import { ApiConfig } from './config';
import { JsonRequest } from './jsonApi';

let bearer: string | undefined;

const GatewayCurrentApi = new JsonRequest<string>(ApiConfig.urltolvo, (token) => {
  if (token) bearer = `Bearer ${token}`;
  return { Authorization: bearer };
});

/** The ride-service gateway; the token given last goes with the calls that bring none. */
export const GatewayApi = {
  callGet: (path: string, token?: string) => GatewayCurrentApi.send('GET', path, undefined, token),
  callPost: (path: string, body: object = {}, token?: string) =>
    GatewayCurrentApi.send('POST', path, body, token),
  callPut: (path: string, body: object, token?: string) =>
    GatewayCurrentApi.send('PUT', path, body, token),
  callPatch: (path: string, body: object, token?: string) =>
    GatewayCurrentApi.send('PATCH', path, body, token),
  callPostWithFormData: (path: string, form: FormData, token?: string) =>
    GatewayCurrentApi.send('POST', path, form, token),
};
