import { selectSessionPair } from '@/core/session';
import { getState } from '@/core/store/store';
import { ApiConfig } from './config';
import { http, isHtml, parseJson, serverError, statusError } from './http';

/** As a rule {code, message, data}, where `code` 200 means done. */
export type JsonReply<Data = unknown> = { code?: number; message?: string; data?: Data };

const json = { Accept: 'application/json', 'Content-Type': 'application/json' };

type Call<Member> = [
  method: string,
  path: string,
  body?: object,
  member?: Member,
  signal?: AbortSignal,
];

/** A JSON service at one base address; the headers name the member for each call anew. */
export class JsonRequest<Member> {
  constructor(
    private readonly host: string,
    private readonly credentials: (member?: Member) => Record<string, string | undefined>,
  ) {}

  async send(...[method, path, body, member, signal]: Call<Member>): Promise<JsonReply> {
    const form = body instanceof FormData;
    // The boundary of a form is the HTTP client's to choose, and so is its content type.
    const headers = { ...(form ? {} : json), ...this.credentials(member) };
    const sent = form ? body : body && JSON.stringify(body);
    const reply = await http(method, this.host + path, headers, sent, signal);
    if (isHtml(reply.text)) throw serverError;
    const said = parseJson(reply.text);
    // What cannot be read is no answer; whoever judges it sees the bare text.
    if (reply.ok) return (said === undefined ? reply.text : said) as JsonReply;
    // The file store may refuse an upload in plain words.
    throw statusError(reply, said ?? (form && reply.text));
  }
}

type SessionPair = { session: string; regcode: string };

/** The call's own pair counts, else that of the logged-in member; nothing is remembered. */
const CurrentApi = new JsonRequest<SessionPair>(ApiConfig.urlv2, (given) => {
  const pair = given ?? selectSessionPair(getState());
  return { regcode: pair?.regcode, skt: pair?.session };
});

const pair = (session?: string, regcode?: string) =>
  session && regcode ? { session, regcode } : undefined;

const outside = new JsonRequest('', () => ({}));

export const JsonApi = {
  callGet: (path: string, token?: string, regcode?: string) =>
    CurrentApi.send('GET', path, undefined, pair(token, regcode)),
  callPost: (path: string, body: object = {}, token?: string, regcode?: string) =>
    CurrentApi.send('POST', path, body, pair(token, regcode)),
  callPut: (path: string, body: object, token?: string, regcode?: string) =>
    CurrentApi.send('PUT', path, body, pair(token, regcode)),
  callPatch: (path: string, body: object, token?: string, regcode?: string) =>
    CurrentApi.send('PATCH', path, body, pair(token, regcode)),
  callPostWithFormData: (path: string, form: FormData, token?: string, regcode?: string) =>
    CurrentApi.send('POST', path, form, pair(token, regcode)),
  /** Names no member; the reply is plain text, and so may a refusal be. */
  async callPostForText(path: string, form: FormData): Promise<string> {
    const reply = await http('POST', ApiConfig.urlv2 + path, {}, form);
    const text = reply.text.trim();
    if (isHtml(text)) throw serverError;
    if (!reply.ok) throw statusError(reply, parseJson(text) ?? text);
    return text;
  },
  /** A question that may stay open for long: the signal gives it up. */
  listen: (path: string, body: object, signal?: AbortSignal) =>
    CurrentApi.send('POST', path, body, undefined, signal),
  /** A whole address outside the service. */
  get: (url: string) => outside.send('GET', url),
  FacebookLogin: (userId: string, accessToken: string) =>
    outside.send(
      'GET',
      `${ApiConfig.graph}/v3.2/${userId}?fields=id,name,first_name,middle_name,last_name,email&access_token=${encodeURIComponent(accessToken)}`,
    ),
};
