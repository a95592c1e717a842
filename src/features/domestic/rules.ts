import { allAirlines } from '@/shared/flights/airlines';
import {
  type CompleteBooking,
  contactBody,
  type Passenger,
} from '@/shared/flights/booking/booking';
import {
  flightsText,
  pricingText,
  requestIdOf,
  splitTimestamp,
  timestampToMs,
} from '@/shared/flights/booking/fares';
import { personalFields } from '@/shared/flights/booking/passengerRecords';
import { toNamedFields, writeRecords } from '@/shared/flights/delimited';
import {
  type IssuedTicket,
  isRepriced,
  passengersOf,
  segmentOf,
} from '@/shared/flights/tickets/tickets';
import type { DomesticFare, DomesticInfo, FareSearch, SelectedFares } from './records';

export const carriers = [
  { code: 'PR', name: 'Philippine Airlines', logo: 'phairlines' },
  { code: 'Z2', name: 'Airasia Zest', logo: 'airasia' },
  { code: '5J', name: 'Cebu Pacific', logo: 'cebupacific' },
  { code: 'DG', name: 'Cebgo', logo: 'cebgo' },
  { code: 'M8', name: 'Skyjet', logo: 'skyjet' },
] as const;

function minutesOf(stamp?: string) {
  const [hours, minutes] = splitTimestamp(stamp).clock.split(':').map(Number);
  return hours * 60 + minutes;
}

/** Travel time, always under 24 hours because dates are ignored. Empty if a time can't be read. */
export function durationOf(departure?: string, arrival?: string) {
  const minutes = (minutesOf(arrival) - minutesOf(departure) + 24 * 60) % (24 * 60);
  return Number.isNaN(minutes) ? '' : `${Math.floor(minutes / 60)}h${minutes % 60 || '00'}m`;
}

/** Only a fare's first flight is shown and sent. */
export const flightOf = (fare: DomesticFare) => fare.Flights?.[0] ?? {};

export function returnFaresAfter(onward: DomesticFare, fares: readonly DomesticFare[]) {
  const earliest = timestampToMs(flightOf(onward).ArrivalTimeStamp) + 6 * 3_600_000;
  return fares.filter((fare) => timestampToMs(flightOf(fare).DepartureTimeStamp) >= earliest);
}

const pricingServices: Record<string, string> = {
  via: 'merged_ticketing_service/pricing_rates_request',
  abacus: 'abacus_ticketing_service/pricing_rates_request',
  quillon: 'kzr_quillon_service/pricing_rates_request',
};

const itineraryText = (fare: DomesticFare) =>
  flightsText([flightOf(fare)], fare.Pricing.provider === 'abacus' ? 11 : 8);

function flightIdOf(fare: DomesticFare) {
  if (fare.Pricing.provider === 'quillon') return flightOf(fare).Identifier ?? '';
  return fare.Pricing.provider === 'abacus' ? '' : undefined;
}

export type PricingBody = ReturnType<typeof pricingBody>;

/**
 * The onward fare's provider is asked for both prices, even if the return fare has another
 * provider.
 */
export function pricingBody({ selected, selectedReturn, param, ...ids }: SelectedFares) {
  const { provider = '' } = selected.Pricing;
  const { adult, children, infant, senior } = param;
  return {
    actionId: pricingServices[provider] ?? '',
    requestid: requestIdOf(ids, provider),
    onward: itineraryText(selected),
    return: selectedReturn ? itineraryText(selectedReturn) : '',
    onwardPricing: pricingText(selected.Pricing),
    returnPricing: selectedReturn ? pricingText(selectedReturn.Pricing) : '',
    // "2" means domestic here, not a round trip.
    flighttype: '2',
    adult,
    children,
    infant,
    senior,
    provider,
    onward_flightid: flightIdOf(selected),
    return_flightid: selectedReturn && flightIdOf(selectedReturn),
  };
}

export const passengerText = (passengers: readonly Passenger[]) =>
  writeRecords(
    passengers.map((each) => [
      ...personalFields(each),
      ...toNamedFields({ S: each.seniorNo, OB: each.indexOnward, RB: each.indexReturn, N: 1 }),
    ]),
  );

export type BookingBody = ReturnType<typeof bookingBody>;

export const bookingBody = (allInfo: CompleteBooking<DomesticInfo>) => ({
  requestid: allInfo.requestid,
  passenger: passengerText(allInfo.passengerDetails),
  ...contactBody(allInfo.OtherInfo),
  provider: allInfo.providerDomestic,
});

/** The label of a ticket's button, which also decides what the button does. */
export function actionOf(ticket: IssuedTicket) {
  if (ticket.BS === 'REBOOK') return 'Check Status';
  if (isRepriced(ticket)) return ticket.rebookingTrial === '0' ? 'Search New Flight' : 'Rebook';
  return ticket.BS === 'To Deliver' ? 'Booking Receipt' : 'Check Status';
}

export const hasDeparted = (segment?: string | null, now = Date.now()) =>
  timestampToMs(segmentOf(segment).departure) < now;

/**
 * Returns an error if a flight can't be rebooked, because it has not departed yet. `segment` is the
 * field `onward` in the reply to `CheckTrials`.
 */
export const checkFlightDate = (segment?: string, now = Date.now()) =>
  timestampToMs(segmentOf(segment).departure) > now ? "Can't rebook this flight" : undefined;

export function rebookingSearch(ticket: IssuedTicket): FareSearch {
  const { origin = '', destination = '', departure } = segmentOf(ticket.onward);
  const passengers = passengersOf(ticket);
  const count = (type: string) => passengers.filter(({ T }) => T === type).length;
  const adult = count('A') + count('S');
  const hasSeniorId = passengers.some(({ S }) => S);
  return {
    origin,
    destination,
    airline: allAirlines.code,
    leavedate: splitTimestamp(departure).day,
    returndate: splitTimestamp(segmentOf(ticket.return).departure).day,
    adult,
    children: count('C'),
    infant: count('I'),
    senior: adult > 0 && count('S') === passengers.length ? 1 : hasSeniorId ? adult : 0,
    selectedCabin: 'Any',
  };
}
