import type { Counts } from '@/shared/flights/passengers';
import type { Priced, Trip } from '@/shared/flights/road/booking';

type Amount = string | number;

export type DomesticFareFlight = Partial<
  Record<
    | 'Carrier'
    | 'CarrierID'
    | 'FlightNumber'
    | 'Source'
    | 'Destination'
    | 'DepartureTimeStamp'
    | 'ArrivalTimeStamp'
    | 'Class'
    | 'WarningText'
    | 'FareBasis'
    | 'ResBookDesigCode'
    | 'MarketingAirline'
    | 'OperatingAirline'
    | 'Identifier',
    string
  >
>;

/** For one direction. */
export type DomesticFare = {
  Flights?: DomesticFareFlight[];
  Pricing: { provider?: string; currency?: string } & Partial<
    Record<'BaseFareFee' | 'TaxFee' | 'SystemFee' | 'MarkupFee' | 'TotalFee', Amount>
  >;
};

export type RequestIds = { RQID?: string; quillon_RQID?: string };

export type DomesticSearchReply = RequestIds & {
  result?: [{ onward?: DomesticFare[] }?, { return?: DomesticFare[] }?];
};

/** What a member or a ticket asks for. */
export type Wanted = Counts &
  Record<
    'origin' | 'destination' | 'airline' | 'leavedate' | 'returndate' | 'selectedCabin',
    string
  > & {
    senior: number;
  };

export type Found = Trip & RequestIds & { onward: DomesticFare[]; back: DomesticFare[] };

export type Chosen = Trip & RequestIds & { selected: DomesticFare; selectedReturn?: DomesticFare };

export type DomesticInfo = Chosen & Priced & { requestid?: string; providerDomestic?: string };
