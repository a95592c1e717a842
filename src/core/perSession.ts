import { sessionNumber } from './store/store';

/** A value that belongs to the logged-in member: after a logout it is created again. */
export function perSession<T>(create: () => T): () => T {
  let session: number | undefined;
  let value: T;
  return () => {
    if (session !== sessionNumber()) {
      session = sessionNumber();
      value = create();
    }
    return value;
  };
}
