import { today } from '@/core/dates';
import { errorText } from '@/core/errors';
import { Validators } from '@/core/validators';

type TextPart = string | null | undefined;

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

/** Some server methods return this error instead of an empty list. */
export const isNotFound = (error: unknown) =>
  ['NO DATA', 'NO MATCH FOUND'].includes(errorText(error));
