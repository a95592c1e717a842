import { isRecord } from '@/core/api/http';

export const FORGET_REPLIES = 'storage/types/FORGET_REPLIES';

const excluded = new Set<string>();

export const excludeFromStorage = (slice: string, key: string) => excluded.add(`${slice}/${key}`);

export function persistedFields(name: string, slice: unknown) {
  const fields = Object.entries(isRecord(slice) ? slice : {});
  return Object.fromEntries(fields.filter(([key]) => !excluded.has(`${name}/${key}`)));
}
