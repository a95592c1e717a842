import { type FirebaseOptions, initializeApp } from 'firebase/app';
import {
  arrayUnion,
  collection,
  type DocumentReference,
  doc,
  type Firestore,
  type FirestoreSettings,
  initializeFirestore,
  onSnapshot,
  orderBy,
  query,
  runTransaction,
  type Transaction,
  where,
} from 'firebase/firestore';
import { randomUUID } from '../uuid';
import { type DocumentStore, documentTimeout } from './documentStore';

/** The package is large, so load this module with `import()`. */
export function firestore(
  config: FirebaseOptions & FirestoreSettings,
  messagesUrl?: string,
): DocumentStore {
  const app = initializeApp(config);
  const store = initializeFirestore(app, config);
  const messages = async () => (await import('./realtime')).realtime(app, messagesUrl);
  // Instances that no call is using. Each running call has its own, because a write that gets no
  // reply blocks its instance.
  const idle: Firestore[] = [];

  // Transactions ask the server directly. Other calls use the listeners' connection: if it is slow
  // or lost, a read could return data from before the phone's last write, and a write could happen
  // much later.
  async function transact<T>(
    path: string,
    work: (transaction: Transaction, reference: DocumentReference) => T | Promise<T>,
  ): Promise<T> {
    const end = Date.now() + documentTimeout;
    const instance = idle.pop() ?? initializeFirestore(initializeApp(config, randomUUID()), config);
    const attempt = async (transaction: Transaction) => {
      if (Date.now() > end) throw { code: 'unavailable' };
      return work(transaction, doc(instance, path));
    };
    try {
      return await runTransaction(instance, attempt, { maxAttempts: 3 });
    } finally {
      idle.push(instance);
    }
  }

  return {
    read: (path) =>
      transact(path, async (transaction, reference) => (await transaction.get(reference)).data()),
    put: (path, fields) =>
      transact(path, (transaction, reference) => void transaction.set(reference, fields)),
    update: (path, fields) =>
      transact(path, (transaction, reference) => void transaction.update(reference, fields)),
    addToList: (path, list, values, first) =>
      transact(path, async (transaction, reference) => {
        const found = await transaction.get(reference);
        if (!found.exists()) transaction.set(reference, { ...first, [list]: values });
        else if (values.length > 0)
          transaction.update(reference, { [list]: arrayUnion(...values) });
      }),
    readMessages: async (regcode) => (await messages()).read(regcode),
    storeMessage: async (message) => (await messages()).store(message),

    // Report a missing document only if the server confirms it, because the phone's cache may lack
    // it.
    watch: (path, onChange) =>
      restartAfterRefusal((onRefusal) =>
        onSnapshot(
          doc(store, path),
          { includeMetadataChanges: true },
          (found) => {
            const { fromCache } = found.metadata;
            if (found.exists() || !fromCache) onChange(found.data(), !fromCache);
          },
          onRefusal,
        ),
      ),
    watchQuery: ({ where: filter, order, newestFirst, ...from }, onChange) =>
      restartAfterRefusal((onRefusal) =>
        onSnapshot(
          query(
            collection(store, from.collection),
            ...(filter ? [where(filter.field, 'array-contains', filter.contains)] : []),
            orderBy(order, newestFirst ? 'desc' : 'asc'),
          ),
          { includeMetadataChanges: true },
          ({ empty, docs, metadata: { fromCache } }) => {
            if (!empty || !fromCache)
              onChange(
                docs.map((each) => each.data()),
                !fromCache,
              );
          },
          onRefusal,
        ),
      ),
  };
}

/** A refusal ends a listener for good, so start a new one after a pause. */
function restartAfterRefusal(subscribe: (onRefusal: () => void) => () => void): () => void {
  let timer: ReturnType<typeof setTimeout>;
  let unsubscribe = () => {};
  const start = () => {
    unsubscribe = subscribe(() => {
      timer = setTimeout(start, 3000);
    });
  };
  start();
  return () => {
    clearTimeout(timer);
    unsubscribe();
  };
}
