import { isRecord } from '@/core/api/http';

/** Resets the state of all requests, after a reply has broken the screens. */
export const FORGET_REPLIES = 'storage/types/FORGET_REPLIES';

const unsaved = new Set<string>();

export const excludeFromStorage = (slice: string, key: string) => unsaved.add(`${slice}/${key}`);

export function persistedFields(name: string, slice: unknown) {
  const fields = Object.entries(isRecord(slice) ? slice : {});
  return Object.fromEntries(fields.filter(([key]) => !unsaved.has(`${name}/${key}`)));
}
