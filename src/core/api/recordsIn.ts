import { isPositiveAmount, type MaybeAmount } from '../money';
import { isRecord } from './http';

/**
 * The objects in a server's list; none if the reply is not a list. If an empty list would mislead
 * the member, also check the reply with `requireInReply`.
 */
export const recordsIn = <Item>(list?: readonly Item[] | null): Item[] =>
  Array.isArray(list) ? (list.filter(isRecord) as Item[]) : [];

/** Items with a valid price. Without one, an item would look free, but cost its real price. */
export const recordsWithPrice = <Item>(
  list: readonly Item[] | null | undefined,
  priceOf: (item: Item) => MaybeAmount,
): Item[] => recordsIn(list).filter((item) => isPositiveAmount(priceOf(item)));
