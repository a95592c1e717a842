import { sessionNumber } from './store/store';

/** Something of the logged-in member's own: after a logout it begins anew. */
export function perSession<T>(first: () => T): () => T {
  let visit: number | undefined;
  let value: T;
  return () => {
    if (visit !== sessionNumber()) {
      visit = sessionNumber();
      value = first();
    }
    return value;
  };
}
