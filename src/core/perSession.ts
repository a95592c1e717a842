import { sessionNumber } from './store/store';

/** Something of the logged-in member's own: after a logout it begins anew. */
export function perSession<T>(first: () => T): () => T {
  let session: number | undefined;
  let value: T;
  return () => {
    if (session !== sessionNumber()) {
      session = sessionNumber();
      value = first();
    }
    return value;
  };
}
