import { isRecord } from '@/core/api/http';

/** The records of what a server sent as a list. */
export const entriesOf = <Entry>(list?: readonly Entry[]): Entry[] =>
  Array.isArray(list) ? (list.filter(isRecord) as Entry[]) : [];

/** In any letter case. Nothing is found in a missing text, but no search keeps everything. */
export const contains = (text: unknown, part: string) =>
  String(text ?? '')
    .toLowerCase()
    .includes(part.toLowerCase());
