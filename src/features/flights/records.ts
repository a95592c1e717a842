import type { Amount } from '@/core/money';

type Fare = { totalFare?: { total?: { amount?: Amount } } };

export type FlightEnd = { code?: string; name?: string; terminal?: string; time?: string };

export type FlightSegment = {
  depDetail?: FlightEnd;
  arrDetail?: FlightEnd;
  flightNo?: string;
  carrier?: { code?: string; name?: string };
  classDetail?: { adt?: { class?: string } };
  /** Only booked flights have this field. */
  isReturn?: boolean;
};

export type FlightJourney = {
  key: string;
  fares?: Fare;
  flights?: FlightSegment[];
  /** Travel times in minutes, one for each direction. */
  journeyInfo?: { journeyTime?: number }[];
};

export type FlightSearchResult = {
  onwardJourneys?: FlightJourney[];
  returnJourneys?: FlightJourney[];
  /** The journeys of a round trip abroad, each of which contains both directions. */
  combinedJourneys?: FlightJourney[];
  isDomestic?: boolean;
};

/** "1" is one way, "2" is a round trip. */
export type TripType = '1' | '2';

export type SearchDetails = {
  origin: string;
  destination: string;
  leavedate: string;
  /** The day of the return; empty for a one-way trip. */
  returndate: string;
  adult: number;
  children: number;
  infant: number;
  senior: boolean;
  pwd: boolean;
  totalPassenger: number;
};

export type FlightSearchQuery = SearchDetails & { class: string; airline: string; type: string };

export type Rates = { totalCharge?: Amount; markup?: Amount };

type Bag = { code: string; desc: string; amount: Amount };

export type BaggageGroup = { key: string; data?: Bag[] };

export type Repricing = {
  itinKey?: string;
  isBlock?: boolean;
  fare?: Fare;
  baggage?: { onward?: BaggageGroup[]; return?: BaggageGroup[] };
  reviewStatuses?: {
    fareChange?: { oldFare?: Amount; newFare?: Amount };
    [other: string]: unknown;
  };
};

export type PassengerName = {
  firstName: string;
  middleName: string;
  lastName: string;
  title: string;
  pType: 'adt' | 'chd' | 'inf';
};

export type PassengerRecord = PassengerName & {
  dob: string;
  nat: string;
  ssr?: (Bag & { key: string; ssrType: 'baggage' })[];
  docs?: { requirement: string; type: string; number: string }[];
  passport?: { num: string; doe: string; nat: string };
  /** The heading of the passenger's form. */
  pass: string;
  /** Path of the ID photo on the phone. */
  file?: string;
  addCoTrv?: true;
};

export type SavedPassengerGroup = {
  name: string;
  data: PassengerName[];
  senior: boolean;
  pwd: boolean;
  /** The account that saved the group. */
  regcode: string;
};

export type Contact = { mobile: string; isdCode: string; email: string };

// Route parameters: each screen passes on everything it got, and adds its own.

export type SearchResults = {
  type: TripType;
  activeFlight: 'Domestic' | 'International';
  searchDetails: SearchDetails;
  searchedFlight: FlightSearchResult;
  rates: Rates;
  selectedSavedPass?: SavedPassengerGroup;
};

export type SelectedFlights = SearchResults & {
  onwardFlight: FlightJourney;
  returnFlight?: FlightJourney;
  /** Whether the provider treats the search as domestic. */
  onward_combined?: boolean;
};

export type RepricedFlights = SelectedFlights & {
  repricingResponse: Repricing;
  flightKeys: string[];
};

export type Booking = RepricedFlights & {
  passengerInput: PassengerRecord[];
  contactDetails: Contact;
};

/**
 * `bookingDetails` (the trip), `deliveryData` (the contact) and `travellerData` are JSON strings.
 */
export type FlightBookingRecord = {
  createdAt?: string;
  trackingno?: string;
  itinKey?: string;
  status?: string;
  bookingDetails?: unknown;
  deliveryData?: unknown;
  travellerData?: unknown;
};

type Extra = { desc?: string };

export type BookedDetails = {
  status?: string;
  items?: {
    flights?: FlightSegment[];
    travellerDataList?: {
      segmentBookingDetails?: { pnr?: string; ssr?: { baggage?: Extra; meal?: Extra } }[];
    }[];
  };
  srchQry?: { domestic?: boolean };
  err?: { code?: unknown; detail?: string };
};
