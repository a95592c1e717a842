import { Validators } from '@/core/validators';
import { type BillerField, type Entries, labelKey, textOf } from '../records';
import type { Agency } from './agency';
import { PAGIBIG_BILLER_CODE, pagibig } from './pagibig';
import { SSS_BILLER_CODE, sss } from './sss';

type Code = string | number;

const agencies: Record<number, Agency | undefined> = {
  [PAGIBIG_BILLER_CODE]: pagibig,
  [SSS_BILLER_CODE]: sss,
};

const agencyOf = (code: Code) => agencies[Number(code)];
const fieldsOf = (code: Code) => agencyOf(code)?.fields ?? [];

export const isGovernmentBiller = (code: Code) => agencyOf(code) !== undefined;

function keyOf(agency: Agency, { fieldName, fieldFormat = '' }: BillerField) {
  const [name, label] = [fieldName.toLowerCase(), fieldFormat.toLowerCase()];
  const has = (...words: string[]) => words.every((word) => `${name} ${label}`.includes(word));
  return agency.keyOf({ name, label, has });
}

/**
 * For a government biller, returns all the agency's fields in a fixed order, whatever the server
 * sent; for others, the server's fields.
 */
export function prepareFields(code: Code, fields: readonly BillerField[]): readonly BillerField[] {
  const agency = agencyOf(code);
  if (!agency) return fields;
  const sent = new Map(fields.map((field) => [keyOf(agency, field), field]));
  return agency.fields.map(({ isVisible, validate, ...own }) => {
    const serverField = sent.get(own.fieldName);
    return {
      ...serverField,
      ...own,
      ...(serverField && agency.usesServerWidth && { fieldWidth: serverField.fieldWidth }),
    };
  });
}

export const getHiddenFieldNames = (code: Code, entries: Entries) =>
  fieldsOf(code)
    .filter(({ isVisible }) => isVisible && !isVisible(entries))
    .flatMap(({ fieldName, fieldList }) =>
      fieldList ? [fieldName, labelKey(fieldName)] : [fieldName],
    );

export function getVisibleFields(code: Code, fields: readonly BillerField[], entries: Entries) {
  const hidden = getHiddenFieldNames(code, entries);
  return fields.filter(({ fieldName }) => !hidden.includes(fieldName));
}

/** Also checks the values of hidden fields. Empty values have no errors. */
export function formatErrors(code: Code, entries: Entries): Record<string, string> {
  const errors = fieldsOf(code).flatMap(({ fieldName, validate }) => {
    const text = textOf(entries[fieldName]);
    const message = text && validate?.(text);
    return message ? [[fieldName, message]] : [];
  });
  return Object.fromEntries(errors);
}

/**
 * What is sent for a government biller: all its fields, hidden ones as '', but not the labels of
 * the chosen options. For other billers, the entries are sent unchanged.
 */
export function buildTransactPayload(code: Code, entries: Entries): Entries {
  const agency = agencyOf(code);
  if (!agency) return entries;
  const hidden = getHiddenFieldNames(code, entries);
  const visible = Object.fromEntries(
    Object.entries(entries).filter(([name]) => !hidden.includes(name) && !name.endsWith('_ddname')),
  );
  const empty = Object.fromEntries(agency.fields.map(({ fieldName }) => [fieldName, '']));
  return { ...empty, ...visible, ...agency.payload(visible) };
}

/** Formats "012025" as "01 2025" while the member types. */
export function formatMonthYearValue(code: Code, key: string, text: string) {
  const field = fieldsOf(code).find(({ fieldName }) => fieldName === key);
  if (!field?.monthYearFormat) return text;
  return Validators.numberOnly(text)
    .slice(0, 6)
    .replace(/^\d\d(?=\d)/, '$& ');
}
