import { isPositiveAmount, type MaybeAmount } from '../money';
import { isRecord } from './http';

/** The records of a list; a reply of another shape has none. */
export const recordsIn = <Item>(list?: readonly Item[] | null): Item[] =>
  Array.isArray(list) ? (list.filter(isRecord) as Item[]) : [];

/** Of what is for sale: without a readable price it would show as free, and cost its true price. */
export const recordsWithPrice = <Item>(
  list: readonly Item[] | null | undefined,
  priceOf: (item: Item) => MaybeAmount,
): Item[] => recordsIn(list).filter((item) => isPositiveAmount(priceOf(item)));
