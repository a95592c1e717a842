/*
 * Makes up flight offers for a search from a fixed table and writes an offer out as text. faresOf
 * picks the providers that fit the airline and cabin, has legOf build the flights of each
 * direction and passes its sums to feesOf for the pricing. textsOf joins the flights and fees of
 * one such fare into delimited strings. It cuts each flight's values by position, so the order of
 * the properties in legOf is part of the text format.
 */
import { md5 } from '../core/members.ts';
import { feesOf, timestampOf } from '../shared/flights/fares.ts';
import type { PassengerCounts } from '../shared/flights/searches.ts';

/** Each provider's airline, its stopover airports, and an adult's one-way base fare in centavos. */
const offers = {
  via: { code: '5J', name: 'Cebu Pacific', hubs: [], departure: '0610', adultFare: 5499_50 },
  abacus: {
    code: 'PR',
    name: 'Philippine Airlines',
    hubs: [],
    departure: '0925',
    adultFare: 9850_00,
  },
  scoot: { code: 'TR', name: 'Scoot', hubs: ['SIN'], departure: '2140', adultFare: 6120_25 },
  quillon: { code: 'AK', name: 'AirAsia', hubs: ['KUL'], departure: '1300', adultFare: 5890_00 },
  amadeus: {
    code: 'CX',
    name: 'Cathay Pacific',
    hubs: ['HKG', 'TPE'],
    departure: '0745',
    adultFare: 11_300_00,
  },
};

export type Provider = keyof typeof offers;

export const providers = Object.keys(offers) as Provider[];

const cabins = {
  Any: { Class: 'Y', priceFactor: 1 },
  Economy: { Class: 'Y', priceFactor: 1 },
  Business: { Class: 'J', priceFactor: 3 },
  'First Class': { Class: 'F', priceFactor: 5 },
};

type Search = PassengerCounts &
  Record<'origin' | 'destination' | 'leavedate' | 'airline', string> & {
    returndate?: string;
    selectedCabin: keyof typeof cabins;
    markup: number;
  };

function legOf(provider: Provider, search: Search, day: string, isBack: boolean) {
  const { code, name, hubs, departure } = offers[provider];
  const { origin, destination } = search;
  // A hub that is itself an end of the journey is left out, so amadeus from HKG stops only at TPE.
  const stops = [
    origin,
    ...hubs.filter((hub) => hub !== origin && hub !== destination),
    destination,
  ];
  if (isBack) stops.reverse();
  const { Class } = cabins[search.selectedCabin];
  // Each pair of neighbouring stops is one flight: slice(1) shifts the list, so stops[index] is
  // the stop before Destination. With scoot, MNL to NRT gives 400 to SIN and 412 onward, and the
  // way back gives 501 and 513. Departures are 300 apart and a flight takes 205, which leaves 95
  // for the change.
  return stops.slice(1).map((Destination, index) => ({
    Carrier: name,
    CarrierID: code,
    FlightNumber: String((isBack ? 501 : 400) + index * 12),
    Source: stops[index],
    Destination,
    DepartureTimeStamp: timestampOf(day, departure, index * 300),
    ArrivalTimeStamp: timestampOf(day, departure, index * 300 + 205),
    Class,
    FareBasis: `${Class}LOW`,
    ResBookDesigCode: 'T',
    MarketingAirline: code,
    OperatingAirline: code,
    S_Terminal: '3',
    D_Terminal: '1',
    FreeBaggage: '7KG',
  }));
}

export type Fare = ReturnType<typeof faresOf>[number];

/** Fares for the whole journey and all passengers. Two of the providers only have economy seats. */
export function faresOf(search: Search) {
  const { adult, children, infant, leavedate, returndate, markup } = search;
  const { priceFactor } = cabins[search.selectedCabin];
  const journeys = returndate ? 2 : 1;
  const seats = (adult + children) * journeys;
  // The airline 'AL' matches every provider, while another value must equal the carrier's code.
  return providers
    .filter((provider) => ['AL', offers[provider].code].includes(search.airline))
    .filter((provider) => priceFactor === 1 || !['via', 'quillon'].includes(provider))
    .map((provider) => {
      const { code, adultFare } = offers[provider];
      // For two adults, a child and an infant on an economy round trip with abacus, seats is 6:
      // base is 985000 * 6 + 90000 * 2 = 6090000 centavos and tax is 125030 * 6 = 750180. Infants
      // add no tax, and the system amount doesn't grow with the party.
      const [base, tax, system] = [
        adultFare * priceFactor * seats + 900_00 * infant * journeys,
        1250_30 * seats,
        150_00,
      ];
      const hasTravelTax = provider === 'abacus' || provider === 'amadeus';
      return {
        onward: legOf(provider, search, leavedate, false),
        back: returndate ? legOf(provider, search, returndate, true) : undefined,
        pricing: {
          provider,
          ...feesOf(base, tax, system, markup),
          validatingAirlineCode: code,
          identifier: provider === 'via' ? undefined : md5(provider + leavedate).slice(0, 12),
          PHtravelTax: hasTravelTax ? '1620' : undefined,
          commission: hasTravelTax ? '0' : undefined,
        },
      };
    });
}

/**
 * How many values of a flight each provider's text keeps once Carrier is removed: 8 end at
 * FareBasis, 11 at OperatingAirline, 13 at D_Terminal and 14 at FreeBaggage.
 */
const fieldCounts = { via: 8, quillon: 8, abacus: 11, scoot: 13, amadeus: 14 };

/**
 * A one-way fare has no back, so the default gives it an empty return text.
 */
export function textsOf({ onward, back = [], pricing }: Fare) {
  const { provider, currency, BaseFareFee, TaxFee, SystemFee, TotalFee } = pricing;
  const leg = (flights: Fare['onward']) =>
    flights
      .map(({ Carrier, ...sent }) =>
        Object.values(sent).slice(0, fieldCounts[provider]).join('|^@^|'),
      )
      .join('|*|');
  const airline = ['abacus', 'amadeus'].includes(provider)
    ? `,validatingAirline:${pricing.validatingAirlineCode}`
    : '';
  return {
    onward: leg(onward),
    return: leg(back),
    onwardPricing: `currency:${currency},BaseFareFee:${BaseFareFee},TaxFee:${TaxFee},SystemFee:${SystemFee},TotalFee:${TotalFee}${airline}`,
  };
}
