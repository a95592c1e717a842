import { toCentavos } from '@/core/money';
import { type BillerField, type Choice, type Entries, textOf } from '../records';

type AgencyField = BillerField & {
  /** The field is there only while this holds. */
  shows?: (entries: Entries) => boolean;
  /** What is wrong with a filled value. */
  check?: (text: string) => string | false;
};

/** A field of the server in lower case; `has` looks for all its words in name and label together. */
type Clues = { name: string; label: string; has: (...words: string[]) => boolean };

/** What the app knows better of a government biller than its server. */
export type Agency = {
  fields: readonly AgencyField[];
  /** Which of them a field of the server's is. */
  keyOf: (clues: Clues) => string | undefined;
  /** A field that the server sent keeps its own width. */
  takesWidth: boolean;
  payload: (entries: Entries) => Entries;
};

export const dropDown = (
  fieldName: string,
  fieldFormat: string,
  options: Record<string, string>,
) => ({
  fieldName,
  fieldFormat,
  fieldType: 'DropDown',
  fieldList: Object.entries(options).map(([id, name]): Choice => ({ id, name })),
});

export const monthYear = (fieldName: string, fieldFormat: string): AgencyField => ({
  fieldName,
  fieldFormat,
  fieldType: 'MonthYear',
  fieldPlaceholder: 'MM YYYY',
  monthYearFormat: 'MM YYYY',
  check: (text) => !/^\d{2}\s\d{4}$/.test(text.trim()) && 'Use MM YYYY format',
});

export const payorType = dropDown('payor_type', 'Payor Type', { 1: 'Individual', 2: 'Employer' });

export const amount: AgencyField = {
  fieldName: 'amount',
  fieldFormat: 'Amount',
  fieldType: 'Numeric',
  fieldWidth: 15,
  check: (text) => !(toCentavos(text) >= 5_00) && 'Minimum amount is 5',
};

export const accountNames = ['account_no', 'accountnumber', 'accountno'];

/** The first of these entries that is filled, or the empty text. */
export const firstOf = (entries: Entries, ...names: string[]) =>
  names.map((name) => textOf(entries[name])).find(Boolean) ?? '';

export const accountOf = (entries: Entries) =>
  firstOf(entries, 'account_no', 'accountNumber', 'accountno').trim();
