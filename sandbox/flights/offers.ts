// The provider's timetable and fares: made up, but the same whenever a search is repeated.
import { randomUUID } from 'node:crypto';
import { createRequire } from 'node:module';
import { type Airport, airportOf, isInPhilippines } from '../shared/flights/airports.ts';

/**
 * The require call returns an untyped value, so this cast is the only description of it. The null
 * in it is why carrierOf falls back to the bare code.
 */
const { getAirlineByIata } = createRequire(import.meta.url)('aircodes') as {
  getAirlineByIata: (code: string) => { name: string } | null;
};

type Sector = { from: Airport; to: Airport; date: string };

/**
 * The first sector is the way out and the second, if there is one, the way back. Offers keep a
 * reference to this object, and repricing compares those references, so a search must not be
 * copied.
 */
export type Search = {
  sectors: Sector[];
  pax: { adt: number; chd: number; inf: number };
  cabin: keyof typeof cabins;
  /** Set if all passengers are seniors, or all are persons with disability. */
  discount?: 'senior' | 'pwd';
  airline?: string;
};

export type Offer = {
  key: string;
  search: Search;
  /**
   * A combined offer covers both directions under one key and one fare.
   */
  part: 'onward' | 'return' | 'combined';
  /** In centavos, for all passengers. */
  fare: number;
  flights: ReturnType<typeof flightsOf>['flights'];
  /**
   * Minutes in one entry per direction, so a combined offer has two, while its flights are in one
   * flat list.
   */
  journeyInfo: { journeyTime: number }[];
};

const cabins = {
  ECONOMY: { letter: 'Y', priceFactor: 1 },
  BUSINESS: { letter: 'C', priceFactor: 2.5 },
  FIRST: { letter: 'F', priceFactor: 4 },
};

type TimetableEntry = {
  carrier: string;
  number: number;
  /** Minutes after midnight. */
  departure: number;
  /** In centavos, for one adult and one way. */
  fare: number;
  /**
   * Codes in the order of the outward trip. flightsOf reverses them for the way back.
   */
  stops?: string[];
};

const domesticTimetable: TimetableEntry[] = [
  { carrier: 'PR', number: 1845, departure: 375, fare: 2480_35 },
  { carrier: '5J', number: 561, departure: 520, fare: 1399_10 },
  { carrier: 'Z2', number: 773, departure: 785, fare: 1650_20 },
  { carrier: 'DG', number: 6041, departure: 970, fare: 1988_00, stops: ['ILO'] },
];

const internationalTimetable: TimetableEntry[] = [
  { carrier: 'PR', number: 428, departure: 430, fare: 5890_45 },
  { carrier: '5J', number: 5054, departure: 345, fare: 3975_10 },
  { carrier: 'CX', number: 904, departure: 480, fare: 4620_80, stops: ['HKG'] },
  { carrier: 'SQ', number: 915, departure: 190, fare: 7150_00, stops: ['SIN', 'BKK'] },
];

/**
 * The first sector is enough, because readSearch only accepts a return between the same two
 * airports.
 */
export const isDomestic = ({ sectors: [{ from, to }] }: Search) =>
  isInPhilippines(from) && isInPhilippines(to);

/** For example, the name "Cebu Air, Inc. d/b/a Cebu Pacific Air" becomes "Cebu Pacific Air". */
const carrierOf = (code: string) => ({
  code,
  name: (getAirlineByIata(code)?.name ?? code).replace(
    /.* (d\/b|t)\/a |,? (Inc\.|Ltd\.|Limited)$/g,
    '',
  ),
});

/**
 * Minutes may exceed 1440: 1500 minutes after 2025-06-01 becomes 2025-06-02T01:00:00. The slice
 * cuts off the milliseconds and the Z.
 */
const airportDetail = ({ Code, Airport }: Airport, date: string, minutes: number) => ({
  code: Code,
  name: Airport,
  terminal: `Terminal ${(Code.charCodeAt(0) % 3) + 1}`,
  time: new Date(Date.parse(date) + minutes * 60_000).toISOString().slice(0, 19),
});

const layover = 70;

function flightsOf(service: TimetableEntry, search: Search, isReturn: boolean) {
  // The flag doubles as an index: false reads sector 0 and true sector 1, which must exist.
  const { from, to, date } = search.sectors[Number(isReturn)];
  // A stop that is also an end of the trip is dropped. The filter also makes a new array, so the
  // reverse below leaves the timetable untouched.
  const stops = (service.stops ?? []).filter((code) => code !== from.Code && code !== to.Code);
  const airports = [from, ...(isReturn ? stops.reverse() : stops).map(airportOf), to];
  // Minutes for each leg, derived from the flight number to stay the same between searches.
  // Domestic 561 leaves remainder 1, so it takes 55 + 5 = 60.
  const length = (isDomestic(search) ? 55 : 170) + (service.number % 7) * 5;
  const flights = airports.slice(1).map((next, index) => {
    const leaves = service.departure + index * (length + layover);
    return {
      carrier: carrierOf(service.carrier),
      flightNo: String(service.number + index * 10 + Number(isReturn)),
      depDetail: airportDetail(airports[index], date, leaves),
      arrDetail: airportDetail(next, date, leaves + length),
      classDetail: { adt: { class: cabins[search.cabin].letter } },
      isReturn,
    };
  });
  // There is one layover fewer than there are flights: two legs of 55 minutes take 2 × 125 − 70 =
  // 180.
  return { flights, journeyTime: flights.length * (length + layover) - layover };
}

/**
 * Without an airline, each carrier is compared with itself and stays. An airline that isn't in the
 * timetable gives an empty list.
 */
const timetableFor = (search: Search) =>
  (isDomestic(search) ? domesticTimetable : internationalTimetable).filter(
    ({ carrier }) => carrier === (search.airline ?? carrier),
  );

export const airlinesFor = (search: Search) =>
  timetableFor(search).map(({ carrier }) => carrierOf(carrier));

export function offersFor(search: Search, part: Offer['part']): Offer[] {
  const { pax, cabin, discount } = search;
  // Two adults, a child and an infant count as 2 + 0.75 + 0.1 = 2.85 seats. A discount takes a
  // fifth off the total.
  const seats = (pax.adt + pax.chd * 0.75 + pax.inf * 0.1) * (discount ? 0.8 : 1);
  const directions = { onward: [false], return: [true], combined: [false, true] }[part];
  // The fare is rounded to whole centavos. For two adults in business on a combined PR 428, it is
  // 589045 × 2 × 2.5 × 2 = 5890450. Keys are new in each search.
  return timetableFor(search).map((service) => {
    const journeys = directions.map((isReturn) => flightsOf(service, search, isReturn));
    return {
      key: randomUUID(),
      search,
      part,
      fare: Math.round(service.fare * seats * cabins[cabin].priceFactor * journeys.length),
      flights: journeys.flatMap(({ flights }) => flights),
      journeyInfo: journeys.map(({ journeyTime }) => ({ journeyTime })),
    };
  });
}

export const fareOf = (centavos: number) => ({ totalFare: { total: { amount: centavos / 100 } } });

export const journeyOf = ({ key, fare, flights, journeyInfo }: Offer) => ({
  key,
  fares: fareOf(fare),
  flights,
  journeyInfo,
});

const bags = [
  { code: 'BG20', desc: '20KG', amount: 450.5 },
  { code: 'BG32', desc: '32KG', amount: 899 },
];

/**
 * Both ways use the key of the first offer, told apart by the suffix, even if the return is an
 * offer of its own.
 */
export function baggageOf([{ key, search }]: Offer[]) {
  const baggageFor = (way: string) => [{ key: `${key}/${way}`, data: bags }];
  return { onward: baggageFor('onward'), return: search.sectors[1] ? baggageFor('return') : [] };
}

export const rulesOf = ({ flights: [{ carrier }] }: Offer) => `<h3>${carrier.name}</h3>
<p><b>Changes</b><br>Up to 24 hours before departure, for a fee and the difference in fare.</p>
<p><b>Refunds</b><br>Taxes are refundable; the base fare is not.</p>
<div style="display:none"><b>No-show</b><br>If you miss a flight, the rest of your trip is cancelled.</div>
<p><a href="/helpdesk">The carrier's conditions</a></p>
<script>document.body.textContent = 'The script ran.'</script>`;
