import { createRequire } from 'node:module';
import { refuse } from '../../core/refusal.ts';

type ListedAirport = { iata: string; name: string; city: string; country: string };

export type Airport = { City: string; Airport: string; Code: string; country: string };

const airportList: ListedAirport[] = createRequire(import.meta.url)('aircodes/data/airports.json');

/** Airports whose city or country has another name on the server than in the npm package. */
const portalNames: Record<string, Partial<Airport>> = {
  MNL: { City: 'Metro Manila City' },
  SGL: { City: 'Metro Manila City' },
  CEB: { City: 'Cebu' },
  CRK: { City: 'Clark' },
  MPH: { City: 'Caticlan' },
  IAO: { City: 'Siargao' },
  HKG: { country: 'Hong Kong' },
  MFM: { City: 'Macao', country: 'Macao' },
  SIN: { country: 'Singapore' },
};

const countryNames: Record<string, string> = {
  Turkey: 'Türkiye',
  'Czech Republic': 'Czechia',
  England: 'United Kingdom',
  Scotland: 'United Kingdom',
};

const shortened = (name: string) =>
  name.replace(/ [/(].*/, '').replace('International Airport', 'Intl');

const byCode = new Map<string, Airport>(
  airportList.map(({ iata, name, city, country }) => [
    iata,
    {
      City: city,
      Airport: shortened(name),
      Code: iata,
      country: countryNames[country] ?? country,
      ...portalNames[iata],
    },
  ]),
);

export const airportOf = (code: string) => byCode.get(code) ?? refuse(`Airport ${code} not found.`);

export const isInPhilippines = ({ country }: Airport) => country === 'Philippines';

export const airportsIn = (country: string) =>
  [...byCode.values()]
    .filter((airport) => airport.country === country && airport.City)
    .sort((one, other) => one.City.localeCompare(other.City))
    .map(({ City, Airport, Code }) => ({ City, Airport, Code }));
