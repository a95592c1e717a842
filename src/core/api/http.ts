/** What every client throws and every slice keeps. */
export type ApiError = {
  code?: string | number;
  message?: string;
  data?: unknown;
  /** Set where the server may have acted all the same: what it said itself, or an empty text. */
  mayHaveActed?: string;
};

type HttpReply = { ok: boolean; status: number; text: string };

export const networkError = {
  code: 'E_NO_ANSWER',
  message: 'The server could not be reached. Please check your connection and try again.',
  mayHaveActed: '',
};

export const serverError = {
  code: 502,
  message: 'SERVER ERROR! PLEASE TRY AGAIN LATER',
  mayHaveActed: '',
};

/** After this long without an answer nobody waits any more. */
export const requestTimeout = 3 * 60_000;

/** Whether the server may have acted in spite of this error. */
export const mayHaveActed = (error: ApiError) => error.mayHaveActed !== undefined;

/** As a status or as a reply's own `code`: the server has looked at what was asked and said no. */
export const isRefusalCode = (code: unknown) =>
  Number(code) >= 400 && Number(code) < 500 && Number(code) !== 408;

/** What a reply says of itself; a bare "Success" is a habit of these servers and explains nothing. */
export function messageIn(reply: unknown): string {
  const { message, error, M } = isRecord(reply) ? reply : { message: reply };
  const said = [message, error, M].find((each) => typeof each === 'string' && each.trim());
  return said && !/^\s*success\W*$/i.test(String(said)) ? String(said).trim() : '';
}

/** Without a login, or too often asked: the server has not looked at what was asked. */
export const isNotProcessed = (code: unknown) => [401, 429].includes(Number(code));

/** The error that an HTTP status means, with what was `said` beside it. */
export function statusError({ status }: HttpReply, said: unknown): ApiError {
  const words = messageIn(said);
  const isWorded = words || (said && typeof said === 'object' && Object.values(said).some(Boolean));
  if (isRefusalCode(status) && isWorded) {
    const error = typeof said === 'object' ? (said as ApiError) : { message: words };
    return isNotProcessed(status) && !Array.isArray(error) ? { code: status, ...error } : error;
  }
  return { ...serverError, ...(words && { message: words, mayHaveActed: words }) };
}

/** Its address is missing in the settings. */
const unavailable = { code: 404, message: 'This service is not available.' };

export async function http(
  method: string,
  url: string,
  headers: Record<string, string | undefined>,
  body?: string | FormData,
  signal?: AbortSignal,
): Promise<HttpReply> {
  if (!/^https?:/.test(url)) throw unavailable;
  const given = Object.entries(headers).filter((header): header is [string, string] => !!header[1]);
  try {
    const reply = await fetch(url, {
      method,
      headers: Object.fromEntries(given),
      body,
      credentials: 'omit',
      signal,
    });
    return { ok: reply.ok, status: reply.status, text: await reply.text() };
  } catch {
    throw networkError;
  }
}

/** The value of a JSON text, or undefined when it is none. */
export function parseJson(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** A page where data was expected; data may well have HTML inside. */
export const isHtml = (text: string) => /^\s*<(!doctype|!--|html)/i.test(text);
