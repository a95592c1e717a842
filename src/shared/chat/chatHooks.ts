import { useSelector } from 'react-redux';
import { ObservableValue, useObservableValue } from '@/core/ObservableValue';
import { perSession } from '@/core/perSession';
import { selectSessionCredentials } from '@/core/session';
import type { Query } from '@/platform/documents/documentStore';
import { chatDocuments } from './database';
import {
  type ChatMessageRecord,
  type ChatThreadRecord,
  type ChatUserRecord,
  messagesQuery,
  threadsQuery,
  userPath,
} from './records';
import { isThreadUnread } from './rules';

/** `isCurrent` means that the data came from the server, not from the phone's cache. */
type Snapshot = { found?: unknown; isCurrent: boolean };

/**
 * One listener per document or query. Its last value is shown at once when a screen opens again.
 */
const listeners = perSession(() => new Map<string, ObservableValue<Snapshot>>());

function createListener(target?: string | Query) {
  const snapshot: ObservableValue<Snapshot> = new ObservableValue<Snapshot>(
    { isCurrent: false },
    (set) => {
      if (!target) return () => {};
      const onChange = (found: unknown, isCurrent: boolean) => set({ found, isCurrent });
      const unsubscribe =
        typeof target === 'string'
          ? chatDocuments.watch(target, onChange)
          : chatDocuments.watchQuery(target, onChange);
      return () => {
        unsubscribe();
        set({ ...snapshot.get(), isCurrent: false });
      };
    },
  );
  return snapshot;
}

function useSnapshot(target?: string | Query): Snapshot {
  const key = JSON.stringify(target ?? '');
  const known = listeners();
  const snapshot = known.get(key) ?? createListener(target);
  known.set(key, snapshot);
  return useObservableValue(snapshot);
}

/** `target` is a document's path or a query. Returns undefined until the first data arrives. */
const useLiveData = <T>(target?: string | Query) => useSnapshot(target).found as T | undefined;

const useRegcode = () => useSelector(selectSessionCredentials).regcode;

/** The member's conversations, newest first, archived ones included. */
export function useThreads() {
  const regcode = useRegcode();
  return useLiveData<ChatThreadRecord[]>(regcode ? threadsQuery(regcode) : undefined);
}

/** The messages of a conversation, oldest first, removed ones included. */
export const useMessages = (threadId?: string) =>
  useLiveData<ChatMessageRecord[]>(threadId ? messagesQuery(threadId) : undefined);

/** Whether the conversations, and the messages of `threadId` if given, match the server. */
export function useIsSynced(threadId?: string) {
  const regcode = useRegcode();
  const threads = useSnapshot(regcode ? threadsQuery(regcode) : undefined);
  const messages = useSnapshot(threadId ? messagesQuery(threadId) : undefined);
  return threads.isCurrent && (!threadId || messages.isCurrent);
}

export function useChatUser() {
  const regcode = useRegcode();
  return useLiveData<ChatUserRecord>(regcode ? userPath(regcode) : undefined);
}

/** How many conversations are unread; undefined until they are loaded. */
export function useUnreadCount() {
  const regcode = useRegcode();
  return useThreads()?.filter((thread) => isThreadUnread(thread, regcode)).length;
}
