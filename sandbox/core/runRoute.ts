import { RawReply } from './rawReply.ts';
import { atomically, Refusal, refuse } from './refusal.ts';
import type { Route } from './routes.ts';
import { type Fields, passwordField, type Reply, type Request } from './services.ts';

const asJson = (status: number, body: unknown): Reply => ({
  status,
  type: 'application/json',
  body: JSON.stringify(body),
});

/** Validates the fields by the route's schema, and reports all invalid fields at once. */
export function readFields(route: Route, member: never, fields: Fields) {
  const { schema, service, sign } = route;
  const wrong: { param: string; msg: string }[] = [];
  const body: Fields = {};
  for (const [name, kind] of Object.entries(schema)) {
    try {
      body[name] = kind(fields[name], member);
    } catch (what) {
      if (typeof what !== 'string') throw what;
      wrong.push({ param: name, msg: what });
    }
  }
  const known = new Set([...Object.keys(schema), ...service.commonFields, passwordField(route)]);
  for (const name of Object.keys(fields)) {
    const digest = sign && /^[0-9a-f]{32}$/.test(name);
    if (!known.has(name) && !digest) wrong.push({ param: name, msg: 'is not allowed' });
  }
  if (wrong[0]) refuse(`${wrong[0].param} ${wrong[0].msg}`, 400, { fields: wrong });
  return body as never;
}

/** Authenticates the caller, runs the handler, and formats the reply for the route's service. */
export function runRoute(route: Route, request: Request, params: Record<string, string>): Reply {
  const { service } = route;
  try {
    return atomically(() => {
      const member = service.authenticate(request, route) as never;
      const body = readFields(route, member, request.fields);
      const origin = `http://${request.headers.host}`;
      const data = route.handle({ params: params as never, body, member, origin });
      return data instanceof RawReply ? data.reply : asJson(200, service.successBody(data));
    });
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
    const { status, body } = service.errorReply(error);
    return asJson(status, body);
  }
}
