import type { Query } from '../../src/platform/documents/documentStore.ts';
import { md5 } from './members.ts';
import { onRollback } from './refusal.ts';
import type { Fields } from './services.ts';

/** An in-memory document database. Each change wakes the requests that wait for it. */
const documents = new Map<string, Fields>();

let resolveChange = () => {};
let nextChange: Promise<void>;
const renewChange = () => {
  nextChange = new Promise((resolve) => {
    resolveChange = resolve;
  });
};
renewChange();

export const getDocument = (path: string) => documents.get(path);

export function setDocument(path: string, fields: Fields) {
  const before = documents.get(path);
  documents.set(path, fields);
  onRollback(() => (before ? documents.set(path, before) : documents.delete(path)));
  resolveChange();
  renewChange();
}

const collectionOf = (path: string) => path.slice(0, path.lastIndexOf('/'));

export function findDocuments({ collection, where, order, newestFirst }: Query): Fields[] {
  const found = [...documents].filter(
    ([path, fields]) =>
      collectionOf(path) === collection &&
      (!where || (fields[where.field] as unknown[]).includes(where.contains)),
  );
  found.sort(([idA, a], [idB, b]) => Number(a[order]) - Number(b[order]) || (idA < idB ? -1 : 1));
  return (newestFirst ? found.reverse() : found).map(([, fields]) => fields);
}

/** Thrown by a route that has nothing new to return: it runs again after the next change. */
export class WaitForChange {
  readonly change = nextChange;
}

/**
 * The app sends this hash with its next request, and gets a reply once the data has another hash.
 */
export const versionOf = (found: unknown) => md5(JSON.stringify(found) ?? '');
