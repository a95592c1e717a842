import { isPositiveAmount, type MaybeAmount } from '../money';
import { isRecord } from './http';

/**
 * Empty if the server sent no list. If that would mislead the member, also check the reply with
 * `requireInReply`.
 */
export const recordsIn = <Item>(list?: readonly Item[] | null): Item[] =>
  Array.isArray(list) ? (list.filter(isRecord) as Item[]) : [];

/** Leaves out items without a price: they would look free, but cost their real price. */
export const recordsWithPrice = <Item>(
  list: readonly Item[] | null | undefined,
  priceOf: (item: Item) => MaybeAmount,
): Item[] => recordsIn(list).filter((item) => isPositiveAmount(priceOf(item)));
