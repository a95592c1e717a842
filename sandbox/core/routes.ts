import type { Member } from './members.ts';
import * as services from './services.ts';
import type { Schema, SchemaValues } from './validators.ts';

/** The types of a path's parameters: ":kind" matches one segment, ":kind+" one or more. */
type Params<Path extends string> = Path extends `${string}:${infer Rest}`
  ? Rest extends `${infer Name}/${infer More}`
    ? Param<Name> & Params<`/${More}`>
    : Param<Rest>
  : unknown;
type Param<Name extends string> = Name extends `${infer Bare}+`
  ? Record<Bare, string>
  : Record<Name, string>;

type RouteRequest<Path extends string, T extends Schema, Caller> = {
  params: Params<Path>;
  body: SchemaValues<T>;
  member: Caller;
  /** This server's address as the caller knows it, for replies that contain full URLs. */
  origin: string;
};

type Options<T extends Schema, Public> = {
  /**
   * Validators for the request's fields. An unknown field is refused, and so is an invalid one, or
   * a missing one that is not `optional`. The signature, the password that it signs, and the
   * service's `commonFields` need no validator.
   */
  schema?: T;
  isPublic?: Public;
};

/** Returns the reply's data, or refuses. Synchronous, so that no other request runs in between. */
type Handler<Path extends string, T extends Schema, Caller> = (
  request: RouteRequest<Path, T, Caller>,
) => unknown;

export type Route = services.Signing & {
  method: string;
  path: string;
  service: services.Service;
  schema: Schema;
  isPublic: boolean;
  handle: (request: { params: never; body: never; member: never; origin: string }) => unknown;
};

const routeMaker =
  <Extra extends object = object, Caller = Member>(
    service: services.Service,
    method: string,
    prefix: string,
  ) =>
  <
    const Path extends string,
    T extends Schema = Record<never, never>,
    Public extends boolean = false,
  >(
    path: Path,
    { schema, isPublic, ...extra }: Options<T, Public> & Extra,
    handle: Handler<Path, T, Public extends true ? undefined : Caller>,
  ): Route => ({
    method,
    path: prefix + path,
    service,
    schema: schema ?? {},
    isPublic: isPublic ?? false,
    ...extra,
    handle,
  });

export const action = routeMaker<services.Signing>(services.action, 'POST', '/webportal?op=pa/');
export const mobileAction = routeMaker<services.Signing>(services.action, 'POST', '/mobile/');

export const jsonGet = routeMaker(services.json, 'GET', '');
export const jsonPost = routeMaker<services.Signing>(services.json, 'POST', '');
export const jsonPostAccountInHeaders = routeMaker(services.jsonAccountInHeaders, 'POST', '');
export const jsonPostAnyAccount = routeMaker(services.jsonAnyAccount, 'POST', '');

export const documents = routeMaker(services.documents, 'POST', '/documents/');

export const gatewayPost = routeMaker<object, undefined>(services.gateway, 'POST', '/gateway');

export const mapsGet = routeMaker<object, undefined>(services.maps, 'GET', '/maps/api');

/**
 * For what the app fetches without the usual reply format, such as pages, pictures and lists of
 * airports. The handler returns a `RawReply`.
 */
export const webGet = routeMaker(services.json, 'GET', '');

/** For tests and demonstrations only, such as a decision of the back office. */
export const testControl = routeMaker(services.control, 'POST', '/sandbox/');
