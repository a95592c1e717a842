export type Group<Item> = { title: string; items: Item[] };

export function groupBy<Item>(
  items: readonly Item[],
  titleOf: (item: Item) => string,
): Group<Item>[] {
  const groups = new Map<string, Item[]>();
  for (const item of items) {
    const group = groups.get(titleOf(item));
    if (group) group.push(item);
    else groups.set(titleOf(item), [item]);
  }
  return Array.from(groups, ([title, members]) => ({ title, items: members }));
}
