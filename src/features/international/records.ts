import type { PricedBooking, Trip } from '@/shared/flights/booking/booking';
import type { FarePricing, Flight, RequestIds } from '@/shared/flights/booking/fares';

export type InternationalFarePricing = FarePricing & {
  validatingAirlineCode?: string;
} & Partial<Record<'identifier' | 'PHtravelTax' | 'commission', string | number>>;

/** An offer: the onward flights, the return flights of a round trip, and last the price. */
export type InternationalItinerary = {
  onward?: Flight[];
  return?: Flight[];
  pricing?: InternationalFarePricing;
}[];

/** The same offer, but its parts have names instead of positions in a list. */
export type Journey = { onward: Flight[]; back?: Flight[]; pricing: InternationalFarePricing };

/** Fields of the search's reply that pricing and booking send back. */
type Tokens = RequestIds & { visaStatus?: string | null; scoot_cookie?: string | null };

export type InternationalSearchReply = Tokens & { result?: InternationalItinerary[] };

export type Country = { country?: string; code?: string };

export type TripSearch = Trip & Tokens;

export type InternationalInfo = TripSearch &
  PricedBooking & { selectedData: Journey; allCountry: Country[] };
