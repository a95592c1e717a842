import type { SessionCredentials } from '@/core/session';
import { alert } from '@/platform/alert';
import { randomUUID } from '@/platform/uuid';
import { chatDocuments } from './database';
import {
  type ChatMessageRecord,
  type ChatThreadRecord,
  type ChatUserRecord,
  messagePath,
  threadPath,
  userPath,
} from './records';
import { archiveFlag, isRemoved, summaryChange, summaryOnSend } from './rules';

type Member = Pick<SessionCredentials, 'regcode' | 'fullname'>;

const readUser = async (regcode: string) =>
  (await chatDocuments.read(userPath(regcode))) as Partial<ChatUserRecord> | undefined;
const readThread = async (threadId: string) =>
  (await chatDocuments.read(threadPath(threadId))) as ChatThreadRecord | undefined;

/** Also creates the member's chat record if there is none. */
function addThreads(regcode: string, name: string, threadIds: string[]) {
  const first: ChatUserRecord = { regcode, name, unseen_msg: 0, thread: [] };
  return chatDocuments.addToList(userPath(regcode), 'thread', threadIds, first);
}

export async function saveChatUser({ regcode, fullname }: Member) {
  const record = await readUser(regcode);
  if (!record) await addThreads(regcode, fullname, []);
  else if (record.name !== fullname)
    await chatDocuments.update(userPath(regcode), { name: fullname });
}

export const saveUnreadCount = (regcode: string, unseen_msg: number) =>
  chatDocuments.update(userPath(regcode), { unseen_msg });

/** A new message, dated after all shown messages even if the phones' clocks differ. */
export const newMessage = (
  message: string,
  sender_regcode: string,
  shown: readonly ChatMessageRecord[],
): ChatMessageRecord => ({
  messageId: randomUUID(),
  date: Math.max(Date.now(), (shown.at(-1)?.date ?? 0) + 1),
  message,
  sender_regcode,
  isHidden: 'false',
});

async function updateThreadOnSend(before: ChatThreadRecord, message: ChatMessageRecord) {
  const { threadId, receiver_name, receiver_regcode } = before;
  const isNameless = receiver_name === receiver_regcode;
  const name = isNameless ? (await readUser(receiver_regcode))?.name : undefined;
  await chatDocuments.update(threadPath(threadId), {
    ...summaryOnSend(before, message),
    ...(name && { receiver_name: name }),
  });
}

/**
 * Paths of the messages being sent to existing threads. While a thread's newest message is one of
 * them, `refreshThreadSummary` does nothing, because sending also updates the summary.
 */
const sending = new Set<string>();

/** Paths of the messages that the app has tried to store since it started. */
const attempted = new Set<string>();

/**
 * Stores a message once: if an earlier try stored it but the reply was lost, returns the stored
 * message.
 */
async function store(path: string, message: ChatMessageRecord) {
  const before = attempted.has(path) ? await chatDocuments.read(path) : undefined;
  attempted.add(path);
  if (!before) await chatDocuments.put(path, message);
  return before as ChatMessageRecord | undefined;
}

const notNotified =
  'Your message was sent, but we could not notify the recipient. Open the conversation again to retry.';

export async function sendToThread(threadId: string, message: ChatMessageRecord) {
  const path = messagePath(threadId, message.messageId);
  const before = readThread(threadId).catch(() => undefined);

  async function updateSummary(earlier?: ChatMessageRecord) {
    const thread = await before;
    try {
      if (thread && !earlier) return await updateThreadOnSend(thread, message);
    } catch {}
    const now = await readThread(threadId);
    const stored = earlier ?? message;
    if (now && now.last_chat_date < stored.date) await updateThreadOnSend(now, stored);
  }

  sending.add(path);
  try {
    const earlier = await store(path, message);
    // The message is stored, so don't report it as unsent if only the thread's summary is out of
    // date.
    await updateSummary(earlier).catch(() => alert('Notice', notNotified));
  } finally {
    sending.delete(path);
  }
}

async function createThread(sender: Member, receiver: string, message: ChatMessageRecord) {
  // Use the message's id for the thread, so that a retry after a lost reply finds the same thread.
  const threadId = message.messageId;
  const receiverName = (await readUser(receiver))?.name || receiver;
  await Promise.all([
    addThreads(sender.regcode, sender.fullname, [threadId]),
    addThreads(receiver, receiverName, [threadId]),
    store(messagePath(threadId, message.messageId), { ...message, receiver_name: receiverName }),
  ]);
  // Store the thread last, because it makes the conversation visible to both members.
  const thread: ChatThreadRecord = {
    threadId,
    members: [sender.regcode, receiver],
    sender_regcode: sender.regcode,
    sender_name: sender.fullname,
    receiver_regcode: receiver,
    receiver_name: receiverName,
    last_chat_date: message.date,
    last_message: message.message,
    last_message_by: sender.regcode,
    count: 1,
    notif: 1,
  };
  await chatDocuments.put(threadPath(threadId), thread);
}

async function settleAll<T>(calls: Promise<T>[]) {
  const all = await Promise.allSettled(calls);
  return {
    values: all.flatMap((each) => (each.status === 'fulfilled' ? [each.value] : [])),
    failure: all.find((each) => each.status === 'rejected'),
  };
}

export const isBetween = (thread: ChatThreadRecord, one: string, other: string) =>
  thread.members.includes(one) && thread.members.includes(other);

/**
 * Sends to every thread that both members share, or starts one. `known` are the sender's threads as
 * last loaded.
 */
export async function sendToMember(
  sender: Member,
  receiver: string,
  message: ChatMessageRecord,
  known: readonly ChatThreadRecord[],
) {
  const listed = (await readUser(sender.regcode))?.thread ?? [];
  const newer = listed.filter((id) => !known.some(({ threadId }) => threadId === id));
  const read = await settleAll(newer.map(readThread));
  const shared = [...known, ...read.values].filter(
    (thread) => thread && isBetween(thread, sender.regcode, receiver),
  ) as ChatThreadRecord[];

  if (shared.length === 0) {
    // A thread that could not be read may belong to both members, so don't start a second one.
    if (read.failure) throw read.failure.reason;
    return createThread(sender, receiver, message);
  }
  const copy: ChatMessageRecord = { ...message, receiver_regcode: receiver, seen: false };
  const sent = await settleAll(shared.map(({ threadId }) => sendToThread(threadId, copy)));
  if (sent.values.length === 0) throw sent.failure?.reason;
}

export async function refreshThreadSummary(
  thread: ChatThreadRecord,
  messages: readonly ChatMessageRecord[],
  viewer: string,
) {
  const newest = messages.findLast((message) => !isRemoved(message));
  if (newest && sending.has(messagePath(thread.threadId, newest.messageId))) return;
  const change = summaryChange(thread, messages, viewer);
  if (Object.keys(change).length === 0) return;
  await chatDocuments.update(threadPath(thread.threadId), change).catch(() => {});
}

export async function removeMessage(
  thread: ChatThreadRecord,
  messages: readonly ChatMessageRecord[],
  removed: ChatMessageRecord,
) {
  const change = { isHidden: 'true', deleted_date: Date.now() } as const;
  await chatDocuments.update(messagePath(thread.threadId, removed.messageId), change);
  const left = messages.map((each) =>
    each.messageId === removed.messageId ? { ...each, ...change } : each,
  );
  await refreshThreadSummary(thread, left, removed.sender_regcode);
}

export const archiveThread = (thread: ChatThreadRecord, regcode: string) =>
  chatDocuments.update(threadPath(thread.threadId), { [archiveFlag(thread, regcode)]: 'true' });
