import { toCentavos } from '@/core/money';
import { type BillerField, type Choice, type Entries, textOf } from '../records';

type AgencyField = BillerField & {
  isVisible?: (entries: Entries) => boolean;
  validate?: (text: string) => string | false;
};

/**
 * A server field in lower case; `has` returns whether name and label together contain all the
 * words.
 */
type FieldText = { name: string; label: string; has: (...words: string[]) => boolean };

/** Replaces the form that the server sends for a government biller. */
export type Agency = {
  fields: readonly AgencyField[];
  /** Returns the name of the agency's field that matches a field from the server. */
  keyOf: (clues: FieldText) => string | undefined;
  usesServerWidth: boolean;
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
  validate: (text) => !/^\d{2}\s\d{4}$/.test(text.trim()) && 'Use MM YYYY format',
});

export const payorType = dropDown('payor_type', 'Payor Type', { 1: 'Individual', 2: 'Employer' });

export const amount: AgencyField = {
  fieldName: 'amount',
  fieldFormat: 'Amount',
  fieldType: 'Numeric',
  fieldWidth: 15,
  validate: (text) => !(toCentavos(text) >= 5_00) && 'Minimum amount is 5',
};

export const accountNames = ['account_no', 'accountnumber', 'accountno'];

export const firstOf = (entries: Entries, ...names: string[]) =>
  names.map((name) => textOf(entries[name])).find(Boolean) ?? '';

export const accountOf = (entries: Entries) =>
  firstOf(entries, 'account_no', 'accountNumber', 'accountno').trim();
