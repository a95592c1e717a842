import type { Member } from './members.ts';
import * as services from './services.ts';
import type { Schema, SchemaValues } from './validators.ts';

/** The types of a path's parameters: ":kind" matches one segment, ":kind+" one or more. */
type Params<Path extends string> = Path extends `${string}:${infer Rest}`
  ? Rest extends `${infer Name}/${infer More}`
    ? Named<Name> & Params<`/${More}`>
    : Named<Rest>
  : unknown;
type Named<Name extends string> = Name extends `${infer Bare}+`
  ? Record<Bare, string>
  : Record<Name, string>;

type RouteRequest<Path extends string, T extends Schema, Who> = {
  params: Params<Path>;
  body: SchemaValues<T>;
  member: Who;
  /** This server's address as the caller knows it, for replies that contain full URLs. */
  origin: string;
};

type Options<T extends Schema, Open> = {
  /** Validators for the request's fields. A missing, invalid or unknown field is refused. */
  schema?: T;
  isPublic?: Open;
};

/** Returns the reply's data, or refuses. Synchronous, so that no other request runs in between. */
type Handler<Path extends string, T extends Schema, Who> = (
  asked: RouteRequest<Path, T, Who>,
) => unknown;

export type Route = services.Signing & {
  method: string;
  path: string;
  service: services.Service;
  schema: Schema;
  isPublic: boolean;
  handle: (asked: { params: never; body: never; member: never; origin: string }) => unknown;
};

const routesOf =
  <Extra extends object = object, Who = Member>(
    service: services.Service,
    method: string,
    prefix: string,
  ) =>
  <
    const Path extends string,
    T extends Schema = Record<never, never>,
    Open extends boolean = false,
  >(
    path: Path,
    { schema, isPublic, ...extra }: Options<T, Open> & Extra,
    handle: Handler<Path, T, Open extends true ? undefined : Who>,
  ): Route => ({
    method,
    path: prefix + path,
    service,
    schema: schema ?? {},
    isPublic: isPublic ?? false,
    ...extra,
    handle,
  });

/** A server method at the web-portal endpoint. */
export const action = routesOf<services.Signing>(services.action, 'POST', '/webportal?op=pa/');
/** A server method at the mobile endpoint. */
export const mobileAction = routesOf<services.Signing>(services.action, 'POST', '/mobile/');

export const jsonGet = routesOf(services.json, 'GET', '');
export const jsonPost = routesOf<services.Signing>(services.json, 'POST', '');
export const jsonPostAbout = routesOf(services.jsonAbout, 'POST', '');
export const jsonPostNaming = routesOf(services.jsonNaming, 'POST', '');

export const documents = routesOf(services.documents, 'POST', '/documents/');

export const gatewayPost = routesOf<object, undefined>(services.gateway, 'POST', '/gateway');

export const mapsGet = routesOf<object, undefined>(services.maps, 'GET', '/maps/api');

/** For pages and pictures that a browser shows: the handler returns `page(…)` or `picture(…)`. */
export const webGet = routesOf(services.json, 'GET', '');

/** For tests and demonstrations only, such as a decision of the back office. */
export const testControl = routesOf(services.control, 'POST', '/sandbox/');
