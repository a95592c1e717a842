import { today } from '@/core/dates';
import { Validators } from '@/core/validators';
import { validatePassengerBirthDate } from './passengerBirthDate';

export type PassengerCounts = { adult: number; children: number; infant: number };

/** `senior` and `pwd` (person with disability) apply to all passengers. */
export type PassengerSelection = PassengerCounts & { senior?: boolean; pwd?: boolean };

const maxTotal = 9;

/**
 * Upper limits of the counters: nine passengers in all, and one infant per adult. Children and
 * infants can't travel without an adult, nor with seniors or PWDs.
 */
export function maxPassengers({
  adult,
  children,
  infant,
  senior,
  pwd,
}: PassengerSelection): PassengerCounts {
  const free = maxTotal - adult - children - infant;
  const allowsChildren = adult > 0 && !senior && !pwd;
  return {
    adult: adult + free,
    children: allowsChildren ? children + free : 0,
    infant: allowsChildren ? Math.min(infant + free, adult) : 0,
  };
}

export const limitToAdults = (
  adult: number,
  { children, infant }: PassengerCounts,
): PassengerCounts => ({
  adult,
  children: adult > 0 ? children : 0,
  infant: Math.min(infant, adult),
});

const typeNames = { S: 'Senior', P: 'PWD', A: 'Adult', C: 'Children', I: 'Infant' };

export type PassengerType = keyof typeof typeNames;

export type PassengerSlot = { type: PassengerType; number: number; heading: string };

/** Lists the passengers to ask for, numbered within each type: "Adult Passenger #1". */
export function passengerSlots({
  adult,
  children,
  infant,
  senior,
  pwd,
}: PassengerSelection): PassengerSlot[] {
  const counts = senior ? { S: adult } : pwd ? { P: adult } : { A: adult, C: children, I: infant };
  return (Object.entries(counts) as [PassengerType, number][]).flatMap(([type, length]) =>
    Array.from({ length }, (_, index) => ({
      type,
      number: index + 1,
      heading: `${typeNames[type]} Passenger #${index + 1}`,
    })),
  );
}

const titlesOf = (type: PassengerType) =>
  type === 'C' || type === 'I' ? ['Miss', 'Mstr'] : ['Mr', 'Ms'];

/** Tickets allow only the letters a to z and spaces in names. */
const name = {
  icon: 'user',
  autoCapitalize: 'words',
  filter: (text: string) =>
    Validators.letterOnlyWithSpaceNotFront(Validators.letterOnlyWithSpace(text)),
} as const;

export const dayField = { kind: 'date', icon: 'calendar', format: 'YYYY/MM/DD' } as const;

/** [2, 12] means from the 2nd to the 12th birthday, both included; 0 means no limit. */
export type AgeRange = readonly [least: number, most: number];

export const commonPassengerFields = (type: PassengerType, [minAge, maxAge]: AgeRange) =>
  [
    {
      key: 'title',
      label: 'Title',
      kind: 'choice',
      placeholder: 'Please select title',
      options: titlesOf(type),
    },
    { ...name, key: 'firstName', label: 'First Name' },
    { ...name, key: 'middleName', label: 'Middle Name (Optional)', required: false },
    { ...name, key: 'lastName', label: 'Last Name' },
    {
      ...dayField,
      key: 'dob',
      label: 'Birth Date',
      maximumDate: today(),
      rules: [(day: string) => validatePassengerBirthDate(day, minAge, maxAge, type)],
    },
  ] as const;
