export const amountField = {
  key: 'amount',
  label: 'Amount',
  kind: 'amount',
  icon: 'amount',
} as const;

/** A server's list as the options of a choice; of two that read the same, the first counts. */
export function optionsOf<Entry extends object>(
  list: readonly Entry[] | undefined,
  nameOf: (entry: Entry) => string | undefined,
) {
  const entries: Entry[] = Array.isArray(list) ? list.filter(Boolean) : [];
  return entries
    .map((entry) => ({ ...entry, name: nameOf(entry) ?? '' }))
    .filter(({ name }, place, all) => name && all.findIndex((one) => one.name === name) === place);
}
