/*
 * Makes flight offers from a fixed timetable and writes each as the texts by which a client names
 * it. `faresOf` filters the rows, prices them for the whole party and adds the fields of the
 * provider. `textsOf` derives the texts from such an offer, so the fields and their order in
 * `faresOf` decide what later requests must match.
 */
import { md5 } from '../core/members.ts';
import { feesOf, timestampOf } from '../shared/flights/fares.ts';

export type Provider = 'via' | 'abacus' | 'quillon';

/**
 * `senior` works as a flag for the whole party; the prices just test whether it is 0.
 */
export type Party = { adult: number; children: number; infant: number; senior: number };

/**
 * Columns: airline code, name, flight number, departure, minutes in the air, adult fare in
 * centavos, provider.
 */
const timetable = [
  ['5J', 'Cebu Pacific', '561', '0530', 85, 1299_50, 'via'],
  ['PR', 'Philippine Airlines', '1845', '0800', 120, 2850_00, 'abacus'],
  ['Z2', 'Airasia Zest', '773', '1255', 65, 1480_25, 'quillon'],
  ['DG', 'Cebgo', '6417', '1600', 95, 1299_50, 'via'],
  ['M8', 'Skyjet', '715', '2330', 75, 3400_00, 'quillon'],
] as const;

type Search = Party & { airline: string; selectedCabin: string; markup: number };

export type Fare = ReturnType<typeof faresOf>[number];

/** Each price is for all passengers. */
export function faresOf(Source: string, Destination: string, day: string, search: Search) {
  const { adult, children, infant, senior, airline, markup } = search;
  const isBusiness = search.selectedCabin === 'Business';
  const seats = adult + children;
  // 'AL' stands for no choice of airline. Business class exists on PR alone, so asking for it with
  // 5J gives an empty list.
  return timetable
    .filter(([code]) => ['AL', code].includes(airline) && (!isBusiness || code === 'PR'))
    .map(([CarrierID, Carrier, FlightNumber, departure, minutes, each, provider]) => {
      // A senior's business seat on flight 1845 costs 285000 * 3 * 0.8 = 684000 centavos.
      const seatPrice = Math.round(each * (isBusiness ? 3 : 1) * (senior ? 0.8 : 1));
      // An infant adds 300 pesos to the base but no tax, and the system fee is charged once. Two
      // adults and an infant on flight 561 give a base of 289900, a tax of 70060 and a system fee
      // of 5000.
      const [base, tax, system] = [seatPrice * seats + 300_00 * infant, 350_30 * seats, 50_00];
      const Class = isBusiness ? 'J' : 'Y';
      // The order of the keys matters, because `textsOf` joins the values in it. The extra fields
      // of a provider come last.
      const flight = {
        Carrier,
        CarrierID,
        FlightNumber,
        Source,
        Destination,
        DepartureTimeStamp: timestampOf(day, departure),
        ArrivalTimeStamp: timestampOf(day, departure, minutes),
        Class,
        WarningText: departure > '2300' ? 'This flight arrives the next day.' : '',
        FareBasis: `${Class}LOW`,
        ...(provider === 'abacus' && {
          ResBookDesigCode: 'T',
          MarketingAirline: CarrierID,
          OperatingAirline: '2P',
        }),
        ...(provider === 'quillon' && {
          Identifier: md5(Source + day + FlightNumber).slice(0, 12),
        }),
      };
      const Pricing = {
        provider: provider as Provider,
        ...feesOf(base, tax, system, markup),
      };
      return { Flights: [flight], Pricing };
    });
}

export function textsOf({ Flights: [flight], Pricing }: Fare) {
  // These three are left out of the itinerary. The rest makes eight fields, or eleven for abacus.
  const { Carrier, WarningText, Identifier, ...sent } = flight;
  const { currency, BaseFareFee, TaxFee, SystemFee, TotalFee, provider } = Pricing;
  return {
    itinerary: Object.values(sent).join('|^@^|'),
    pricing: `currency:${currency},BaseFareFee:${BaseFareFee},TaxFee:${TaxFee},SystemFee:${SystemFee},TotalFee:${TotalFee}`,
    flightid: provider === 'abacus' ? '' : Identifier,
  };
}
