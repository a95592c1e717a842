/*
 * Checks the passenger text of a booking and works out its baggage fee. The patterns are put
 * together once, when the module loads, from the country list and small field patterns, and
 * baggageFeeOf picks the ending that its provider needs. It then reads the records one by one and
 * compares their types with the search.
 */
import { readFileSync } from 'node:fs';
import { refuse } from '../core/refusal.ts';
import { bagPrice } from '../shared/flights/baggage.ts';
import type { PassengerCounts } from '../shared/flights/searches.ts';
import type { Provider } from './fares.ts';

const countryList: { name: string; code: string }[] = JSON.parse(
  readFileSync(new URL('../../src/assets/countries.json', import.meta.url), 'utf8'),
);

export const countries = countryList.map(({ name, code }) => ({ country: name, code }));

/**
 * Ends each field with the separator |^@^|, escaped for use in a regular expression.
 */
const fieldsPattern = (...fields: string[]) =>
  fields.map((field) => `${field}\\|\\^@\\^\\|`).join('');

/**
 * The shape of a JavaScript date string up to its offset, such as "Mon Mar 05 1990 00:00:00
 * GMT+0800".
 */
const longDate = '[A-Z][a-z]{2} [A-Z][a-z]{2} \\d\\d \\d{4} \\d\\d:\\d\\d:\\d\\d GMT[+-]\\d{4}';
const country = `(?:${countries.map(({ code }) => code).join('|')})`;

/**
 * The three groups here and the one for RB are read by position in baggageFeeOf, so a new
 * capturing group would shift them.
 */
const personPattern = fieldsPattern(
  'T:([ACI])',
  'TL:([1-4])',
  'FN:[A-Za-z][A-Za-z ]*',
  'LN:[A-Za-z][A-Za-z ]*',
  'DOB:(?:[0-2]\\d|3[01])/(?:0\\d|1[0-2])/\\d{4}',
  'S:',
  'OB:(\\d)',
);

const documentsPattern = fieldsPattern(
  'PN:[^|]+',
  `PED:${longDate}`,
  `PIC:${country}`,
  'VN:[^|]+',
  `VED:${longDate}`,
  `VIC:${country}`,
);

const endPatterns = {
  via: '',
  quillon: '',
  abacus: documentsPattern,
  amadeus: documentsPattern,
  scoot: fieldsPattern('GEN:(?:Male|Female)') + documentsPattern,
};

/** Returns the baggage fee in centavos. Refuses passengers who don't match the search. */
export function baggageFeeOf(
  text: string,
  provider: Provider,
  party: PassengerCounts,
  isRoundTrip: boolean,
) {
  // RB has no separator after it, so the provider's further fields follow directly. An empty RB
  // becomes 0 through Number.
  const passenger = new RegExp(`^${personPattern}RB:([1-9]?)${endPatterns[provider]}$`);
  const people = text.split('|*|').map((record) => {
    const [, type, title, onward, back] =
      passenger.exec(record) ?? refuse('Invalid passenger details.');
    // Adults take titles 1 and 2, children and infants 3 and 4. T:C with TL:2 is refused.
    if ((type !== 'A') !== Number(title) > 2) refuse('The title does not match the passenger.');
    const bags =
      bagPrice(Number(onward), type !== 'I') + bagPrice(Number(back), type !== 'I' && isRoundTrip);
    return { type, bags };
  });
  // The order counts too: two adults, a child and an infant must come as "AACI".
  const expected = 'A'.repeat(party.adult) + 'C'.repeat(party.children) + 'I'.repeat(party.infant);
  if (people.map(({ type }) => type).join('') !== expected)
    refuse('Passengers do not match the search.');
  return people.reduce((sum, { bags }) => sum + bags, 0);
}
