import type { Query } from '@/platform/documents/documentStore';

/** A member, in the collection "Users"; the document's id is the account code. */
export type ChatUserRecord = {
  regcode: string;
  name: string;
  /** The ids of the threads that the member belongs to. */
  thread: string[];
  unseen_msg: number;
};

/** These flags are stored as texts, not as booleans; a missing flag means "false". */
type Flag = 'true' | 'false';

/**
 * A conversation between two members, in the collection "Thread". The member who started it always
 * stays the sender.
 */
export type ChatThreadRecord = {
  threadId: string;
  members: string[];
  sender_regcode: string;
  sender_name: string;
  receiver_regcode: string;
  receiver_name: string;
  last_chat_date: number;
  last_message: string;
  last_message_by: string;
  /** Unread messages that the last writer has sent in a row. */
  count: number;
  notif: 1;
  /** Whether the sender has archived the thread. */
  sender_delete?: Flag;
  receiver_delete?: Flag;
};

export type ChatMessageRecord = {
  messageId: string;
  date: number;
  message: string;
  sender_regcode: string;
  /** The receiver's account code. A thread's first message has a `receiver_name` instead. */
  receiver_regcode?: string;
  receiver_name?: string;
  isHidden: Flag;
  deleted_date?: number;
  seen?: boolean | 'seen';
};

export const userPath = (regcode: string) => `Users/${regcode}`;
export const threadPath = (threadId: string) => `Thread/${threadId}`;
export const messagePath = (threadId: string, messageId: string) =>
  `${threadPath(threadId)}/messages/${messageId}`;

export const threadsQuery = (regcode: string): Query => ({
  collection: 'Thread',
  where: { field: 'members', contains: regcode },
  order: 'last_chat_date',
  newestFirst: true,
});

export const messagesQuery = (threadId: string): Query => ({
  collection: `${threadPath(threadId)}/messages`,
  order: 'date',
});
