/** Returns the same object if there is nothing to remove. */
export function withoutNulls<Data>(data: Data): Data {
  if (typeof data !== 'object' || data === null) return data;
  const entries = Object.entries(data);
  const cleaned = entries.map(([name, value]) => [name, withoutNulls(value)]);
  const isList = Array.isArray(data);
  // Lists keep their `null` items, so that no index changes.
  const kept = isList ? cleaned : cleaned.filter(([, value]) => value !== null);
  if (entries.every(([, value], index) => value === kept[index]?.[1])) return data;
  return isList ? (kept.map(([, value]) => value) as Data) : Object.fromEntries(kept);
}
