import { today } from '@/core/dates';
import { errorText } from '@/core/errors';
import { Validators } from '@/core/validators';

type TextPart = string | null | undefined;

/** Joins the parts that are not empty, with single spaces between the words. */
export const joinTrimmed = (...parts: TextPart[]) => parts.join(' ').trim().replace(/\s+/g, ' ');

export const fullName = ({
  fname,
  mname,
  lname,
}: {
  fname?: TextPart;
  mname?: TextPart;
  lname?: TextPart;
}) => joinTrimmed(fname, mname, lname);

/**
 * Partners accept only the letters a to z and spaces, and no space in front. "Peña" becomes "Pena".
 */
export const plainName = (text: string) =>
  Validators.letterOnlyWithSpaceNotFront(Validators.letterOnlyWithSpace(text));

/** Fields for a `SearchRow` that searches by first and last name. */
export const nameSearchFields = [
  [
    { key: 'firstname', label: 'First name', filter: plainName },
    { key: 'lastname', label: 'Last name', filter: plainName },
  ],
] as const;

export const birthDateField = {
  key: 'birthdate',
  kind: 'date',
  label: 'Birth Date',
  icon: 'date_icon',
  format: 'YYYY/MM/DD',
  maximumDate: () => today(),
} as const;

/**
 * Whether an error only says that nothing was found. Some server methods return it instead of an
 * empty list.
 */
export const isNotFound = (error: unknown) =>
  ['NO DATA', 'NO MATCH FOUND'].includes(errorText(error));
