import { useSelector } from 'react-redux';
import { Followed, useFollowed } from '@/core/followed';
import { perVisit } from '@/core/perVisit';
import { selectSessionCredentials } from '@/core/session';
import type { Query } from '@/platform/documents/documents';
import { chatDocuments } from './database';
import {
  type ChatMessageRecord,
  type ChatThreadRecord,
  type ChatUserRecord,
  messagesOf,
  threadsOf,
  userPath,
} from './records';
import { isThreadUnread } from './rules';

type Told = Followed<unknown>;

/** One listener for all who look at the same; what it told last is there at once the next time. */
const listeners = perVisit(() => new Map<string, Told>());

const listen = (what?: string | Query): Told =>
  new Followed<unknown>(undefined, (tell) => {
    if (!what) return () => {};
    return typeof what === 'string'
      ? chatDocuments.watch(what, tell)
      : chatDocuments.watchAll(what, tell);
  });

/** Follows a document or a query; undefined until it was first read. */
function useLive<T>(what?: string | Query): T | undefined {
  const key = JSON.stringify(what ?? '');
  const known = listeners();
  const told = known.get(key) ?? listen(what);
  known.set(key, told);
  return useFollowed(told) as T | undefined;
}

const useOwnCode = () => useSelector(selectSessionCredentials).regcode;

/** The member's conversations, newest first, archived ones included. */
export function useThreads() {
  const regcode = useOwnCode();
  return useLive<ChatThreadRecord[]>(regcode ? threadsOf(regcode) : undefined);
}

/** The messages of a conversation, oldest first, removed ones included. */
export const useMessages = (threadId?: string) =>
  useLive<ChatMessageRecord[]>(threadId ? messagesOf(threadId) : undefined);

export function useOwnRecord() {
  const regcode = useOwnCode();
  return useLive<ChatUserRecord>(regcode ? userPath(regcode) : undefined);
}

/** How many conversations wait unread; undefined until that is known. */
export function useUnread() {
  const regcode = useOwnCode();
  return useThreads()?.filter((thread) => isThreadUnread(thread, regcode)).length;
}
