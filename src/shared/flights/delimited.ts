// How the ticketing server packs flights and passengers into one text. Nothing is escaped.
const betweenFields = '|^@^|';
const betweenRecords = '|*|';

type Field = string | number | null | undefined;

export const writeRecords = (records: readonly (readonly Field[])[]) =>
  records.map((fields) => fields.join(betweenFields)).join(betweenRecords);

export const readRecords = (text?: string | null): string[][] =>
  text
    ? String(text)
        .split(betweenRecords)
        .map((record) => record.split(betweenFields))
    : [];

/** Fields that carry their names: "FN:Juan". */
export const toNamedFields = (fields: Record<string, Field>) =>
  Object.entries(fields).map(([name, value]) => `${name}:${value ?? ''}`);

export const parseNamedFields = (fields: readonly string[]): Record<string, string | undefined> =>
  Object.fromEntries(fields.map((field) => field.split(':')));

/** For free text on its way into a record, where it could else begin a field or a passenger of its own. */
export const withoutSeparators = (text: string) => text.replaceAll('|', '');
