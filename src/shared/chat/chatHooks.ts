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
  messagesOf,
  threadsOf,
  userPath,
} from './records';
import { isThreadUnread } from './rules';

/** `isCurrent` means that the data came from the server, not from the phone's cache. */
type Snapshot = { found?: unknown; isCurrent: boolean };

/**
 * One listener per document or query. Its last value is shown at once when a screen opens again.
 */
const listeners = perSession(() => new Map<string, ObservableValue<Snapshot>>());

function listen(what?: string | Query) {
  const told: ObservableValue<Snapshot> = new ObservableValue<Snapshot>(
    { isCurrent: false },
    (write) => {
      if (!what) return () => {};
      const tell = (found: unknown, isCurrent: boolean) => write({ found, isCurrent });
      const end =
        typeof what === 'string'
          ? chatDocuments.watch(what, tell)
          : chatDocuments.watchQuery(what, tell);
      return () => {
        end();
        write({ ...told.get(), isCurrent: false });
      };
    },
  );
  return told;
}

function useSnapshot(what?: string | Query): Snapshot {
  const key = JSON.stringify(what ?? '');
  const known = listeners();
  const told = known.get(key) ?? listen(what);
  known.set(key, told);
  return useObservableValue(told);
}

/** Subscribes to a document or query; undefined until the first data arrives. */
const useLiveData = <T>(what?: string | Query) => useSnapshot(what).found as T | undefined;

const useOwnCode = () => useSelector(selectSessionCredentials).regcode;

/** The member's conversations, newest first, archived ones included. */
export function useThreads() {
  const regcode = useOwnCode();
  return useLiveData<ChatThreadRecord[]>(regcode ? threadsOf(regcode) : undefined);
}

/** The messages of a conversation, oldest first, removed ones included. */
export const useMessages = (threadId?: string) =>
  useLiveData<ChatMessageRecord[]>(threadId ? messagesOf(threadId) : undefined);

/** Whether the conversations, and the messages of `threadId` if given, match the server. */
export function useIsSynced(threadId?: string) {
  const regcode = useOwnCode();
  const threads = useSnapshot(regcode ? threadsOf(regcode) : undefined);
  const messages = useSnapshot(threadId ? messagesOf(threadId) : undefined);
  return threads.isCurrent && (!threadId || messages.isCurrent);
}

export function useChatUser() {
  const regcode = useOwnCode();
  return useLiveData<ChatUserRecord>(regcode ? userPath(regcode) : undefined);
}

/** How many conversations are unread; undefined until they are loaded. */
export function useUnreadCount() {
  const regcode = useOwnCode();
  return useThreads()?.filter((thread) => isThreadUnread(thread, regcode)).length;
}
