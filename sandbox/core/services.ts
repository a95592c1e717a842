import { settings } from '../../src/core/settings.generated.ts';
import { type Member, md5, memberByCode, type Session, sessionOf } from './members.ts';
import { type Refusal, refuse } from './refusal.ts';

export type Fields = Record<string, unknown>;

export type Request = {
  path: string;
  headers: Record<string, string | string[] | undefined>;
  type: string;
  fields: Fields;
};

export type Reply = { status: number; type: string; body: string | Buffer };

export type Signing = {
  sign?: Signature;
  /** The field with the signed password, if it is not `transpass`. */
  passwordKey?: string;
};

type Rules = Signing & { isPublic: boolean };

/** How one kind of API authenticates its callers and formats its replies. */
export type Service = {
  /** Fields that any request may have besides those of its schema. */
  commonFields: string[];
  /** Accepts texts like "undefined", which members may write in the chat. */
  allowsAnyText?: boolean;
  /**
   * Returns the member who sent the request, if the service knows one. Refuses a request without
   * the login or signature that it needs.
   */
  authenticate: (request: Request, rules: Rules) => Member | undefined;
  successBody: (data: unknown) => unknown;
  errorReply: (refusal: Refusal) => { status: number; body: unknown };
};

export const outOfSync = 'CLIENT AND SERVER OUT-OF-SYNC. PLEASE LOG IN AGAIN.';

function requireSession(token: unknown): Session {
  const session = sessionOf(token);
  return session?.complete ? session : refuse(outOfSync, 410);
}

function checkSession({ fields }: Request, { member, token }: Session) {
  const { regcode = member.regcode, session = token } = fields;
  if (regcode !== member.regcode) refuse("regcode must be the session's.");
  if (session !== token) refuse(outOfSync, 410);
}

/** The app signs the account code, the session token and one of these texts. */
const signatures = {
  session: () => '',
  transaction: (_: Fields, password: string) => md5(password),
  password: (_: Fields, password: string) => password,
  control: (body: Fields) => String(body.ctrl_no),
  tracking: (body: Fields) => String(body.trackno),
};

type Signature =
  | keyof typeof signatures
  /** Returns the whole signed text, including account code and token if they are part of it. */
  | ((member: { regcode: string; session: string }, body: Fields) => string);

export const passwordField = ({ sign, passwordKey = 'transpass' }: Signing) =>
  sign === 'transaction' || sign === 'password' ? passwordKey : undefined;

/** The signature is in a field whose name is the session token. */
const isToken = (name: string) => /^[0-9a-f]{32}$/.test(name);

function checkSignature(request: Request, sign: Signature, password?: string): Member {
  const { fields } = request;
  const token = Object.keys(fields).find(isToken) ?? refuse('The signature is missing.');
  const session = requireSession(token);
  checkSession(request, session);
  const { member } = session;
  const { regcode } = member;
  const signed =
    typeof sign === 'function'
      ? sign({ regcode, session: token }, fields)
      : regcode + token + signatures[sign](fields, String(password && fields[password]));
  if (fields[token] !== md5(signed)) refuse('The signature does not match the request.');
  if (password && fields[password] !== member.transpass) {
    refuse('Invalid transaction password.');
  }
  return member;
}

export const action: Service = {
  commonFields: ['actionId', 'dev_id', 'regcode', 'ip', 'ip_address'],
  authenticate(request, rules) {
    const { isPublic, sign } = rules;
    const { headers, type, fields, path } = request;
    if (headers.authorization !== `Basic ${settings.basicCredential}`) {
      refuse('Unauthorized', 401, { status: 401 });
    }
    if (type !== 'application/x-www-form-urlencoded')
      refuse('The body must be a form.', 400, { status: 415 });
    // `path` has no double slashes any more, so remove them from `actionId`, too.
    const method = `/${fields.actionId}`.replace(/\/{2,}/g, '/');
    if (!path.endsWith(method)) refuse('actionId must match the URL.');
    if (sign) return checkSignature(request, sign, passwordField(rules));
    if (Object.keys(fields).some(isToken)) refuse('This request must not be signed.');
    return isPublic ? undefined : (memberByCode(fields.regcode) ?? refuse('Account not found.'));
  },
  successBody: (data) => ({ S: 1, M: 'Success', ...(data as object) }),
  errorReply: ({ message, details: { status } }) =>
    status ? { status, body: { message } } : { status: 200, body: { S: 0, M: message } },
};

export const json: Service = {
  commonFields: ['regcode', 'session', 'ip'],
  authenticate(request, rules) {
    const { isPublic, sign } = rules;
    if (isPublic) return undefined;
    const session = requireSession(request.headers.skt);
    if (request.headers.regcode !== session.member.regcode) refuse(outOfSync, 410);
    checkSession(request, session);
    if (!sign) return session.member;
    if (!(session.token in request.fields)) refuse('The signature is missing.');
    return checkSignature(request, sign, passwordField(rules));
  },
  successBody: (data) => ({ code: 200, message: 'Success', data }),
  errorReply: ({ message, code, details: { status, data, fields } }) => ({
    status: status ?? code,
    body: fields ?? { code, message, data },
  }),
};

/** For requests that may name any account in `regcode`. The headers identify the sender. */
export const jsonAnyAccount: Service = {
  ...json,
  authenticate: (request, rules) => json.authenticate({ ...request, fields: {} }, rules),
};

/**
 * For requests about another account. The headers contain that account's code and the sender's
 * token.
 */
export const jsonAccountInHeaders: Service = {
  ...json,
  authenticate({ headers, fields }) {
    const { member } = requireSession(headers.skt);
    if (fields.session !== headers.skt) refuse(outOfSync, 410);
    if (fields.regcode !== headers.regcode)
      refuse('regcode must be the same in the headers and the body.');
    return member;
  },
};

/** The cloud database of the chat, which the app reads and writes directly. */
export const documents: Service = { ...json, commonFields: [], allowsAnyText: true };

/** The token for the gateway to the rider and hotel partners, which the gateway's login returns. */
export const gatewayToken = md5(`${settings.gatewayUser}:${settings.gatewayPassword}`);

export const gateway: Service = {
  commonFields: [],
  authenticate({ headers }, { isPublic }) {
    const isAuthenticated = headers.authorization === `Bearer ${gatewayToken}`;
    if (!isPublic && !isAuthenticated) refuse('Unauthenticated.', 401);
    return undefined;
  },
  successBody: (data) => data,
  errorReply: ({ message, code, details }) => ({
    status: code,
    body: { message, ...(details.data as object) },
  }),
};

/** The maps service has its API key among the fields, and sends errors with HTTP status 200. */
export const maps: Service = {
  commonFields: [],
  authenticate: () => undefined,
  successBody: (data) => data,
  errorReply: ({ message, code }) => ({
    status: 200,
    body: { status: code === 403 ? 'REQUEST_DENIED' : 'INVALID_REQUEST', error_message: message },
  }),
};

export const control: Service = {
  commonFields: ['regcode'],
  authenticate({ fields }, { isPublic }) {
    return isPublic ? undefined : (memberByCode(fields.regcode) ?? refuse('Account not found.'));
  },
  successBody: (data) => data ?? {},
  errorReply: ({ message, code }) => ({ status: code, body: { message } }),
};
