import { joinWords } from '../text';

/** Thrown as a plain object, not as an `Error`. */
export type ApiError = {
  code?: string | number;
  message?: string;
  data?: unknown;
  /** Set if the server may have acted despite the error: the server's message, or ''. */
  mayHaveActed?: string;
};

type HttpReply = { ok: boolean; status: number; text: string };

export const networkError = {
  code: 'E_NO_ANSWER',
  message: 'We could not connect to the server. Please check your connection and try again.',
  mayHaveActed: '',
};

export const serverError = {
  code: 502,
  message: 'SERVER ERROR! PLEASE TRY AGAIN LATER',
  mayHaveActed: '',
};

export const requestTimeout = 3 * 60_000;

export const mayHaveActed = (error: ApiError) => error.mayHaveActed !== undefined;

/** A 408 is a timeout, after which the server may have acted. */
export const isRefusalCode = (code: unknown) =>
  Number(code) >= 400 && Number(code) < 500 && Number(code) !== 408;

const firstMessage = (replies: unknown[]) => replies.map(messageIn).find(Boolean) ?? '';

/** Formats one entry of the server's list of invalid fields: `{ param, msg }`. */
const fieldError = (item: unknown) =>
  isRecord(item) ? joinWords(messageIn(item.param), messageIn(item.msg)) : '';

/**
 * A partner's message may be in `body` or `data`. A bare "Success" is ignored: servers send it with
 * errors, too.
 */
export function messageIn(reply: unknown): string {
  if (typeof reply === 'string') return /^\s*success\W*$/i.test(reply) ? '' : reply.trim();
  if (Array.isArray(reply)) return firstMessage(reply.map((item) => fieldError(item) || item));
  if (!isRecord(reply)) return '';
  const { message, error, M, body, data } = reply;
  const candidates = [message, reply.Error, error, M].map((candidate) =>
    isRecord(candidate) ? messageIn(candidate) || Object.values(candidate) : candidate,
  );
  return firstMessage([...candidates, ...[body, data].filter(isRecord)]);
}

/** The server has not processed the request: no login (401), or too many requests (429). */
export const isNotProcessed = (code: unknown) => [401, 429].includes(Number(code));

/**
 * Not logged in, session ended, phone not activated: in a reply's body, these codes count more than
 * the HTTP status.
 */
const isLoginCode = (code: unknown) => code === 401 || code === 410 || code === 411;

export function statusError({ status }: HttpReply, body: unknown): ApiError {
  if (isRecord(body) && isLoginCode(body.code)) return body;
  const message = messageIn(body);
  const explainsError =
    message || (body && typeof body === 'object' && Object.values(body).some(Boolean));
  if (isRefusalCode(status) && explainsError) {
    const error = typeof body === 'object' ? (body as ApiError) : { message };
    return isNotProcessed(status) && !Array.isArray(error) ? { code: status, ...error } : error;
  }
  return { ...serverError, ...(message && { message, mayHaveActed: message }) };
}

/** The error of services whose URL is missing in the settings. */
const unavailable = { code: 404, message: 'This service is not available right now.' };

export async function http(
  method: string,
  url: string,
  headers: Record<string, string | undefined>,
  body?: string | FormData,
  signal?: AbortSignal,
): Promise<HttpReply> {
  if (!/^https?:/.test(url)) throw unavailable;
  const presentHeaders = Object.entries(headers).filter(
    (header): header is [string, string] => !!header[1],
  );
  try {
    const reply = await fetch(url, {
      method,
      headers: Object.fromEntries(presentHeaders),
      body,
      credentials: 'omit',
      signal,
    });
    return { ok: reply.ok, status: reply.status, text: await reply.text() };
  } catch {
    throw networkError;
  }
}

export function parseJson(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Whether the whole reply is a web page. Data may contain HTML, too, but not at its start. */
export const isHtml = (text: string) => /^\s*<(!doctype|!--|html)/i.test(text);
