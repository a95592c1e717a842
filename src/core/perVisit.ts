import { currentVisit } from './store/store';

/** Something of the logged-in member's own: after a logout it begins anew. */
export function perVisit<T>(first: () => T): () => T {
  let visit: number | undefined;
  let value: T;
  return () => {
    if (visit !== currentVisit()) {
      visit = currentVisit();
      value = first();
    }
    return value;
  };
}
