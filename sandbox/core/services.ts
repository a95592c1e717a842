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
  /** The digest that the request carries; without it the request names the member and no more. */
  sign?: Signature;
  /** The field that holds the signed password, where it is not `transpass`. */
  password?: string;
};

type Rules = Signing & { isPublic: boolean };

/** How one of the maker's services knows its callers and words its replies. */
export type Service = {
  /** Fields that any request may carry besides its own. */
  commonFields: string[];
  /** Its texts are people's own words. */
  allowsAnyText?: boolean;
  /** Finds out who asks, and refuses whoever is not what he says. */
  authenticate: (request: Request, rules: Rules) => Member | undefined;
  successBody: (data: unknown) => unknown;
  errorReply: (refusal: Refusal) => { status: number; body: unknown };
};

export const outOfSync = 'CLIENT AND SERVER OUT-OF-SYNC. PLEASE LOG IN AGAIN.';

function completeSession(token: unknown): Session {
  const session = sessionOf(token);
  return session?.complete ? session : refuse(outOfSync, 410);
}

/** A body that names its member or token twice must name the same. */
function agree({ fields }: Request, { member, token }: Session) {
  const { regcode = member.regcode, session = token } = fields;
  if (regcode !== member.regcode) refuse("The account code is not the session's.");
  if (session !== token) refuse(outOfSync, 410);
}

/** The signed text: as a rule account code, token and this. */
const signatures = {
  session: () => '',
  transaction: (_: Fields, password: string) => md5(password),
  password: (_: Fields, password: string) => password,
  control: (body: Fields) => String(body.ctrl_no),
  tracking: (body: Fields) => String(body.trackno),
};

type Signature =
  | keyof typeof signatures
  /** Gives the whole text, where it does not begin with account code and token. */
  | ((member: { regcode: string; session: string }, body: Fields) => string);

/** The field whose password the digest proves, if it proves one. */
export const passwordField = ({ sign, password = 'transpass' }: Signing) =>
  sign === 'transaction' || sign === 'password' ? password : undefined;

/** The digest stands in a field that is named by the session token. */
const isToken = (name: string) => /^[0-9a-f]{32}$/.test(name);

function checkSignature(request: Request, sign: Signature, password?: string): Member {
  const { fields } = request;
  const token = Object.keys(fields).find(isToken) ?? refuse('The request carries no digest.');
  const session = completeSession(token);
  agree(request, session);
  const { member } = session;
  const { regcode } = member;
  const signed =
    typeof sign === 'function'
      ? sign({ regcode, session: token }, fields)
      : regcode + token + signatures[sign](fields, String(password && fields[password]));
  if (fields[token] !== md5(signed)) refuse('The digest does not fit the request.');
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
    if (type !== 'application/x-www-form-urlencoded') refuse('Not a form.', 400, { status: 415 });
    // The path has lost its double slashes by now.
    const method = `/${fields.actionId}`.replace(/\/{2,}/g, '/');
    if (!path.endsWith(method)) refuse('actionId and address name two methods.');
    if (sign) return checkSignature(request, sign, passwordField(rules));
    if (Object.keys(fields).some(isToken)) refuse('This method takes no digest.');
    return isPublic ? undefined : (memberByCode(fields.regcode) ?? refuse('Unknown account code.'));
  },
  successBody: (data) => ({ S: 1, M: 'Success', ...(data as object) }),
  errorReply: ({ message, more: { status } }) =>
    status ? { status, body: { message } } : { status: 200, body: { S: 0, M: message } },
};

export const json: Service = {
  commonFields: ['regcode', 'session', 'ip'],
  authenticate(request, rules) {
    const { isPublic, sign } = rules;
    if (isPublic) return undefined;
    const session = completeSession(request.headers.skt);
    if (request.headers.regcode !== session.member.regcode) refuse(outOfSync, 410);
    agree(request, session);
    if (!sign) return session.member;
    if (!(session.token in request.fields)) refuse('The request carries no digest.');
    return checkSignature(request, sign, passwordField(rules));
  },
  successBody: (data) => ({ code: 200, message: 'Success', data }),
  errorReply: ({ message, code, more: { status, data, fields } }) => ({
    status: status ?? code,
    body: fields ?? { code, message, data },
  }),
};

/** The member's own call, whose field `regcode` may name anybody. */
export const jsonNaming: Service = {
  ...json,
  authenticate: (request, rules) => json.authenticate({ ...request, fields: {} }, rules),
};

/** A call about another account: the headers carry that account's code beside the member's token. */
export const jsonAbout: Service = {
  ...json,
  authenticate({ headers, fields }) {
    const { member } = completeSession(headers.skt);
    if (fields.session !== headers.skt) refuse(outOfSync, 410);
    if (fields.regcode !== headers.regcode) refuse("The account code is not the headers' own.");
    return member;
  },
};

/** The cloud database of the member chat, which the app itself writes. */
export const documents: Service = { ...json, commonFields: [], allowsAnyText: true };

/** The ride service's merchant token, given out by its login. */
export const gatewayToken = md5(`${settings.gatewayUser}:${settings.gatewayPassword}`);

export const gateway: Service = {
  commonFields: [],
  authenticate({ headers }, { isPublic }) {
    const known = headers.authorization === `Bearer ${gatewayToken}`;
    if (!isPublic && !known) refuse('Unauthenticated.', 401);
    return undefined;
  },
  successBody: (data) => data,
  errorReply: ({ message, code, more }) => ({
    status: code,
    body: { message, ...(more.data as object) },
  }),
};

/** The maps service knows its callers by a key among the fields, and refuses under HTTP 200. */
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
    return isPublic ? undefined : (memberByCode(fields.regcode) ?? refuse('Unknown account code.'));
  },
  successBody: (data) => data ?? {},
  errorReply: ({ message, code }) => ({ status: code, body: { message } }),
};
