/*
 * Sends actions as URL-encoded forms and turns the server's various ways of reporting failure into
 * thrown plain objects. `ActionApi` picks one of two servers and puts the `actionId` into the
 * path; `Request` encodes the body, sends it through `http` and sorts the reply. A reply is
 * returned once it has passed the checks for status, web pages, ended sessions and refusals, in
 * that order.
 */
import { ApiConfig } from './config';
import { http, isHtml, isRecord, messageIn, parseJson, serverError, statusError } from './http';

export type ActionBody = Record<string, unknown> & { actionId: string };

/** `S` 0 means refused; `M` is the server's message; the `actionId` decides the other fields. */
export type ActionReplyBody = Record<string, unknown>;

export type ActionReply<Body = ActionReplyBody> = { code: number; data: Body };

/**
 * Compared with upper and lower case: "session expired" doesn't count as an ended session.
 */
const expiredTexts = ['CLIENT AND SERVER OUT-OF-SYNC. PLEASE LOG IN AGAIN.', 'Session expired'];

export const error500 = `[CODE: 500]:Internal Error occured. Please contact our technical support department or create a ticket at ${ApiConfig.supportSite}`;

/**
 * `encodeURIComponent` leaves these five characters as they are. An apostrophe has the code 39,
 * hexadecimal 27, and becomes `%27`.
 */
const encode = (text: string) =>
  encodeURIComponent(text).replace(
    /[!'()*]/g,
    (character) => `%${character.charCodeAt(0).toString(16).toUpperCase()}`,
  );

/**
 * Encodes a body as the server expects it: without `undefined` fields, `null` as an empty text, and
 * nested values as `name[key]`.
 */
export function formEncode(body: Record<string, unknown>): string {
  const pairs: string[] = [];
  // Calls itself for nested values: `c: [1, true]` gives `c[0]=1` and `c[1]=true`, with the
  // brackets percent-encoded. An empty list or object adds no pair at all.
  const add = (name: string, value: unknown) => {
    if (value === undefined) return;
    if (typeof value === 'object' && value !== null) {
      for (const [key, item] of Object.entries(value)) add(`${name}[${key}]`, item);
    } else {
      pairs.push(`${encode(name)}=${encode(value === null ? '' : String(value))}`);
    }
  };
  for (const [name, value] of Object.entries(body)) add(name, value);
  return pairs.join('&');
}

/**
 * In a text, `part` may stand anywhere; in a list, one entry must equal it completely.
 */
function includesText(message: unknown, part: string): boolean {
  return (typeof message === 'string' || Array.isArray(message)) && message.includes(part);
}

/**
 * Prefers `responseMsg`, then `msg`, and leaves the other fields to `messageIn`.
 */
const failureMessage = (body: unknown) =>
  (isRecord(body) && (messageIn(body.responseMsg) || messageIn(body.msg))) || messageIn(body);

/** A client for one server URL that sends forms and receives JSON. */
export class Request {
  constructor(
    private readonly host: string,
    private readonly appName: string,
    private readonly apiKey?: string,
  ) {}

  get(path: string, where: object = {}, skip = 0, limit = 30, sort: unknown[] = []) {
    const json = (value: unknown) => encodeURIComponent(JSON.stringify(value));
    const query = `?where=${json(where)}&skip=${skip}&limit=${limit}&sort=${json(sort)}`;
    return this.send('GET', path + query);
  }
  post = (path: string, body: object) => this.send('POST', path, body);
  patch = (path: string, body: object) => this.send('PATCH', path, body);
  put = (path: string, body: object) => this.send('PUT', path, body);
  delete = (path: string) => this.send('DELETE', path);

  private async send(method: string, path: string, body?: object): Promise<ActionReply> {
    const headers = {
      Accept: 'application/json',
      'Content-Type': 'application/x-www-form-urlencoded; charset=UTF-8',
      'User-Agent': this.appName,
      Authorization: this.apiKey,
      'Accept-Charset': 'UTF-8',
      'Content-Language': 'en-US',
    };
    const form = body && formEncode(body as Record<string, unknown>);
    const reply = await http(method, this.host + path, headers, form);
    // A reply that isn't JSON is kept as text, and with a good status it counts as a success.
    const data = parseJson(reply.text) ?? reply.text;

    const isPage = isHtml(reply.text);
    // Comes before the page check so that a 500 with a web page also gets the support text. Even
    // an empty `mayHaveActed` marks the outcome as uncertain.
    if (reply.status === 500)
      throw { message: error500, mayHaveActed: isPage ? '' : failureMessage(data) };
    if (isPage) throw serverError;
    if (!reply.ok) throw statusError(reply, { message: failureMessage(data), data });
    const { S, M } = isRecord(data) ? data : {};
    // Comes before the check of `S`, because an ended session can be reported with `S` 1.
    if (expiredTexts.some((text) => includesText(M, text)))
      throw { code: 'E_UNAUTHORIZED', message: M };
    // The server sends 0 as a number or a text. A reply without `S` is no refusal.
    if (S === 0 || S === '0') throw { code: 'API_ERROR', message: M || 'Request failed' };
    return { code: reply.status, data: data as ActionReplyBody };
  }
}

/**
 * Without a credential, the value stays falsy and `http` leaves the header out.
 */
const service = (host: string) =>
  new Request(host, 'KZR Mobile App', ApiConfig.credential && `Basic ${ApiConfig.credential}`);

const ActionApiServices = {
  /**
   * This URL ends in a query, so the `actionId` becomes part of its value:
   * "?op=pa/kzr_login/change_email".
   */
  AuthApiService: service(ApiConfig.webPortal),
  AuthMobileApiService: service(ApiConfig.mobile),
};

export const ActionApi = {
  // The `actionId` goes to the server twice: unencoded in the address, and as a field of the form.
  apicallback: (body: ActionBody) =>
    ActionApiServices.AuthApiService.post(`/${body.actionId}`, body),
  apimobileapicallback: (body: ActionBody) =>
    ActionApiServices.AuthMobileApiService.post(`/${body.actionId}`, body),
};
