import { today } from '@/core/dates';
import { errorText } from '@/core/errors';
import { Validators } from '@/core/validators';

type Part = string | null | undefined;

/** The parts that are there, with single blanks between the words. */
export const joinWords = (...parts: Part[]) => parts.join(' ').trim().replace(/\s+/g, ' ');

export const fullName = ({ fname, mname, lname }: { fname?: Part; mname?: Part; lname?: Part }) =>
  joinWords(fname, mname, lname);

/** What partners take as a name: a to z and blanks, none in front. "Peña" becomes "Pena". */
export const plainName = (text: string) =>
  Validators.letterOnlyWithSpaceNotFront(Validators.letterOnlyWithSpace(text));

/** For the `SearchRow` of a search by both names. */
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

/** Some methods refuse where others give an empty list. */
export const isNotFound = (error: unknown) =>
  ['NO DATA', 'NO MATCH FOUND'].includes(errorText(error));
