import { readFileSync } from 'node:fs';
import { refuse } from '../core/refusal.ts';
import { bagPrice } from '../shared/flights/baggage.ts';
import type { Counts } from '../shared/flights/searches.ts';
import type { Provider } from './fares.ts';

const listed: { name: string; code: string }[] = JSON.parse(
  readFileSync(new URL('../../src/assets/countries.json', import.meta.url), 'utf8'),
);

export const countries = listed.map(({ name, code }) => ({ country: name, code }));

const closed = (...fields: string[]) => fields.map((field) => `${field}\\|\\^@\\^\\|`).join('');

const longDate = '[A-Z][a-z]{2} [A-Z][a-z]{2} \\d\\d \\d{4} \\d\\d:\\d\\d:\\d\\d GMT[+-]\\d{4}';
const country = `(?:${countries.map(({ code }) => code).join('|')})`;

const who = closed(
  'T:([ACI])',
  'TL:([1-4])',
  'FN:[A-Za-z][A-Za-z ]*',
  'LN:[A-Za-z][A-Za-z ]*',
  'DOB:(?:[0-2]\\d|3[01])/(?:0\\d|1[0-2])/\\d{4}',
  'S:',
  'OB:(\\d)',
);

const papers = closed(
  'PN:[^|]+',
  `PED:${longDate}`,
  `PIC:${country}`,
  'VN:[^|]+',
  `VED:${longDate}`,
  `VIC:${country}`,
);

const endings = {
  via: '',
  quillon: '',
  abacus: papers,
  amadeus: papers,
  scoot: closed('GEN:(?:Male|Female)') + papers,
};

/** Returns the baggage fee in centavos. Refuses passengers who don't match the priced fare. */
export function bagsOf(text: string, provider: Provider, party: Counts, isRoundTrip: boolean) {
  const passenger = new RegExp(`^${who}RB:([1-9]?)${endings[provider]}$`);
  const people = text.split('|*|').map((record) => {
    const [, type, title, onward, back] =
      passenger.exec(record) ?? refuse('INVALID PASSENGER DETAILS');
    if ((type !== 'A') !== Number(title) > 2) refuse('THE TITLE DOES NOT MATCH THE PASSENGER');
    const bags =
      bagPrice(Number(onward), type !== 'I') + bagPrice(Number(back), type !== 'I' && isRoundTrip);
    return { type, bags };
  });
  const due = 'A'.repeat(party.adult) + 'C'.repeat(party.children) + 'I'.repeat(party.infant);
  if (people.map(({ type }) => type).join('') !== due) refuse('PASSENGERS DO NOT MATCH THE SEARCH');
  return people.reduce((sum, { bags }) => sum + bags, 0);
}
