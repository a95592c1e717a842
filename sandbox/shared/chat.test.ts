import { randomUUID } from 'node:crypto';
import { beforeAll, describe, expect, test } from 'vitest';
import type { Fields } from '../../src/platform/documents/documentStore.ts';
import { firestore } from '../../src/platform/documents/firestore.ts';
import { sandboxDocuments } from '../../src/platform/documents/sandbox.ts';
import { messagesQuery, threadsQuery } from '../../src/shared/chat/records.ts';
import { startFirestore } from '../core/firestore.ts';
import { start } from '../core/main.ts';
import { addMember, openSession } from '../core/members.ts';

let site = '';
beforeAll(async () => {
  site = `http://localhost:${await start(0)}`;
});

/** Creates a member with a phone that is connected to the chat database. */
function login() {
  const member = addMember();
  const { token } = openSession(member, 'phone', true);
  const documents = sandboxDocuments(async (path, body, signal) => {
    const headers = { 'Content-Type': 'application/json', regcode: member.regcode, skt: token };
    const sent = { method: 'POST', headers, body: JSON.stringify(body), signal };
    const reply = await fetch(site + path, sent);
    const { message, data } = await reply.json();
    if (!reply.ok) throw new Error(message);
    return data;
  });
  return { documents, me: member.regcode };
}

type Phone = ReturnType<typeof login>;

const user = (regcode: string, more: Fields = {}) => ({
  regcode,
  name: 'Ana',
  thread: [],
  unseen_msg: 0,
  ...more,
});

const thread = (threadId: string, me: string, other: string, more: Fields = {}) => ({
  threadId,
  members: [me, other],
  sender_regcode: me,
  sender_name: 'Ana',
  receiver_regcode: other,
  receiver_name: 'Ben',
  last_chat_date: 1,
  last_message: 'Hi',
  last_message_by: me,
  count: 1,
  notif: 1,
  ...more,
});

const message = (messageId: string, me: string, more: Fields = {}) => ({
  messageId,
  date: 1,
  message: 'undefined',
  sender_regcode: me,
  isHidden: 'false',
  ...more,
});

function recordReports<T>(watch: (report: (found: T) => void) => () => void) {
  const reports: T[] = [];
  return { reports, stop: watch((found) => void reports.push(found)) };
}

/** Tests that both the sandbox and Firestore must pass. */
const cases: Record<string, (phone: Phone, other: string) => Promise<void>> = {
  async 'keeps whole documents and changes named fields'({ documents, me }) {
    const path = `Users/${me}`;
    expect(await documents.read(path)).toBeUndefined();
    await expect(documents.update(path, { name: 'Eva' })).rejects.toBeTruthy();
    await documents.put(path, user(me, { unseen_msg: 2 }));
    await documents.update(path, { name: 'Eva' });
    expect(await documents.read(path)).toEqual(user(me, { name: 'Eva', unseen_msg: 2 }));
    await documents.put(path, user(me));
    expect(await documents.read(path)).toEqual(user(me));
  },

  async 'adds only new items to a list'({ documents, me }) {
    const path = `Users/${me}`;
    await documents.addToList(path, 'thread', [], user(me));
    expect(await documents.read(path)).toEqual(user(me));
    await documents.addToList(path, 'thread', ['a', 'b'], user(me));
    await documents.addToList(path, 'thread', ['b', 'c'], user(me, { name: 'Eva' }));
    await documents.addToList(path, 'thread', [], user(me));
    expect(await documents.read(path)).toEqual(user(me, { thread: ['a', 'b', 'c'] }));
  },

  async 'reports changes of a document until the watch ends'({ documents, me }) {
    const path = `Users/${me}`;
    const { reports, stop } = recordReports<Fields | undefined>((report) =>
      documents.watch(path, report),
    );
    await expect.poll(() => reports).toEqual([undefined]);
    await documents.put(path, user(me));
    await expect.poll(() => reports.at(-1)).toEqual(user(me));
    stop();
    const second = recordReports<Fields | undefined>((report) => documents.watch(path, report));
    await documents.update(path, { unseen_msg: 1 });
    await expect.poll(() => second.reports.at(-1)).toEqual(user(me, { unseen_msg: 1 }));
    second.stop();
    expect(reports.at(-1)).toEqual(user(me));
  },

  async 'reads its own write while watched'({ documents, me }) {
    const path = `Users/${me}`;
    const { reports, stop } = recordReports<Fields | undefined>((report) =>
      documents.watch(path, report),
    );
    await expect.poll(() => reports).toEqual([undefined]);
    for (const unseen_msg of [1, 2, 3]) {
      await documents.put(path, user(me, { unseen_msg }));
      expect(await documents.read(path)).toEqual(user(me, { unseen_msg }));
    }
    stop();
  },

  async 'reports threads newest first and messages oldest first'({ documents, me }, other) {
    const [a, b, c] = [randomUUID(), randomUUID(), randomUUID()].sort() as [string, string, string];
    const threads = recordReports<Fields[]>((report) =>
      documents.watchQuery(threadsQuery(me), report),
    );
    await expect.poll(() => threads.reports).toEqual([[]]);
    await documents.put(`Thread/${c}`, thread(c, me, other));
    await documents.put(`Thread/${a}`, thread(a, me, other, { last_chat_date: 2 }));
    await documents.put(`Thread/${b}`, thread(b, me, other, { last_chat_date: 2 }));
    const ids = () => threads.reports.at(-1)?.map(({ threadId }) => threadId);
    await expect.poll(ids).toEqual([b, a, c]);
    threads.stop();

    for (const [id, date] of Object.entries({ y: 2, z: 1, x: 2 }))
      await documents.put(`Thread/${a}/messages/${id}`, message(id, me, { date }));
    const messages = recordReports<Fields[]>((report) =>
      documents.watchQuery(messagesQuery(a), report),
    );
    const inOrder = () => messages.reports.at(-1)?.map(({ messageId }) => messageId);
    await expect.poll(inOrder).toEqual(['z', 'x', 'y']);
    messages.stop();
  },
};

test.for(Object.entries(cases))('the sandbox %s', ([, steps]) =>
  steps(login(), addMember().regcode),
);

describe('Firestore', async () => {
  const cloud = await startFirestore();
  const documents = firestore(cloud.config);

  test.for(Object.entries(cases))('%s', ([, steps]) =>
    steps({ documents, me: randomUUID() }, randomUUID()),
  );

  test('a write without a reply does not block the next one', async () => {
    const path = `Users/${randomUUID()}`;
    const swallowed = cloud.swallowWrite();
    documents.put(path, user('silent')).catch(() => {});
    await swallowed;
    await documents.put(path, user('next'));
    expect(await documents.read(path)).toEqual(user('next'));
  });

  test('recovers from a refused listener', async () => {
    const me = randomUUID();
    cloud.refuseListener();
    const { reports, stop } = recordReports<Fields | undefined>((report) =>
      documents.watch(`Users/${me}`, report),
    );
    await documents.put(`Users/${me}`, user(me));
    await expect.poll(() => reports.at(-1), { timeout: 10_000 }).toEqual(user(me));
    stop();
  }, 15_000);
});

test('the sandbox checks who may read or change a document', async () => {
  const [ana, ben, eva] = [login(), login(), login()];
  const id = randomUUID();
  const path = `Thread/${id}`;
  await ana.documents.put(`Users/${ana.me}`, user(ana.me));
  await ana.documents.addToList(`Users/${ben.me}`, 'thread', [id], user(ben.me, { name: 'Ben' }));
  await ana.documents.put(path, thread(id, ana.me, ben.me));
  await ana.documents.put(`${path}/messages/a`, message('a', ana.me));
  await ben.documents.put(`${path}/messages/b`, message('b', ben.me));
  await ben.documents.update(path, { count: 0, receiver_delete: 'true' });
  await ben.documents.addToList(`Users/${ana.me}`, 'thread', [id], user(ana.me));
  expect(await ben.documents.read(`Users/${ana.me}`)).toEqual({ name: 'Ana' });

  const refused: Promise<unknown>[] = [
    eva.documents.read(path),
    eva.documents.update(path, { count: 0 }),
    eva.documents.put(`${path}/messages/c`, message('c', eva.me)),
    eva.documents.put(`Thread/${eva.me}`, thread(eva.me, ana.me, eva.me)),
    ben.documents.put(`${path}/messages/c`, message('c', ana.me)),
    ben.documents.update(`${path}/messages/a`, { isHidden: 'true' }),
    ben.documents.update(path, { sender_delete: 'true' }),
    ben.documents.update(path, { count: '0' }),
    ben.documents.update(path, { last_message: 'I owe you', last_message_by: ana.me }),
    ben.documents.update(`Users/${ana.me}`, { name: 'Eva' }),
    ben.documents.put(`Users/${ana.me}`, user(ana.me)),
  ];
  const outcomes = await Promise.allSettled(refused);
  expect(outcomes.map(({ status }) => status)).toEqual(refused.map(() => 'rejected'));
});
