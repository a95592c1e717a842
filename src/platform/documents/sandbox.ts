import { pause } from '../pause';
import type { DocumentListener, DocumentStore, Fields, Message, Query } from './documentStore';

export type SendToSandbox = (path: string, body: object, signal?: AbortSignal) => Promise<unknown>;

type Watch = {
  /** A document's path, or a query. */
  target: string | Query;
  onChange: DocumentListener<never>;
  /** The server's version of the data that was last reported. */
  version?: string;
};

type DataChange = { id: number; version: string; found?: unknown };

/**
 * A single request waits for changes to all watched data. It sends the known versions, so that no
 * change between two requests is missed.
 */
export function sandboxDocuments(send: SendToSandbox): DocumentStore {
  const watches = new Map<number, Watch>();
  let count = 0;
  let listenCount = 0;
  let openRequest: AbortController | undefined;

  async function listen() {
    listenCount += 1;
    const ownCount = listenCount;
    openRequest?.abort();
    while (ownCount === listenCount && watches.size > 0) {
      const request = new AbortController();
      openRequest = request;
      // A connection can break without an error, so start a new request after 20 seconds.
      const limit = setTimeout(() => request.abort(), 20_000);
      const asked = [...watches].map(([id, { target, version }]) => ({ id, target, version }));
      try {
        const changes = (await send(
          '/documents/news',
          { watches: asked },
          request.signal,
        )) as DataChange[];
        if (ownCount === listenCount) changes.forEach(report);
      } catch {
        if (ownCount === listenCount && !request.signal.aborted) await pause(1000);
      }
      clearTimeout(limit);
    }
  }

  function report({ id, version, found }: DataChange) {
    const watch = watches.get(id);
    if (!watch) return;
    watch.version = version;
    watch.onChange(found as never, true);
  }

  function watch(target: string | Query, onChange: Watch['onChange']) {
    count += 1;
    const id = count;
    const listenAgain = () => {
      // Screens start and stop several watches at once, so send one request for all of them.
      const before = listenCount;
      queueMicrotask(() => before === listenCount && listen());
    };
    watches.set(id, { target, onChange });
    listenAgain();
    return () => {
      watches.delete(id);
      listenAgain();
    };
  }

  return {
    read: async (path) => (await send('/documents/read', { path })) as Fields | undefined,
    put: async (path, fields) => void (await send('/documents/put', { path, fields })),
    update: async (path, fields) => void (await send('/documents/update', { path, fields })),
    addToList: async (path, list, values, first) =>
      void (await send('/documents/add', { path, list, values, first })),
    watch,
    watchQuery: watch,
    readMessages: async (regcode) =>
      (await send('/documents/messages', { of: regcode })) as Message[],
    storeMessage: async (message) => void (await send('/documents/message', { message })),
  };
}
