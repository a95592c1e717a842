import type { Priced, Trip } from '@/shared/flights/booking/booking';
import type { Asked, FarePricing, Flight, RequestIds } from '@/shared/flights/booking/fares';

type DomesticFareFlight = Flight & { WarningText?: string; Identifier?: string };

/** For one direction. */
export type DomesticFare = { Flights?: DomesticFareFlight[]; Pricing: FarePricing };

export type DomesticSearchReply = RequestIds & {
  result?: [{ onward?: DomesticFare[] }?, { return?: DomesticFare[] }?];
};

export type Wanted = Asked & { senior: number };

export type Found = Trip & RequestIds & { onward: DomesticFare[]; back: DomesticFare[] };

export type Chosen = Trip & RequestIds & { selected: DomesticFare; selectedReturn?: DomesticFare };

export type DomesticInfo = Chosen & Priced & { requestid?: string; providerDomestic?: string };
