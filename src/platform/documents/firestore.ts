import { type FirebaseOptions, initializeApp } from 'firebase/app';
import {
  arrayUnion,
  collection,
  doc,
  type FirestoreSettings,
  initializeFirestore,
  onSnapshot,
  orderBy,
  query,
  runTransaction,
  type Transaction,
  where,
} from 'firebase/firestore';
import { type Documents, patience } from './documents';

/** Google Cloud Firestore. The package is large: load this module with `import()`. */
export function firestore(
  config: FirebaseOptions & FirestoreSettings,
  messagesAt?: string,
): Documents {
  const app = initializeApp(config);
  const store = initializeFirestore(app, config);
  const messages = async () => (await import('./realtime')).realtime(app, messagesAt);
  const at = (path: string) => doc(store, path);
  // Outside a transaction a call would wait for the listeners' connection: a read can miss the
  // phone's own write, and a write come much later.
  function transact<T>(work: (transaction: Transaction) => T | Promise<T>): Promise<T> {
    const end = Date.now() + patience;
    const attempt = async (transaction: Transaction) => {
      if (Date.now() > end) throw { code: 'unavailable' };
      return work(transaction);
    };
    return runTransaction(store, attempt, { maxAttempts: 3 });
  }

  return {
    read: (path) => transact(async (transaction) => (await transaction.get(at(path))).data()),
    put: (path, fields) => transact((transaction) => void transaction.set(at(path), fields)),
    update: (path, fields) => transact((transaction) => void transaction.update(at(path), fields)),
    add: (path, list, values, first) =>
      transact(async (transaction) => {
        const found = await transaction.get(at(path));
        if (!found.exists()) transaction.set(at(path), { ...first, [list]: values });
        else if (values.length > 0) transaction.update(at(path), { [list]: arrayUnion(...values) });
      }),
    readMessages: async (regcode) => (await messages()).read(regcode),
    storeMessage: async (message) => (await messages()).store(message),

    // What the phone has not read yet is not missing.
    watch: (path, tell) =>
      untilEnded((refused) =>
        onSnapshot(
          at(path),
          { includeMetadataChanges: true },
          (found) => {
            const { fromCache } = found.metadata;
            if (found.exists() || !fromCache) tell(found.data(), !fromCache);
          },
          refused,
        ),
      ),
    watchAll: ({ where: filter, order, newestFirst, ...from }, tell) =>
      untilEnded((refused) =>
        onSnapshot(
          query(
            collection(store, from.collection),
            ...(filter ? [where(filter.field, 'array-contains', filter.holds)] : []),
            orderBy(order, newestFirst ? 'desc' : 'asc'),
          ),
          { includeMetadataChanges: true },
          ({ empty, docs, metadata: { fromCache } }) => {
            if (!empty || !fromCache)
              tell(
                docs.map((each) => each.data()),
                !fromCache,
              );
          },
          refused,
        ),
      ),
  };
}

/** A refusal ends a listener for good, so after a pause another takes its place. */
function untilEnded(begin: (refused: () => void) => () => void): () => void {
  let timer: ReturnType<typeof setTimeout>;
  let end = () => {};
  const start = () => {
    end = begin(() => {
      timer = setTimeout(start, 3000);
    });
  };
  start();
  return () => {
    clearTimeout(timer);
    end();
  };
}
