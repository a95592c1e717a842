// The ticketing server packs a list of flights or passengers into one text, without any escaping.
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

/** Writes fields with their names: "FN:Juan". */
export const toNamedFields = (fields: Record<string, Field>) =>
  Object.entries(fields).map(([name, value]) => `${name}:${value ?? ''}`);

export const parseNamedFields = (fields: readonly string[]): Record<string, string | undefined> =>
  Object.fromEntries(fields.map((field) => field.split(':')));

/** Removes "|" from free text, where it could start a new field or passenger. */
export const withoutSeparators = (text: string) => text.replaceAll('|', '');
