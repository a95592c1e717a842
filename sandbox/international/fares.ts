import { md5 } from '../core/members.ts';
import { feesOf, stampOf } from '../shared/flights/fares.ts';
import type { Counts } from '../shared/flights/searches.ts';

/** Each provider's airline, its stopover airports, and an adult's one-way base fare in centavos. */
const offers = {
  via: { code: '5J', name: 'Cebu Pacific', hubs: [], leaves: '0610', each: 5499_50 },
  abacus: { code: 'PR', name: 'Philippine Airlines', hubs: [], leaves: '0925', each: 9850_00 },
  scoot: { code: 'TR', name: 'Scoot', hubs: ['SIN'], leaves: '2140', each: 6120_25 },
  quillon: { code: 'AK', name: 'AirAsia', hubs: ['KUL'], leaves: '1300', each: 5890_00 },
  amadeus: {
    code: 'CX',
    name: 'Cathay Pacific',
    hubs: ['HKG', 'TPE'],
    leaves: '0745',
    each: 11_300_00,
  },
};

export type Provider = keyof typeof offers;

export const providers = Object.keys(offers) as Provider[];

const cabins = {
  Any: { Class: 'Y', times: 1 },
  Economy: { Class: 'Y', times: 1 },
  Business: { Class: 'J', times: 3 },
  'First Class': { Class: 'F', times: 5 },
};

type Asked = Counts &
  Record<'origin' | 'destination' | 'leavedate' | 'airline', string> & {
    returndate?: string;
    selectedCabin: keyof typeof cabins;
    markup: number;
  };

function legOf(provider: Provider, asked: Asked, day: string, isBack: boolean) {
  const { code, name, hubs, leaves } = offers[provider];
  const { origin, destination } = asked;
  const stops = [
    origin,
    ...hubs.filter((hub) => hub !== origin && hub !== destination),
    destination,
  ];
  if (isBack) stops.reverse();
  const { Class } = cabins[asked.selectedCabin];
  return stops.slice(1).map((Destination, index) => ({
    Carrier: name,
    CarrierID: code,
    FlightNumber: String((isBack ? 501 : 400) + index * 12),
    Source: stops[index],
    Destination,
    DepartureTimeStamp: stampOf(day, leaves, index * 300),
    ArrivalTimeStamp: stampOf(day, leaves, index * 300 + 205),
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
export function faresOf(asked: Asked) {
  const { adult, children, infant, leavedate, returndate, markup } = asked;
  const { times } = cabins[asked.selectedCabin];
  const ways = returndate ? 2 : 1;
  const seats = (adult + children) * ways;
  return providers
    .filter((provider) => ['AL', offers[provider].code].includes(asked.airline))
    .filter((provider) => times === 1 || !['via', 'quillon'].includes(provider))
    .map((provider) => {
      const { code, each } = offers[provider];
      const [base, tax, system] = [
        each * times * seats + 900_00 * infant * ways,
        1250_30 * seats,
        150_00,
      ];
      const isFull = provider === 'abacus' || provider === 'amadeus';
      return {
        onward: legOf(provider, asked, leavedate, false),
        back: returndate ? legOf(provider, asked, returndate, true) : undefined,
        pricing: {
          provider,
          ...feesOf(base, tax, system, markup),
          validatingAirlineCode: code,
          identifier: provider === 'via' ? undefined : md5(provider + leavedate).slice(0, 12),
          PHtravelTax: isFull ? '1620' : undefined,
          commission: isFull ? '0' : undefined,
        },
      };
    });
}

const fieldCounts = { via: 8, quillon: 8, abacus: 11, scoot: 13, amadeus: 14 };

/** The exact texts by which a pricing request must name a fare. */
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
