import { usesSandbox } from '@/core/api/config';
import { type ApiError, networkError } from '@/core/api/http';
import { JsonApi } from '@/core/api/jsonApi';
import { settings } from '@/core/settings.generated';
import { sessionNumber } from '@/core/store/store';
import { type DocumentStore, documentTimeout } from '@/platform/documents/documentStore';
import { type Ask, sandboxDocuments } from '@/platform/documents/sandbox';
import { pause } from '@/platform/pause';

/** A lost reply is no failure yet: each of these calls may come twice without harm. */
const ask: Ask = async (path, body, signal) => {
  for (let tries = 1; ; tries += 1) {
    try {
      return (await JsonApi.listen(path, body, signal)).data;
    } catch (error) {
      if (error !== networkError || signal || tries === 3) throw error;
      await pause(400);
    }
  }
};

async function open(): Promise<DocumentStore> {
  if (!settings.firestore) return sandboxDocuments(ask);
  const { firestore } = await import('@/platform/documents/firestore');
  return firestore(JSON.parse(settings.firestore), settings.urlfirebase || undefined);
}

let opened: Promise<DocumentStore> | undefined;

function database(): Promise<DocumentStore> {
  if (!settings.firestore && !usesSandbox) {
    return Promise.reject({ message: 'The chat is not available.' });
  }
  opened ??= open().catch((error) => {
    opened = undefined;
    throw error;
  });
  return opened;
}

/** On a dead line an answer can stay out for good, and all that waits for it. */
export const withTimeout = <T>(answer: Promise<T>): Promise<T> =>
  Promise.race([
    answer,
    pause(documentTimeout).then(() => {
      throw networkError;
    }),
  ]);

/** What the databases call a lost connection, as a code or in words. */
const lost: unknown[] = ['unavailable', 'deadline-exceeded', 'disconnect'];

/** For a member who has left a call never ends, so that nothing follows from it. */
async function call<T>(work: (documents: DocumentStore) => Promise<T>): Promise<T> {
  const session = sessionNumber();
  try {
    return await withTimeout(database().then(work));
  } catch (error) {
    const { code, message } = error as ApiError;
    throw lost.includes(code ?? message) ? networkError : error;
  } finally {
    if (session !== sessionNumber()) await new Promise(() => {});
  }
}

function watching(begin: (documents: DocumentStore) => () => void): () => void {
  let isOver = false;
  let end = () => {};
  async function start() {
    while (!isOver) {
      try {
        const documents = await database();
        if (!isOver) end = begin(documents);
        return;
      } catch {
        await pause(5000);
      }
    }
  }
  start();
  return () => {
    isOver = true;
    end();
  };
}

/** The cloud database of the member chat. */
export const chatDocuments: DocumentStore = {
  read: (path) => call((documents) => documents.read(path)),
  put: (path, fields) => call((documents) => documents.put(path, fields)),
  update: (path, fields) => call((documents) => documents.update(path, fields)),
  addToList: (...what) => call((documents) => documents.addToList(...what)),
  watch: (path, tell) => watching((documents) => documents.watch(path, tell)),
  watchQuery: (query, tell) => watching((documents) => documents.watchQuery(query, tell)),
  readMessages: (regcode) => call((documents) => documents.readMessages(regcode)),
  storeMessage: (message) => call((documents) => documents.storeMessage(message)),
};
