/** What every client throws and every slice keeps. */
export type ApiError = {
  code?: string | number;
  message?: string;
  data?: unknown;
};

type HttpReply = { ok: boolean; status: number; text: string };

/** The server may have acted all the same: only the reply is missing. */
export const noAnswer = {
  code: 'E_NO_ANSWER',
  message: 'The server could not be reached. Please check your connection and try again.',
};

/** The same for a payment, which must not be repeated blindly. */
export const unknownOutcome = {
  code: noAnswer.code,
  message:
    'No answer came, so this payment may have gone through. Before you pay again, open "Reports" and pull the list down to look for it.',
};

/** And for a new account, whose name would be taken the next time. */
export const unknownAccount = {
  code: noAnswer.code,
  message:
    'No answer came, so the account may have been made. Please try to sign in before you send this again.',
};

/** What a JSON service gives for a reply under HTTP 200 that cannot be read. */
export const unreadable = { message: 'Success' };

export const serverError = { code: 502, message: 'SERVER ERROR! PLEASE TRY AGAIN LATER' };

/** Reads the same, but the server may have acted: a gateway spoke for it, or its reply is not whole. */
export const gatewayError = { ...serverError };

const isFromGateway = ({ status }: HttpReply) => status === 502 || status === 504;

/** What a web page in place of a reply means. */
export const pageError = (reply: HttpReply) => (isFromGateway(reply) ? gatewayError : serverError);

const undecided = new WeakSet<object>([noAnswer, gatewayError]);
const breakdowns = new WeakSet<object>();

/** The error of a reply with words of its own; those of a gateway say nothing of what the server did. */
export function wordedError(reply: HttpReply, said: unknown) {
  if (reply.status >= 500 && isRecord(said)) breakdowns.add(said);
  if (!isFromGateway(reply)) return said;
  const error = typeof said === 'object' && said ? said : { message: String(said) };
  undecided.add(error);
  return error;
}

/** Whether the server may have acted in spite of this error. */
export const isUndecided = (error: ApiError) => undecided.has(error) || error.message === '';

/** The line or the server failed: the error says nothing about what was asked. */
export const isBreakdown = (error: ApiError) =>
  isUndecided(error) || breakdowns.has(error) || Number(error.code) >= 500;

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
    throw noAnswer;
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
