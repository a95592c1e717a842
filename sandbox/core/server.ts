/*
 * Answers the app's HTTP requests from the routes in the sandbox's files. The routes are loaded
 * once, when the module is imported, and sorted so that exact paths win. `handleRequest` finds the
 * route, reads the fields, logs the request, and applies a fault that a test has set before, after
 * or instead of running the route. `runOrWait` keeps a request open while its route has nothing
 * new to return. The log entry is shared with `requestLog.ts` and filled in once there is a reply.
 */
import { readdirSync } from 'node:fs';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { setTimeout as sleep } from 'node:timers/promises';
import './demo.ts';
import { readBody } from './body.ts';
import { WaitForChange } from './documents.ts';
import { Refusal } from './refusal.ts';
import {
  faultReply,
  type LoggedRequest,
  logRequest,
  takeFault,
  untilReleased,
} from './requestLog.ts';
import type { Route } from './routes.ts';
import { runRoute } from './runRoute.ts';
import type { Fields, Reply, Request } from './services.ts';

type RoutePattern = { route: Route; pattern: RegExp };

/**
 * Without this, the `?` in "/webportal?op=pa/" would make the letter before it optional. A `+`
 * stays as it is, because `patternOf` looks for it after a parameter's name.
 */
const escapeRegExp = (text: string) => text.replace(/[.*?^${}()|[\]\\]/g, '\\$&');

/** "/upload/:kind+" matches "/upload/kyc/remittance" with `kind` "kyc/remittance". */
const patternOf = (path: string) =>
  new RegExp(
    `^${escapeRegExp(path).replace(/:(\w+)(\+?)/g, (_, name, deep) => `(?<${name}>${deep ? '.+' : '[^/]+'})`)}$`,
  );

/** Loads the default exports of all files outside `core/`, except tests. */
async function loadRoutes(): Promise<RoutePattern[]> {
  const folder = new URL('..', import.meta.url);
  const files = readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter((name) =>
    /^(?!core\b|.*\.test\.).*\.ts$/.test(name),
  );
  const patterns: RoutePattern[] = [];
  for (const file of files) {
    const { default: routes = [] }: { default?: Route[] } = await import(
      new URL(file, folder).href
    );
    for (const route of routes) {
      const duplicate = patterns.find(
        (each) => each.route.path === route.path && each.route.method === route.method,
      );
      if (duplicate) throw new Error(`${file}: ${route.path} is also defined in another file`);
      patterns.push({ route, pattern: patternOf(route.path) });
    }
  }
  // Match paths without parameters first, and those with a ":name+" last.
  const rank = ({ route: { path } }: RoutePattern) =>
    Number(path.includes('/:')) + Number(path.endsWith('+'));
  // For example, "/upload/kyc" ranks 0, "/upload/:kind" 1 and "/upload/:kind+" 2. `findRoute`
  // takes the first match, so the order decides.
  return patterns.sort((a, b) => rank(a) - rank(b));
}

const routePatterns = await loadRoutes();

function decode(text: string) {
  try {
    // Throws on a malformed escape such as "50%", which then stays as it was sent.
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

function findRoute(method: string, path: string) {
  for (const { route, pattern } of routePatterns) {
    const match = route.method === method && pattern.exec(path);
    if (!match) continue;
    // Decoding after the match keeps an encoded slash, "%2F", within its segment.
    const params = Object.entries(match.groups ?? {}).map(([name, text]) => [name, decode(text)]);
    return { route, params: Object.fromEntries(params) };
  }
  return undefined;
}

/**
 * The names by which tests find a request or aim a fault at it. Values that are not strings are
 * left out.
 */
function namesOf(headers: IncomingMessage['headers'], fields: Fields): string[] {
  const names = [headers['x-window'], headers.regcode, fields.regcode, fields.username];
  const devices = [fields.dev_id, fields.device_id, fields.devid];
  return [...names, ...devices].filter((name): name is string => typeof name === 'string');
}

function send(response: ServerResponse, { status, type, body }: Reply) {
  response.writeHead(status, { 'Content-Type': type, 'Cache-Control': 'no-store' }).end(body);
}

/**
 * Breaks off a reply after its headers, because browsers repeat a request that got no reply at all.
 */
function breakConnection(response: ServerResponse) {
  // Promises one byte and never sends it, so that the browser sees a reply that broke off.
  response.writeHead(200, { 'Content-Length': 1 }).flushHeaders();
  response.socket?.end();
  return true;
}

const isControl = (path: string) => path.startsWith('/sandbox/');

/** Returns false for a GET without a route, such as for the app's own files. */
export async function handleRequest(
  request: IncomingMessage,
  response: ServerResponse,
): Promise<boolean> {
  const { url = '/', headers } = request;
  const method = request.method === 'HEAD' ? 'GET' : String(request.method);
  const isPortal = url.startsWith('/webportal?');
  // A portal URL stays whole, because its routes include the "?op=pa/" in their path.
  const [rawPath = '/', query = ''] = isPortal ? [url] : url.split('?');
  const path = rawPath.replace(/\/{2,}/g, '/');
  const found = findRoute(method, path);
  // Other methods go on without a route, so they are logged and can meet a fault before the 404.
  if (!found && method === 'GET') return false;

  let fields: Fields = {};
  try {
    fields =
      method === 'GET'
        ? Object.fromEntries(new URLSearchParams(query))
        : await readBody(request, found?.route.service.allowsAnyText);
    const names = namesOf(headers, fields);
    // Control requests neither appear in the log nor use up a fault.
    const logged = isControl(path) ? undefined : logRequest({ names, method, path, fields });
    const fault = isControl(path) ? {} : takeFault(names, path);
    if (fault.delay === 'untilReleased') await untilReleased(fault.name ?? '');
    else if (fault.delay) await sleep(fault.delay);
    if (fault.drop === 'request') return breakConnection(response);

    const type = (headers['content-type'] ?? '').split(';')[0] ?? '';
    // A fault with a status or body replaces the route, which then changes no data. With `drop`
    // 'reply' alone, the route has run before the connection breaks.
    const reply =
      fault.status || fault.body !== undefined
        ? faultReply(fault)
        : found
          ? await runOrWait(found, { path, headers, type, fields }, response, logged)
          : notFound(method, path);
    if (!reply) return true;
    if (logged) {
      // Changes the entry that is already in the log, and does so before a reply is dropped, so
      // tests can still see what was lost.
      logged.status = reply.status;
      logged.reply = reply.type === 'application/json' ? JSON.parse(String(reply.body)) : undefined;
    }
    if (fault.drop === 'reply') return breakConnection(response);
    send(response, reply);
  } catch (error) {
    if (!(error instanceof Refusal)) console.error(`${method} ${path}`, error);
    const message =
      error instanceof Refusal
        ? error.message
        : 'The sandbox server has an error. Its output shows more.';
    send(response, { status: 500, type: 'application/json', body: JSON.stringify({ message }) });
  }
  return true;
}

/**
 * Runs a route, and again after each change of the data until it has something new to return or the
 * app disconnects.
 */
async function runOrWait(
  { route, params }: NonNullable<ReturnType<typeof findRoute>>,
  request: Request,
  response: ServerResponse,
  logged?: LoggedRequest,
): Promise<Reply | undefined> {
  do {
    try {
      return runRoute(route, request, params);
    } catch (error) {
      if (!(error instanceof WaitForChange)) throw error;
      if (logged) logged.status = 200;
      // The next round authenticates and validates again. A disconnected app is noticed only after
      // a change.
      await error.change;
    }
  } while (!response.destroyed);
  return undefined;
}

function notFound(method: string, path: string): Reply {
  const message = `The sandbox has no route ${method} ${path}`;
  console.warn(message);
  return { status: 404, type: 'application/json', body: JSON.stringify({ code: 404, message }) };
}
