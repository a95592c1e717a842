import { isRecord } from './http';

/** The records of a list; a reply of another shape has none. */
export const recordsIn = <Item>(list?: readonly Item[] | null): Item[] =>
  Array.isArray(list) ? (list.filter(isRecord) as Item[]) : [];
