import type { Query } from '../../src/platform/documents/documentStore.ts';
import { messagesQuery } from '../../src/shared/chat/records.ts';
import { REMOVED } from '../../src/shared/chat/rules.ts';
import {
  findDocuments,
  getDocument,
  setDocument,
  versionOf,
  WaitForChange,
} from '../core/documents.ts';
import { type Member, memberByCode } from '../core/members.ts';
import { refuse } from '../core/refusal.ts';
import { documents, jsonPostAccountInHeaders, testControl } from '../core/routes.ts';
import type { Fields } from '../core/services.ts';
import {
  anything,
  list,
  oneOf,
  optional,
  type Schema,
  text,
  type Validator,
  wholeNumber,
  yesNo,
} from '../core/validators.ts';

const flag = oneOf('true', 'false');

const forbidden = () => refuse('You do not have access to this chat.', 403);

const isSame = (a: unknown, b: unknown) => JSON.stringify(a) === JSON.stringify(b);
const areUnchanged = (before: Fields, after: Fields, names: string[]) =>
  names.every((name) => isSame(before[name], after[name]));
const includes = (texts: unknown, one: string) => (texts as string[]).includes(one);
const keepsAllThreads = (before: Fields, after: Fields) =>
  (before.thread as string[]).every((id) => includes(after.thread, id));

/** Whether the member `last_message_by` wrote the message `last_message` in this thread. */
const wasWritten = (threadId: string, { last_message, last_message_by }: Fields) =>
  findDocuments(messagesQuery(threadId)).some(
    ({ message, sender_regcode }) => message === last_message && sender_regcode === last_message_by,
  );

type Change = { member: string; id: string; before?: Fields; after: Fields };

const kinds: Record<string, { fields: Schema; allows: (change: Change) => unknown }> = {
  Users: {
    fields: { regcode: text, name: text, thread: list(text), unseen_msg: wholeNumber },
    allows({ member, id, before, after }) {
      if (after.regcode !== id || !memberByCode(id)) return false;
      if (before && !keepsAllThreads(before, after)) return false;
      if (member === id) return true;
      return before ? areUnchanged(before, after, ['name', 'unseen_msg']) : after.unseen_msg === 0;
    },
  },
  Thread: {
    fields: {
      threadId: text,
      members: list(text),
      sender_regcode: text,
      sender_name: text,
      receiver_regcode: text,
      receiver_name: text,
      last_chat_date: wholeNumber,
      last_message: text,
      last_message_by: text,
      count: wholeNumber,
      notif: oneOf(1),
      sender_delete: optional(flag),
      receiver_delete: optional(flag),
    },
    allows({ member, id, before, after }) {
      const { sender_regcode: sender, receiver_regcode: receiver, members } = after;
      if (after.threadId !== id || !isSame(members, [sender, receiver])) return false;
      if (!includes(members, member) || !includes(members, String(after.last_message_by)))
        return false;
      if (!before) return sender === member && receiver !== member && memberByCode(receiver);
      const deletedByOther = member === sender ? 'receiver_delete' : 'sender_delete';
      const hidesForOther = after[deletedByOther] === 'true' && before[deletedByOther] !== 'true';
      const isQuoted =
        after.last_message_by === member ||
        after.last_message === REMOVED ||
        areUnchanged(before, after, ['last_message', 'last_message_by']) ||
        wasWritten(id, after);
      return !hidesForOther && isQuoted && areUnchanged(before, after, ['members', 'sender_name']);
    },
  },
  messages: {
    fields: {
      messageId: text,
      date: wholeNumber,
      message: text,
      sender_regcode: text,
      receiver_regcode: optional(text),
      receiver_name: optional(text),
      isHidden: flag,
      deleted_date: optional(wholeNumber),
      seen: optional(yesNo),
    },
    allows: ({ member, id, before, after }) =>
      after.messageId === id &&
      after.sender_regcode === member &&
      (!before || areUnchanged(before, after, ['date', 'message', 'sender_regcode'])),
  },
};

/** "Thread/a/messages/b" is the document "b" of the kind "messages". */
function parsePath(path: string) {
  const parts = path.split('/');
  const [id = '', kind = ''] = parts.toReversed();
  const isValid = parts.length === (kind === 'messages' ? 4 : 2) && parts.every(Boolean);
  return { id, kind: (isValid && kinds[kind]) || forbidden() };
}

/** Only a thread's two members may read or write the thread and its messages. */
function checkThread(path: string, { regcode }: Member) {
  const [top, id] = path.split('/');
  const thread = top === 'Thread' && getDocument(`Thread/${id}`);
  if (thread && !includes(thread.members, regcode)) forbidden();
}

function read(path: string, member: Member): Fields | undefined {
  parsePath(path);
  checkThread(path, member);
  const found = getDocument(path);
  const isStranger = path.startsWith('Users/') && path !== `Users/${member.regcode}`;
  return found && isStranger ? { name: found.name } : found;
}

function write(path: string, after: Fields, member: Member) {
  const { id, kind } = parsePath(path);
  checkThread(path, member);
  for (const name of new Set([...Object.keys(kind.fields), ...Object.keys(after)])) {
    try {
      if (!kind.fields[name]) throw 'is not allowed';
      kind.fields[name](after[name]);
    } catch (what) {
      refuse(`${path}: ${name} ${what}`);
    }
  }
  const before = getDocument(path);
  if (!kind.allows({ member: member.regcode, id, before, after })) forbidden();
  if (!isSame(before, after)) setDocument(path, after);
}

function search(query: Query, member: Member) {
  const { collection, where } = query;
  const isOwn = where?.field === 'members' && where.contains === member.regcode;
  if (/^Thread\/[^/]+\/messages$/.test(collection)) checkThread(collection, member);
  else if (collection !== 'Thread' || !isOwn) forbidden();
  return findDocuments(query);
}

type Watch = { id: number; target: string | Query; version?: string };

const record = anything as Validator<Fields>;

export default [
  documents('read', { schema: { path: text } }, ({ body, member }) => read(body.path, member)),
  documents('put', { schema: { path: text, fields: record } }, ({ body, member }) =>
    write(body.path, body.fields, member),
  ),
  documents('update', { schema: { path: text, fields: record } }, ({ body, member }) => {
    const before = getDocument(body.path) ?? refuse('Document not found.', 404);
    write(body.path, { ...before, ...body.fields }, member);
  }),
  documents(
    'add',
    { schema: { path: text, list: text, values: list(text), first: record } },
    ({ body, member }) => {
      const before = getDocument(body.path) ?? { ...body.first, [body.list]: [] };
      const values = new Set([...(before[body.list] as string[]), ...body.values]);
      write(body.path, { ...before, [body.list]: [...values] }, member);
    },
  ),
  documents(
    'news',
    { schema: { watches: list(anything as Validator<Watch>) } },
    ({ body, member }) => {
      const changes = body.watches.flatMap(({ id, target, version: known }) => {
        const found = typeof target === 'string' ? read(target, member) : search(target, member);
        const version = versionOf(found);
        return version === known ? [] : [{ id, version, found }];
      });
      if (changes.length === 0) throw new WaitForChange();
      return changes;
    },
  ),

  jsonPostAccountInHeaders(
    '/user/check_regcode',
    { schema: { dev_id: text, session: text, regcode: text } },
    ({ body }) => {
      if (!memberByCode(body.regcode)) refuse('No member found with this regcode.');
    },
  ),

  testControl(
    'document',
    { isPublic: true, schema: { path: text, fields: optional(record) } },
    ({ body }) => {
      if (body.fields) setDocument(body.path, body.fields);
      return getDocument(body.path);
    },
  ),
];
