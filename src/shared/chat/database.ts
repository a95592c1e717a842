/*
 * Opens the chat database on first use and offers it as `chatDocuments`. It is Firestore if the
 * settings configure it, otherwise the sandbox. Single reads and writes go through `call`, which
 * adds a time limit, turns connection errors into `networkError` and drops results of an ended
 * session. Watches go through `watchOnceOpen`, which keeps trying to open the database until the
 * watcher stops.
 */
import { usesSandbox } from '@/core/api/config';
import { type ApiError, networkError } from '@/core/api/http';
import { JsonApi } from '@/core/api/jsonApi';
import { settings } from '@/core/settings.generated';
import { sessionNumber } from '@/core/store/store';
import { type DocumentStore, documentTimeout } from '@/platform/documents/documentStore';
import { type SendToSandbox, sandboxDocuments } from '@/platform/documents/sandbox';
import { pause } from '@/platform/pause';

/** After a lost connection, a call without `signal` is repeated, which is harmless. */
const sendToSandbox: SendToSandbox = async (path, body, signal) => {
  for (let tries = 1; ; tries += 1) {
    try {
      return (await JsonApi.listen(path, body, signal)).data;
    } catch (error) {
      // Gives up on the third failure, so a call waits at most twice for 400 ms. Other errors are
      // thrown at once, since only a lost connection is worth repeating.
      if (error !== networkError || signal || tries === 3) throw error;
      await pause(400);
    }
  }
};

async function open(): Promise<DocumentStore> {
  if (!settings.firestore) return sandboxDocuments(sendToSandbox);
  const { firestore } = await import('@/platform/documents/firestore');
  return firestore(JSON.parse(settings.firestore), settings.urlfirebase || undefined);
}

/**
 * Shared by all callers, so that calls made while the database is opening don't open it again.
 */
let opened: Promise<DocumentStore> | undefined;

function database(): Promise<DocumentStore> {
  if (!settings.firestore && !usesSandbox) {
    return Promise.reject({ message: 'Chat is not available right now.' });
  }
  opened ??= open().catch((error) => {
    // Forgets the failed try; otherwise each later call would get the same rejection until the app
    // restarts.
    opened = undefined;
    throw error;
  });
  return opened;
}

/** Without a connection, the database may never reply. */
export const withTimeout = <T>(answer: Promise<T>): Promise<T> =>
  Promise.race([
    answer,
    pause(documentTimeout).then(() => {
      throw networkError;
    }),
  ]);

const connectionErrors: unknown[] = ['unavailable', 'deadline-exceeded', 'disconnect'];

/**
 * If the member logs out during a call, it never settles, so that its result can't affect the next
 * session.
 */
async function call<T>(work: (documents: DocumentStore) => Promise<T>): Promise<T> {
  const session = sessionNumber();
  try {
    // The limit covers opening as well as the work itself. It doesn't cancel the work, so a write
    // that timed out may still be stored later.
    return await withTimeout(database().then(work));
  } catch (error) {
    const { code, message } = error as ApiError;
    // `message` counts only if there is no `code`: `{ code: 'unavailable' }` and `{ message:
    // 'disconnect' }` both become `networkError`, while `{ code: 503 }` is thrown unchanged.
    throw connectionErrors.includes(code ?? message) ? networkError : error;
  } finally {
    // Waiting here holds back a result and an error alike, because `finally` runs before either
    // reaches the caller.
    if (session !== sessionNumber()) await new Promise(() => {});
  }
}

/**
 * Returns the stop function at once, though the subscription may start much later. An error from
 * opening or from `subscribe` leads to another try after 5 seconds.
 */
function watchOnceOpen(subscribe: (documents: DocumentStore) => () => void): () => void {
  let isStopped = false;
  let unsubscribe = () => {};
  async function start() {
    while (!isStopped) {
      try {
        const documents = await database();
        // The watcher may have stopped while the database was opening. Subscribing then would
        // leave a listener that nobody ends, since the stop function has already run.
        if (!isStopped) unsubscribe = subscribe(documents);
        return;
      } catch {
        await pause(5000);
      }
    }
  }
  start();
  return () => {
    isStopped = true;
    unsubscribe();
  };
}

/** The database of the member chat and of the messages about rentals. */
export const chatDocuments: DocumentStore = {
  read: (path) => call((documents) => documents.read(path)),
  put: (path, fields) => call((documents) => documents.put(path, fields)),
  update: (path, fields) => call((documents) => documents.update(path, fields)),
  addToList: (...args) => call((documents) => documents.addToList(...args)),
  // Watches skip `call`, so they have no time limit and no session check; they last until the
  // caller runs the returned function.
  watch: (path, onChange) => watchOnceOpen((documents) => documents.watch(path, onChange)),
  watchQuery: (query, onChange) =>
    watchOnceOpen((documents) => documents.watchQuery(query, onChange)),
  readMessages: (regcode) => call((documents) => documents.readMessages(regcode)),
  storeMessage: (message) => call((documents) => documents.storeMessage(message)),
};
