import { isRecord } from '@/core/api/http';

/** Brings every request's first state back, for when a reply has broken the screens. */
export const FORGET_REPLIES = 'storage/types/FORGET_REPLIES';

const unsaved = new Set<string>();

/** Keeps the field of a request out of the saved copy. */
export const excludeFromStorage = (slice: string, key: string) => unsaved.add(`${slice}/${key}`);

/** What of a slice belongs in the saved copy. */
export function persistedFields(name: string, slice: unknown) {
  const fields = Object.entries(isRecord(slice) ? slice : {});
  return Object.fromEntries(fields.filter(([key]) => !unsaved.has(`${name}/${key}`)));
}
