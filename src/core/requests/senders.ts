import { ActionApi, type ActionBody, type ActionReply } from '@/core/api/actionApi';
import { ApiConfig } from '@/core/api/config';
import { md5 } from '@/core/api/digest';
import { GatewayApi } from '@/core/api/gatewayApi';
import { type ApiError, isRecord, parseJson } from '@/core/api/http';
import { JsonApi, type JsonReply } from '@/core/api/jsonApi';
import { type SessionCredentials, selectSessionCredentials } from '@/core/session';
import { getState, sessionNumber } from '@/core/store/store';
import { appendPicture } from '@/platform/appendPicture';
import { deviceId, ipAddress } from '@/platform/device';
import { sendAndCheck } from './checkReply';
import type { Sender } from './table';
import { requireInReply } from './wrapSender';

type Fields = Record<string, unknown>;

const autoFieldValues = {
  dev_id: deviceId,
  devid: deviceId,
  device_id: deviceId,
  platform: () => ApiConfig.platform,
  regcode: () => currentMember().regcode,
  session: () => currentMember().session,
  SKT: () => currentMember().session,
  skt: () => currentMember().session,
  mobile: () => currentMember().mobile,
  email: () => currentMember().email,
  ip: ipAddress,
  ip_address: ipAddress,
  date: () => new Date().toISOString(),
};

export type AutoField = keyof typeof autoFieldValues;

const currentMember = () => selectSessionCredentials(getState());

async function addAutoFields(names: AutoField[], body: object | undefined): Promise<Fields> {
  const fields: Fields = {};
  for (const name of names) fields[name] = await autoFieldValues[name]();
  return { ...fields, ...body };
}

function passwordIn(body: Fields, field: string): string {
  const password = body[field];
  if (password == null) throw { message: 'Please enter your transaction password again.' };
  return String(password);
}

/** What each kind of signature covers besides the account code and token. */
const signatures = {
  session: () => '',
  control: (body: Fields) => String(body.ctrl_no),
  tracking: (body: Fields) => String(body.trackno),
  transaction: (body: Fields, field: string) => md5(passwordIn(body, field)),
  password: passwordIn,
};

type PasswordSignature = 'transaction' | 'password';

type Signature =
  | Exclude<keyof typeof signatures, PasswordSignature>
  /** Or a function that returns the whole text to sign, with account code and token if needed. */
  | ((member: SessionCredentials, body: Fields) => string);

type TextFieldOf<Body> = Extract<
  keyof { [Key in keyof Body as Body[Key] extends string ? Key : never]: Key },
  string
>;

/** `passwordKey` names the field with the password to sign, unless that is `transpass`. */
type BodyWithTranspass = { passwordKey?: undefined };
type BodyWithoutTranspass<Body> = {
  passwordKey: TextFieldOf<Body>;
};

type SigningOptions<Body> =
  | { sign?: Signature; passwordKey?: undefined }
  | ({ sign: PasswordSignature } & (Body extends { transpass: string }
      ? BodyWithTranspass
      : BodyWithoutTranspass<Body>));

type ActionOptions<Body> = SigningOptions<Body> & {
  autoFields?: AutoField[];
  /** Leaves out `dev_id` and `regcode`, which other calls send. */
  omitDefaultFields?: boolean;
  fixedFields?: Fields;
};

function addSignature<Body extends Fields>(
  body: Body,
  {
    sign,
    passwordKey = 'transpass',
  }: { sign?: Signature | PasswordSignature; passwordKey?: string },
): Body {
  if (!sign) return body;
  const member = currentMember();
  const text =
    typeof sign === 'function'
      ? sign(member, body)
      : member.regcode + member.session + signatures[sign](body, passwordKey);
  return { ...body, [member.session]: md5(text) };
}

const actionSender =
  (call: (body: ActionBody) => Promise<ActionReply>) =>
  <Body extends object | undefined, Reply>(
    actionId: string,
    { autoFields = [], omitDefaultFields, fixedFields, ...signing }: ActionOptions<Body> = {},
  ): Sender<Body, Reply> => ({
    async send(body) {
      const names: AutoField[] = omitDefaultFields
        ? autoFields
        : ['dev_id', 'regcode', ...autoFields];
      const fields = { actionId, ...fixedFields, ...(await addAutoFields(names, body)) };
      return call(addSignature(fields, signing));
    },
    read: (reply) => (reply as ActionReply<Reply>).data,
  });

/** A server method at the web-portal endpoint. */
export const action = actionSender(ActionApi.apicallback);
/** A server method at the mobile endpoint. */
export const mobileAction = actionSender(ActionApi.apimobileapicallback);

type JsonOptions<Body> = {
  autoFields?: AutoField[];
  fixedFields?: Fields;
  /** Replaces the member's own token and account code in the headers. */
  credentials?: (body: Body, member: SessionCredentials) => { session?: string; regcode?: string };
};

const read = <Data>(data: unknown) => data as JsonReply<Data>;

export const jsonGet = <Body, Data>(
  path: string | ((body: Body, member: SessionCredentials) => string),
  { credentials }: JsonOptions<Body> = {},
): Sender<Body, JsonReply<Data>> => ({
  send(body) {
    const { session, regcode } = credentials?.(body, currentMember()) ?? {};
    const resolvedPath = typeof path === 'string' ? path : path(body, currentMember());
    return JsonApi.callGet(resolvedPath, session, regcode);
  },
  read,
});

export const jsonPost = <Body extends object | undefined, Data>(
  path: string | ((body: Body, member: SessionCredentials) => string),
  {
    autoFields = [],
    fixedFields,
    credentials,
    ...signing
  }: JsonOptions<Body> & SigningOptions<Body> = {},
): Sender<Body, JsonReply<Data>> => ({
  async send(body) {
    const { session, regcode } = credentials?.(body, currentMember()) ?? {};
    const resolvedPath = typeof path === 'string' ? path : path(body, currentMember());
    const fields = { ...fixedFields, ...(await addAutoFields(autoFields, body)) };
    return JsonApi.callPost(resolvedPath, addSignature(fields, signing), session, regcode);
  },
  read,
});

/** Like `jsonPost`, but a reply without `data` is not a success. */
export const jsonPostForData = <Body extends object | undefined, Data>(
  path: string,
  options?: JsonOptions<Body> & SigningOptions<Body>,
) =>
  requireInReply<JsonReply<Data> & { data: Data }, Body>(
    jsonPost<Body, unknown>(path, options),
    ({ data }) => data,
  );

/** Calls the service for courier and hotel bookings. */
export const gatewayPost = <Body extends object | undefined, Reply>(
  path: string,
  refusal?: (reply: Reply) => ApiError | undefined,
): Sender<Body, Reply> => ({
  send: (body) => GatewayApi.callPost(path, body ?? {}),
  read: (data) => data as Reply,
  refusal,
});

/** The server names the stored file in at least one of these fields. */
type StoredFile = { url: string; filename: string; urls: string[] };

/** Stops an upload after a logout: it must not be sent with the next member's token. */
function throwIfLoggedOut(session: number) {
  if (session !== sessionNumber()) throw { message: 'You have logged out.' };
}

type PictureOptions<Body> = {
  name?: string;
  /** From 0 to 1. */
  quality?: number;
  extraFields?: (body: Body) => Record<string, string>;
};

async function pictureForm<Body extends { uri: string }>(
  body: Body,
  { name = 'image.png', quality, extraFields }: PictureOptions<Body>,
) {
  const form = new FormData();
  const session = sessionNumber();
  await appendPicture(form, 'image', { uri: body.uri, name, type: 'image/png', quality });
  throwIfLoggedOut(session);
  for (const [field, value] of Object.entries(extraFields?.(body) ?? {})) form.append(field, value);
  return form;
}

const uploadFailed = { message: 'Something went wrong! Please try again' };

/** Sends a smaller copy of the picture. */
export const upload = <
  Body extends { uri: string } = { uri: string },
  Field extends keyof StoredFile = 'url',
>(
  path: string,
  {
    requiredInReply = ['url' as Field],
    ...options
  }: PictureOptions<Body> & { requiredInReply?: Field[] } = {},
): Sender<NoInfer<Body>, JsonReply & { data: Pick<StoredFile, NoInfer<Field>> }> => ({
  send: async (body) => JsonApi.callPostWithFormData(path, await pictureForm(body, options)),
  read: (data) => data as JsonReply & { data: StoredFile },
  requiredInReply: () => true,
  refusal: ({ data }) =>
    requiredInReply.every((field) => data?.[field]?.length) ? undefined : uploadFailed,
});

/** Uploads a picture to a server that replies with nothing but the stored file's name. */
export const uploadForFilename = (
  path: string,
  options: PictureOptions<{ uri: string }> = {},
): Sender<{ uri: string }, string> => ({
  async send(body) {
    const name = await JsonApi.callPostForText(path, await pictureForm(body, options));
    const record = parseJson(name);
    if (isRecord(record) && Number(record.code) >= 400 && record.message) throw record;
    if (!name.trim() || typeof record === 'object') throw uploadFailed;
    return name;
  },
  read: (data) => data as string,
  requiredInReply: Boolean,
});

/** `photo` is the local URI of a new photo. */
export type RecordWithPhoto<Body extends object = Fields> = { record: Body; photo?: string };

/** Puts the uploaded photo's URL into the record's `field`. */
export const uploadPhotoFirst = <Body extends object, Reply>(
  { send, ...sender }: Sender<Body, Reply>,
  folder: string,
  field: keyof Body,
): Sender<RecordWithPhoto<Body>, Reply> => ({
  ...sender,
  async send({ record, photo }) {
    if (!photo) return send(record);
    const session = sessionNumber();
    const picture = upload(`/src/upload/${folder}`, {
      name: 'DepositSlip.png',
      requiredInReply: ['filename'],
    });
    const { data } = await sendAndCheck(picture, { uri: photo }).catch((failure: ApiError) => {
      // The record was not sent, so the server can't have saved it.
      throw { ...failure, mayHaveActed: undefined };
    });
    throwIfLoggedOut(session);
    return send({ ...record, [field]: `${ApiConfig.urlv2}/src/files/${folder}/${data.filename}` });
  },
});
