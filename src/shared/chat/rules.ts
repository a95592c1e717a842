import type { ChatMessageRecord, ChatThreadRecord } from './records';

export const REMOVED = 'Message removed.';

export const isThreadUnread = (thread: ChatThreadRecord, regcode: string) =>
  thread.last_message_by !== regcode && thread.count !== 0;

export const otherMember = (thread: ChatThreadRecord, regcode: string) =>
  thread.receiver_regcode === regcode
    ? { regcode: thread.sender_regcode, name: thread.sender_name }
    : { regcode: thread.receiver_regcode, name: thread.receiver_name };

/** The field that hides a thread from this member's list alone. */
export const archiveFlag = (thread: ChatThreadRecord, regcode: string) =>
  thread.sender_regcode === regcode ? 'sender_delete' : 'receiver_delete';

export const isArchived = (thread: ChatThreadRecord, regcode: string) =>
  (thread[archiveFlag(thread, regcode)] ?? 'false') !== 'false';

export const isRemoved = (message: ChatMessageRecord) => message.isHidden === 'true';

export function summaryOnSend(
  before: ChatThreadRecord,
  message: ChatMessageRecord,
): Partial<ChatThreadRecord> {
  const isNextInRow = before.last_message_by === message.sender_regcode;
  return {
    last_chat_date: message.date,
    last_message: message.message,
    last_message_by: message.sender_regcode,
    count: isNextInRow ? Math.trunc(Number(before.count)) + 1 : 1,
    sender_delete: 'false',
    receiver_delete: 'false',
    notif: 1,
  };
}

/**
 * What changes in a thread's summary while `viewer` has the conversation open: it shows the last
 * message that was not removed, and the other member's messages count as read.
 */
export function summaryChange(
  thread: ChatThreadRecord,
  messages: readonly ChatMessageRecord[],
  viewer: string,
): Partial<ChatThreadRecord> {
  if (messages.length === 0) return {};
  const newest = messages.findLast((message) => !isRemoved(message));
  if (!newest) return differing(thread, { last_message: REMOVED, count: 0 });
  const isOwn = newest.sender_regcode === viewer;
  // The viewer's last message was stored without updating the summary, so update it now.
  if (isOwn && newest.date > thread.last_chat_date) return summaryOnSend(thread, newest);
  return differing(thread, {
    last_chat_date: newest.date,
    last_message: newest.message,
    last_message_by: newest.sender_regcode,
    count: isOwn ? thread.count : 0,
  });
}

/** Only changed fields are written, because the other member updates the same thread. */
function differing<T extends object>(before: T, after: Partial<T>): Partial<T> {
  const changes = Object.entries(after).filter(
    ([name, value]) => before[name as keyof T] !== value,
  );
  return Object.fromEntries(changes) as Partial<T>;
}
