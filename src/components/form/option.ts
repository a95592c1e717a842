import { recordsIn } from '@/core/api/recordsIn';

/** What a member can choose: a text, or a record shown by its `name`, with its `detail` below. */
export type Option = string | { name: string; detail?: string; id?: unknown };

export const optionText = (option?: Option): string =>
  typeof option === 'object' ? option.name : (option ?? '');

export const optionDetail = (option: Option) =>
  typeof option === 'object' ? option.detail : undefined;

/**
 * Finds the chosen `value` in a list, even if two options have the same text or the list was
 * fetched again.
 */
export function findOption<T extends Option>(options: readonly T[], value?: Option): T | undefined {
  if (options.includes(value as T)) return value as T;
  if (typeof value === 'object' && value.id != null)
    return options.find((option) => typeof option === 'object' && option.id === value.id);
  const sameText = options.filter((option) => optionText(option) === optionText(value));
  return sameText.find((option) => JSON.stringify(option) === JSON.stringify(value)) ?? sameText[0];
}

/** Turns a server's list into options: the first entry of each name, and none without a name. */
export function optionsOf<Entry extends object>(
  list: readonly Entry[] | undefined,
  nameOf: (entry: Entry) => string | undefined,
) {
  return recordsIn(list)
    .map((entry) => ({ ...entry, name: nameOf(entry) ?? '' }))
    .filter(({ name }, index, all) => name && all.findIndex((one) => one.name === name) === index);
}
