import { type FirebaseOptions, initializeApp } from 'firebase/app';
import {
  arrayUnion,
  collection,
  doc,
  type FirestoreSettings,
  getDocFromServer,
  initializeFirestore,
  onSnapshot,
  orderBy,
  query,
  runTransaction,
  type Transaction,
  where,
} from 'firebase/firestore';
import type { Documents } from './documents';

/** Google Cloud Firestore. The package is large: load this module with `import()`. */
export function firestore(
  config: FirebaseOptions & FirestoreSettings,
  messagesAt?: string,
): Documents {
  const app = initializeApp(config);
  const store = initializeFirestore(app, config);
  const messages = async () => (await import('./realtime')).realtime(app, messagesAt);
  const at = (path: string) => doc(store, path);
  // Outside a transaction a write without a connection would wait and come much later.
  const write = (work: (transaction: Transaction) => unknown) =>
    runTransaction(store, async (transaction) => void (await work(transaction)), {
      maxAttempts: 3,
    });

  return {
    read: async (path) => (await getDocFromServer(at(path))).data(),
    put: (path, fields) => write((transaction) => transaction.set(at(path), fields)),
    update: (path, fields) => write((transaction) => transaction.update(at(path), fields)),
    add: (path, list, values, first) =>
      write(async (transaction) => {
        const found = await transaction.get(at(path));
        if (!found.exists()) transaction.set(at(path), { ...first, [list]: values });
        else if (values.length > 0) transaction.update(at(path), { [list]: arrayUnion(...values) });
      }),
    readMessages: async (regcode) => (await messages()).read(regcode),
    storeMessage: async (message) => (await messages()).store(message),

    // What the phone has not read yet is not missing.
    watch: (path, tell) =>
      onSnapshot(at(path), { includeMetadataChanges: true }, (found) => {
        if (found.exists() || !found.metadata.fromCache) tell(found.data());
      }),
    watchAll: ({ where: filter, order, newestFirst, ...from }, tell) =>
      onSnapshot(
        query(
          collection(store, from.collection),
          ...(filter ? [where(filter.field, 'array-contains', filter.holds)] : []),
          orderBy(order, newestFirst ? 'desc' : 'asc'),
        ),
        { includeMetadataChanges: true },
        (found) => {
          if (!found.empty || !found.metadata.fromCache)
            tell(found.docs.map((each) => each.data()));
        },
      ),
  };
}
