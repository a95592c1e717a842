import type { Query } from '@/platform/documents/documentStore';

/** A member in "Users"; the document's id is the account code. */
export type ChatUserRecord = {
  regcode: string;
  name: string;
  /** The ids of the threads that the member belongs to. */
  thread: string[];
  unseen_msg: number;
};

/** Texts, not booleans; an absent one counts as "false". */
type Flag = 'true' | 'false';

/** A conversation between two members in "Thread". Its creator stays the sender for good. */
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
  /** How many messages their writer has sent in a row, until the other member reads them. */
  count: number;
  notif: 1;
  /** The member has archived the thread. */
  sender_delete?: Flag;
  receiver_delete?: Flag;
};

/** A message below its thread. */
export type ChatMessageRecord = {
  messageId: string;
  date: number;
  message: string;
  sender_regcode: string;
  /** The first message of a thread has the receiver's name in its place. */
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

export const threadsOf = (regcode: string): Query => ({
  collection: 'Thread',
  where: { field: 'members', holds: regcode },
  order: 'last_chat_date',
  newestFirst: true,
});

export const messagesOf = (threadId: string): Query => ({
  collection: `${threadPath(threadId)}/messages`,
  order: 'date',
});
