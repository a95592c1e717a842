import { isRecord } from '@/core/api/http';

/** Resets the state of all requests, after a reply has broken the screens. */
export const FORGET_REPLIES = 'storage/types/FORGET_REPLIES';

const excluded = new Set<string>();

/** Keeps a request's field out of the saved store. */
export const excludeFromStorage = (slice: string, key: string) => excluded.add(`${slice}/${key}`);

/** The fields of a slice that are saved on the phone. */
export function persistedFields(name: string, slice: unknown) {
  const fields = Object.entries(isRecord(slice) ? slice : {});
  return Object.fromEntries(fields.filter(([key]) => !excluded.has(`${name}/${key}`)));
}
