/** The same data without its `null` fields, at any depth. What has none stays the very same. */
export function withoutNulls<Data>(data: Data): Data {
  if (typeof data !== 'object' || data === null) return data;
  const given = Object.entries(data);
  const cleaned = given.map(([name, value]) => [name, withoutNulls(value)]);
  const isList = Array.isArray(data);
  // The members of a list keep their places.
  const kept = isList ? cleaned : cleaned.filter(([, value]) => value !== null);
  if (given.every(([, value], place) => value === kept[place]?.[1])) return data;
  return isList ? (kept.map(([, value]) => value) as Data) : Object.fromEntries(kept);
}
