import { pause } from '../pause';
import type { DocumentListener, DocumentStore, Fields, Message, Query } from './documentStore';

/** Sends a JSON request to the sandbox server and returns the reply's data. */
export type Ask = (path: string, body: object, signal?: AbortSignal) => Promise<unknown>;

type Watch = {
  /** The path of a document, or a query. */
  what: string | Query;
  onChange: DocumentListener<never>;
  /** The server's version of the data that was last reported. */
  mark?: string;
};

type News = { id: number; mark: string; found?: unknown };

/**
 * The document store of the sandbox server. A single request waits for changes to all watched data.
 * It sends the known versions, so that no change between two requests is missed.
 */
export function sandboxDocuments(ask: Ask): DocumentStore {
  const watches = new Map<number, Watch>();
  let count = 0;
  let turn = 0;
  let waiting: AbortController | undefined;

  async function listen() {
    turn += 1;
    const mine = turn;
    waiting?.abort();
    while (mine === turn && watches.size > 0) {
      const request = new AbortController();
      waiting = request;
      // A connection can break without an error, so start a new request after 20 seconds.
      const limit = setTimeout(() => request.abort(), 20_000);
      const asked = [...watches].map(([id, { what, mark }]) => ({ id, what, mark }));
      try {
        const news = (await ask('/documents/news', { watches: asked }, request.signal)) as News[];
        if (mine === turn) news.forEach(pass);
      } catch {
        if (mine === turn && !request.signal.aborted) await pause(1000);
      }
      clearTimeout(limit);
    }
  }

  function pass({ id, mark, found }: News) {
    const watch = watches.get(id);
    if (!watch) return;
    watch.mark = mark;
    watch.onChange(found as never, true);
  }

  function watch(what: string | Query, onChange: Watch['onChange']) {
    count += 1;
    const id = count;
    const change = () => {
      // Screens start and stop several watches at once, so send one request for all of them.
      const before = turn;
      queueMicrotask(() => before === turn && listen());
    };
    watches.set(id, { what, onChange });
    change();
    return () => {
      watches.delete(id);
      change();
    };
  }

  return {
    read: async (path) => (await ask('/documents/read', { path })) as Fields | undefined,
    put: async (path, fields) => void (await ask('/documents/put', { path, fields })),
    update: async (path, fields) => void (await ask('/documents/update', { path, fields })),
    addToList: async (path, list, values, first) =>
      void (await ask('/documents/add', { path, list, values, first })),
    watch,
    watchQuery: watch,
    readMessages: async (regcode) =>
      (await ask('/documents/messages', { of: regcode })) as Message[],
    storeMessage: async (message) => void (await ask('/documents/message', { message })),
  };
}
