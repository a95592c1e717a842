/*
 * Parses the passenger text of a booking, checks it against the search and adds up the baggage
 * fee.
 */
import { refuse } from '../core/refusal.ts';
import { bagPrice } from '../shared/flights/baggage.ts';
import type { Party } from './fares.ts';

/**
 * The anchors make the pattern cover a whole record, so a missing, extra or reordered field fails.
 * The groups capture type, title, senior id and the two baggage digits.
 */
const passenger = new RegExp(
  `^${[
    'T:([ACIS])',
    'TL:([1-4])',
    'FN:[A-Za-z][A-Za-z ]*',
    'LN:[A-Za-z][A-Za-z ]*',
    'DOB:(?:[0-2]\\d|3[01])/(?:0\\d|1[0-2])/\\d{4}',
    'S:([^|]*)',
    'OB:(\\d)',
    'RB:(\\d)',
    'N:1',
  ].join('\\|\\^@\\^\\|')}$`,
);

/** Returns the baggage fee in centavos. Refuses passengers who don't match the search. */
export function baggageFeeOf(text: string, party: Party, isRoundTrip: boolean) {
  const people = text.split('|*|').map((record) => {
    const [, type, title, seniorId, onward, back] =
      passenger.exec(record) ?? refuse('Invalid passenger details.');
    // Titles 3 and 4 belong to children and infants, 1 and 2 to adults and seniors.
    if ('CI'.includes(type) !== Number(title) > 2)
      refuse('The title does not match the passenger.');
    // A senior must have an id, and the others must not.
    if ((type === 'S') !== (seniorId !== '')) refuse('Invalid senior ID.');
    const bags =
      bagPrice(Number(onward), type !== 'I') + bagPrice(Number(back), type !== 'I' && isRoundTrip);
    return { type, bags };
  });
  const { adult, children, infant, senior } = party;
  // Order counts too: two adults and a child must come as "AAC".
  const expected = (senior ? 'S' : 'A').repeat(adult) + 'C'.repeat(children) + 'I'.repeat(infant);
  if (people.map(({ type }) => type).join('') !== expected)
    refuse('Passengers do not match the search.');
  return people.reduce((sum, { bags }) => sum + bags, 0);
}
