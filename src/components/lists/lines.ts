/** A list from top to bottom: headings, and the entries that stand side by side. */
export function linesOf<Item>(
  items: readonly Item[],
  columns: number,
  groupOf?: (item: Item) => string,
) {
  const lines: (string | Item[])[] = [];
  let group: string | undefined;
  let line: Item[] = [];
  for (const item of items) {
    const heading = groupOf?.(item);
    if (heading !== group || line.length === columns) line = [];
    if (heading !== group && heading) lines.push(heading);
    if (line.length === 0) lines.push(line);
    line.push(item);
    group = heading;
  }
  return lines;
}
