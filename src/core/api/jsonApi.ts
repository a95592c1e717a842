import { selectCredentialsIfLoggedIn } from '@/core/session';
import { getState } from '@/core/store/store';
import { ApiConfig } from './config';
import { http, isHtml, parseJson, serverError, statusError } from './http';

/** `code` 200 or 201 means success; some replies have no `code`. */
export type JsonReply<Data = unknown> = { code?: number; message?: string; data?: Data };

const json = { Accept: 'application/json', 'Content-Type': 'application/json' };

type Call<Credentials> = [
  method: string,
  path: string,
  body?: object,
  credentials?: Credentials,
  signal?: AbortSignal,
];

export class JsonRequest<Credentials> {
  constructor(
    private readonly host: string,
    private readonly authHeaders: (credentials?: Credentials) => Record<string, string | undefined>,
  ) {}

  async send(...[method, path, body, credentials, signal]: Call<Credentials>): Promise<JsonReply> {
    const form = body instanceof FormData;
    // `fetch` sets a form's content type itself, because it contains the form's boundary.
    const headers = { ...(form ? {} : json), ...this.authHeaders(credentials) };
    const sent = form ? body : body && JSON.stringify(body);
    const reply = await http(method, this.host + path, headers, sent, signal);
    if (isHtml(reply.text)) throw serverError;
    const data = parseJson(reply.text);
    // Invalid JSON is returned as text, which `checkReply.ts` does not accept as a success.
    if (reply.ok) return (data === undefined ? reply.text : data) as JsonReply;
    // The server may refuse an upload with plain text instead of JSON.
    throw statusError(reply, data ?? (form && reply.text));
  }
}

type RequestCredentials = { session: string; regcode: string };

const CurrentApi = new JsonRequest<RequestCredentials>(ApiConfig.urlv2, (requestCredentials) => {
  const member = requestCredentials ?? selectCredentialsIfLoggedIn(getState());
  return { regcode: member?.regcode, skt: member?.session };
});

const credentialsOf = (session?: string, regcode?: string) =>
  session && regcode ? { session, regcode } : undefined;

const externalApi = new JsonRequest('', () => ({}));

export const JsonApi = {
  callGet: (path: string, token?: string, regcode?: string) =>
    CurrentApi.send('GET', path, undefined, credentialsOf(token, regcode)),
  callPost: (path: string, body: object = {}, token?: string, regcode?: string) =>
    CurrentApi.send('POST', path, body, credentialsOf(token, regcode)),
  callPut: (path: string, body: object, token?: string, regcode?: string) =>
    CurrentApi.send('PUT', path, body, credentialsOf(token, regcode)),
  callPatch: (path: string, body: object, token?: string, regcode?: string) =>
    CurrentApi.send('PATCH', path, body, credentialsOf(token, regcode)),
  callPostWithFormData: (path: string, form: FormData, token?: string, regcode?: string) =>
    CurrentApi.send('POST', path, form, credentialsOf(token, regcode)),
  /**
   * Sends a form without the member's token and account code. The reply is plain text; a refusal
   * can be text or JSON.
   */
  async callPostForText(path: string, form: FormData): Promise<string> {
    const reply = await http('POST', ApiConfig.urlv2 + path, {}, form);
    const text = reply.text.trim();
    if (isHtml(text)) throw serverError;
    if (!reply.ok) throw statusError(reply, parseJson(text) ?? text);
    return text;
  },
  /** For a request that the server may keep open for long. Abort `signal` to end it. */
  listen: (path: string, body: object, signal?: AbortSignal) =>
    CurrentApi.send('POST', path, body, undefined, signal),
  /** Fetches a full URL without sending the member's token and account code. */
  get: (url: string) => externalApi.send('GET', url),
  FacebookLogin: (userId: string, accessToken: string) =>
    externalApi.send(
      'GET',
      `${ApiConfig.graph}/v3.2/${userId}?fields=id,name,first_name,middle_name,last_name,email&access_token=${encodeURIComponent(accessToken)}`,
    ),
};
