/*
 * Runs one route for one request and turns the outcome into a reply. `runRoute` authenticates the
 * caller, has `readFields` validate the fields, and passes both to the route's handler; the
 * service then formats the data or the refusal. Other errors go on to the caller, among them the
 * `WaitForChange` on which `runOrWait` relies.
 */
import { RawReply } from './rawReply.ts';
import { atomically, Refusal, refuse } from './refusal.ts';
import type { Route } from './routes.ts';
import { type Fields, passwordField, type Reply, type Request } from './services.ts';

const asJson = (status: number, body: unknown): Reply => ({
  status,
  type: 'application/json',
  body: JSON.stringify(body),
});

/** JSON services report all invalid fields, the others only the first. */
export function readFields(route: Route, member: never, fields: Fields) {
  const { schema, service, sign } = route;
  const invalid: { param: string; msg: string }[] = [];
  const body: Fields = {};
  for (const [name, validate] of Object.entries(schema)) {
    try {
      body[name] = validate(fields[name], member);
    } catch (problem) {
      // Validators report an invalid value by throwing a string. Anything else that they throw
      // ends the check at once.
      if (typeof problem !== 'string') throw problem;
      invalid.push({ param: name, msg: problem });
    }
  }
  const allowed = new Set([...Object.keys(schema), ...service.commonFields, passwordField(route)]);
  for (const name of Object.keys(fields)) {
    // The name of a signature field is the session token, so it cannot be listed in advance.
    const isSignature = sign && /^[0-9a-f]{32}$/.test(name);
    if (!allowed.has(name) && !isSignature) invalid.push({ param: name, msg: 'is not allowed' });
  }
  if (invalid[0]) refuse(`${invalid[0].param} ${invalid[0].msg}`, 400, { fields: invalid });
  return body as never;
}

export function runRoute(route: Route, request: Request, params: Record<string, string>): Reply {
  const { service } = route;
  try {
    return atomically(() => {
      const member = service.authenticate(request, route) as never;
      const body = readFields(route, member, request.fields);
      const origin = `http://${request.headers.host}`;
      const data = route.handle({ params: params as never, body, member, origin });
      // A `RawReply` skips the service's success format.
      return data instanceof RawReply ? data.reply : asJson(200, service.successBody(data));
    });
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
    const { status, body } = service.errorReply(error);
    return asJson(status, body);
  }
}
