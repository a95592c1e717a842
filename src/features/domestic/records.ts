import type { PricedBooking, Trip } from '@/shared/flights/booking/booking';
import type {
  FarePricing,
  Flight,
  FlightSearchParams,
  RequestIds,
} from '@/shared/flights/booking/fares';

type DomesticFareFlight = Flight & { WarningText?: string; Identifier?: string };

export type DomesticFare = { Flights?: DomesticFareFlight[]; Pricing: FarePricing };

export type DomesticSearchReply = RequestIds & {
  result?: [{ onward?: DomesticFare[] }?, { return?: DomesticFare[] }?];
};

export type FareSearch = FlightSearchParams & { senior: number };

export type FareResults = Trip & RequestIds & { onward: DomesticFare[]; back: DomesticFare[] };

export type SelectedFares = Trip &
  RequestIds & { selected: DomesticFare; selectedReturn?: DomesticFare };

export type DomesticInfo = SelectedFares &
  PricedBooking & { requestid?: string; providerDomestic?: string };
