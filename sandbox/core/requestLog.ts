import type { Reply } from './services.ts';

/**
 * A request that the sandbox has received. Tests find it by any of its `names`: the browser window
 * ("x-window"), the member or the phone.
 */
export type LoggedRequest = {
  names: string[];
  method: string;
  path: string;
  fields: Record<string, unknown>;
  status?: number;
  reply?: unknown;
};

const requests: LoggedRequest[] = [];

export function logRequest(request: LoggedRequest) {
  requests.push(request);
  if (requests.length > 5000) requests.shift();
  return request;
}

/** Tests name a path by its end, such as "/user/login". */
const endsWith = (path: string, end = '') => path.endsWith(end);

/**
 * Whether a fault that a test has set applies to this path. Without `end`, it applies to all paths
 * except the chat's, which sends requests at any time.
 */
const applies = (path: string, end?: string) =>
  end === undefined ? !path.startsWith('/documents/') : endsWith(path, end);

export const requestsOf = (name: string, path?: string) =>
  requests.filter((each) => each.names.includes(name) && endsWith(each.path, path));

export type Fault = {
  name: string;
  path?: string;
  times: number;
  /**
   * The status of a reply that replaces the real one. Without a `body`, it is an HTML error page.
   */
  status?: number;
  body?: unknown;
  /** Milliseconds until the request is handled; 'untilReleased' waits for the test. */
  delay?: number | 'untilReleased';
  /** Breaks the connection: 'request' before the request is handled, 'reply' afterwards. */
  drop?: 'request' | 'reply';
};

const faults: Fault[] = [];

export const addFault = (fault: Fault) => void faults.push(fault);

export function takeFault(names: string[], path: string): Partial<Fault> {
  const fault = faults.find((each) => names.includes(each.name) && applies(path, each.path));
  if (!fault) return {};
  fault.times -= 1;
  if (fault.times <= 0) faults.splice(faults.indexOf(fault), 1);
  return fault;
}

const errorPage = '<html><body><h1>The server is under maintenance</h1></body></html>';

export function faultReply({ status = 200, body }: Partial<Fault>): Reply {
  if (body === undefined) return { status, type: 'text/html', body: errorPage };
  return typeof body === 'string'
    ? { status, type: 'text/plain', body }
    : { status, type: 'application/json', body: JSON.stringify(body) };
}

let delayed: { name: string; resolve: () => void }[] = [];

export const untilReleased = (name: string) =>
  new Promise<void>((resolve) => delayed.push({ name, resolve }));

export function release(name: string) {
  const released = delayed.filter((each) => each.name === name);
  delayed = delayed.filter((each) => each.name !== name);
  for (const { resolve } of released) resolve();
  return released.length;
}
