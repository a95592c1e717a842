import countries from '@/assets/countries.json';
import { notEmpty, type Rule, type Values } from '@/components/form/useForm';
import { today } from '@/core/dates';
import type { Airline } from './airlines';
import { limitToAdults, maxPassengers, type PassengerSelection } from './passengers';
import type { Airport } from './requests';

export type SearchSettings = {
  /**
   * If set, origin and destination are each chosen by country, city and airport; otherwise from one
   * list of domestic airports.
   */
  international: boolean;
  roundTrip: boolean;
  /** If set, the return may be on the day of the departure. */
  sameDay: boolean;
  /** The first airline and the first cabin are preselected. */
  airlines: readonly Airline[];
  cabins: readonly string[];
  checkboxes: readonly ('senior' | 'pwd')[];
  /** If set, at least one adult is kept while there are children or infants. */
  requireAdult?: boolean;
};

export const sameDestinationMessage = 'Please select other destination';

const countryNames = countries.map(({ name }) => name);

const cityOf = ({ City = '' }: Airport) => (City === 'Metro Manila City' ? 'Metro Manila' : City);

export const citiesOf = (airports: Airport[]) => [...new Set(airports.map(cityOf))].filter(Boolean);

export const airportsOfCity = (airports: Airport[], city: unknown) =>
  airports
    .filter((airport) => cityOf(airport) === city)
    .map(({ Airport, Code }) => ({ id: Code, name: `${Code} – ${Airport}` }));

const placeField = { kind: 'choice', icon: 'airplane', keepsSearch: true } as const;

/** `airports` are those of the selected country. */
export function internationalFields<End extends 'Origin' | 'Destination'>(
  end: End,
  airports: Airport[],
  international: boolean,
) {
  const when = () => international;
  return [
    {
      ...placeField,
      when,
      key: `country${end}`,
      label: `${end} Country`,
      icon: 'nationality',
      options: countryNames,
      alsoSet: () => ({ [`city${end}`]: undefined, [`airport${end}`]: undefined }),
    },
    {
      ...placeField,
      when,
      key: `city${end}`,
      label: `${end} City`,
      icon: 'city',
      options: citiesOf(airports),
      disabled: airports.length === 0,
      alsoSet(city: unknown) {
        const [only, another] = airportsOfCity(airports, city);
        return { [`airport${end}`]: another ? undefined : only };
      },
    },
    {
      ...placeField,
      when,
      key: `airport${end}`,
      label: `${end} Airport`,
      options: (values: Values) => airportsOfCity(airports, values[`city${end}`]),
      disabled: (values: Values) => !values[`city${end}`],
    },
  ] as const;
}

const idOf = (option: unknown) => (option as { id?: string } | undefined)?.id;

const notTheOrigin: Rule<unknown> = (destination, { origin }) =>
  idOf(destination) === idOf(origin) && sameDestinationMessage;

export function domesticFields(airports: Airport[], international: boolean) {
  const options = airports.map((airport) => ({
    id: airport.Code,
    name: `${cityOf(airport)} (${airport.Code})`,
    detail: airport.Airport === airport.City ? undefined : airport.Airport,
  }));
  const both = {
    ...placeField,
    options,
    when: () => !international,
    disabled: options.length === 0,
  };
  return [
    { ...both, key: 'origin', label: 'Origin' },
    {
      ...both,
      key: 'destination',
      label: 'Destination',
      required: false,
      rules: [notTheOrigin, notEmpty],
    },
  ] as const;
}

export function returnError(departing: string, returning: string, sameDay: boolean) {
  if (sameDay && returning < departing)
    return 'The returning date must same day or be at least one day ahead of the departing date.';
  if (!sameDay && returning <= departing)
    return 'The returning date must be at least one day ahead of the departing date.';
}

export function tripFields({ roundTrip, sameDay, airlines, cabins }: SearchSettings) {
  const day = { kind: 'date', icon: 'calendar' } as const;
  return [
    { ...day, key: 'departing', label: 'Departing', minimumDate: today() },
    {
      ...day,
      key: 'returning',
      label: 'Returning',
      when: () => roundTrip,
      minimumDate: ({ departing }: Values) => String(departing) || today(),
      rules: [
        (returning: string, { departing }: Values) =>
          returnError(String(departing), returning, sameDay),
      ],
    },
    {
      key: 'selectedAirline',
      label: 'Airline',
      kind: 'choice',
      options: airlines,
      keepsSearch: true,
    },
    { key: 'selectedCabin', label: 'Cabin', kind: 'choice', options: cabins },
  ] as const;
}

export function passengerCountFields({ checkboxes, requireAdult }: SearchSettings) {
  const counter = <Key extends 'adult' | 'children' | 'infant'>(
    key: Key,
    label: string,
    detail: string,
  ) =>
    ({
      key,
      label,
      detail,
      kind: 'counter',
      max: (values: Values) => maxPassengers(values as PassengerSelection)[key],
    }) as const;
  const box = <Key extends 'senior' | 'pwd'>(key: Key, label: string) =>
    ({
      key,
      label,
      kind: 'checkbox',
      required: false,
      when: () => checkboxes.includes(key),
      alsoSet: (isChecked: boolean) =>
        isChecked ? { senior: false, pwd: false, children: 0, infant: 0 } : {},
    }) as const;
  return [
    {
      ...counter('adult', 'Adults', '12 years and above'),
      min: ({ children, infant }: Values) => (requireAdult && (children || infant) ? 1 : 0),
      alsoSet: (adult: number, values: Values) =>
        limitToAdults(adult, values as PassengerSelection),
      rules: [(adult: number) => adult === 0 && 'This field is required.'],
    },
    counter('children', 'Children', '2 to 11 years'),
    counter('infant', 'Infants', 'Under 2 years'),
    [box('senior', 'Senior Citizen'), box('pwd', 'PWD')],
  ] as const;
}
