import { isRecord, messageIn, parseJson } from '@/core/api/http';
import { recordsWithPrice } from '@/core/api/recordsIn';
import { type Amount, isPositiveAmount, sumAmounts, toCentavos } from '@/core/money';
import type {
  Booking,
  Contact,
  FlightBookingRecord,
  FlightJourney,
  FlightSearchQuery,
  PassengerRecord,
  Rates,
  Repricing,
  SearchDetails,
  SearchResults,
  SelectedFlights,
} from './records';

export function routeBody(query: FlightSearchQuery) {
  const { origin, destination, leavedate, returndate } = query;
  const sector = (from: string, to: string, date: string) => ({
    src: { code: from },
    dest: { code: to },
    date,
  });
  return {
    sectorInfos: [
      sector(origin, destination, leavedate),
      ...(returndate ? [sector(destination, origin, returndate)] : []),
    ],
    paxCount: { adt: String(query.adult), chd: String(query.children), inf: String(query.infant) },
    route: 'ALL',
    class: query.class,
    ...(query.senior && { senior: true }),
    ...(query.pwd && { pwd: true }),
  };
}

export const searchBody = (query: FlightSearchQuery) => ({
  ...routeBody(query),
  ...(query.airline !== 'ALL' && { prefAirlines: [{ code: query.airline }] }),
  multiCity: query.type === '3',
});

type SearchedFlights = Pick<SearchResults, 'type' | 'searchedFlight'>;

/** In a domestic round trip, the return flight is chosen from a second list. */
export const hasReturnList = ({ type, searchedFlight }: SearchedFlights) =>
  type === '2' && Boolean(searchedFlight.isDomestic);

const fareOf = (journey?: FlightJourney) => journey?.fares?.totalFare?.total?.amount;

const priced = (journeys?: FlightJourney[]) => recordsWithPrice(journeys, fareOf);

export function firstList(found: SearchedFlights): FlightJourney[] {
  const { onwardJourneys, combinedJourneys } = found.searchedFlight;
  return priced(found.type === '2' && !hasReturnList(found) ? combinedJourneys : onwardJourneys);
}

export const returnList = ({ searchedFlight }: SearchedFlights) =>
  priced(searchedFlight.returnJourneys);

export function noFlightsMessage(found: SearchedFlights & Pick<SearchResults, 'activeFlight'>) {
  if (firstList(found).length === 0)
    return found.activeFlight === 'Domestic' ? 'No onward flight available' : 'No flight available';
  if (hasReturnList(found) && returnList(found).length === 0) return 'No return flight available';
}

/** Formats minutes as "2hr 5m". Empty if the time is unknown. */
export function convertMinutes(minutes?: number) {
  if (!Number.isFinite(Number(minutes))) return '';
  const all = Number(minutes);
  return all >= 59 ? `${Math.floor(all / 60)}hr ${all % 60}m` : `${all}m`;
}

/**
 * The price of a flight in a list of results. If onward and return flights have separate lists,
 * each price includes half of the markup, but only the onward price includes `totalCharge`.
 */
export function listedPrice(
  journey: FlightJourney,
  rates: Rates,
  list: 'only' | 'onward' | 'return',
) {
  const markup = toCentavos(rates.markup);
  const half = Math.floor(markup / 2);
  const share = { only: markup, onward: markup - half, return: half }[list];
  return sumAmounts(fareOf(journey), list === 'return' ? 0 : rates.totalCharge, share / 100);
}

export const chosenFare = ({ onwardFlight, returnFlight }: SelectedFlights) =>
  sumAmounts(fareOf(onwardFlight), fareOf(returnFlight));

/** A fare change may have the new fare only as text, but the booking needs a number. */
export const repricedFare = ({ fare, reviewStatuses }: Repricing = {}) =>
  fare?.totalFare?.total?.amount ??
  (reviewStatuses?.fareChange && sumAmounts(reviewStatuses.fareChange.newFare));

/** A flight can't be booked at an unreadable fare. Without a new fare the old one stays valid. */
export const hasFare = (repricing: Repricing) => isPositiveAmount(repricedFare(repricing) ?? 1);

export const serviceFee = ({ totalCharge, markup }: Rates) => sumAmounts(totalCharge, markup);

export const baggageFee = (passengers: PassengerRecord[]) =>
  sumAmounts(...passengers.flatMap(({ ssr = [] }) => ssr.map(({ amount }) => amount)));

export const amountsDiffer = (one?: Amount, other?: Amount) =>
  toCentavos(one) !== toCentavos(other);

/** Returns why the offer can't be booked any more. A fare change does not prevent the booking. */
export function offerError({ reviewStatuses }: Repricing) {
  const statuses = reviewStatuses ?? {};
  const [first] = Object.keys(statuses);
  if (first === 'searchExpired') return 'Search Expired';
  if (first === 'soldOut') return 'Flight Not Available';
  if (!first || statuses.fareChange) return undefined;
  return messageIn(Object.values(statuses)) || 'Flight Not Available';
}

export const fareChangeMessage = (oldFare?: Amount, newFare?: Amount) =>
  `Price has been changed from ${oldFare ?? '–'} to ${newFare ?? '–'}`;

export function priceNotice(repricing: Repricing, listed: Amount) {
  const change = repricing.reviewStatuses?.fareChange;
  if (change) return fareChangeMessage(change.oldFare, change.newFare);
  return amountsDiffer(repricedFare(repricing) ?? listed, listed)
    ? 'Price has been changed.'
    : undefined;
}

export function passengerBreakdown(details: SearchDetails) {
  const { adult, children, infant, senior, pwd, totalPassenger } = details;
  if (senior || pwd) return `${totalPassenger} ${senior ? 'senior(s)' : 'PWD(s)'}`;
  const part = (count: number, one: string, more: string) =>
    count ? `${count} ${count === 1 ? one : more},` : '';
  const young = `${part(children, 'Child', 'Children')} ${part(infant, 'Infant', 'Infants')}`;
  return `${part(adult, 'Adult', 'Adults')} \n ${young}`.trimEnd();
}

type Ordered = {
  /**
   * The latest repricing. If it lacks the key or the fare, `itinKey` or `fare` is the earlier one.
   */
  fresh: Repricing;
  itinKey: string;
  fare: Amount;
  /** Tickets go to the ticketing desk, not to the address that the member entered. */
  deskEmail: string;
  /** Names of the uploaded ID photos. */
  docRef: string[];
};

export function bookingBody(booking: Booking, ordered: Ordered) {
  const { fresh, itinKey, fare, deskEmail, docRef } = ordered;
  const { repricingResponse: earlier, passengerInput, searchDetails, activeFlight } = booking;
  const [first, ...others] = passengerInput;
  const deliveryData = { ...booking.contactDetails, email: deskEmail };
  return {
    data: {
      deliveryData,
      itinKey,
      block: String(earlier.isBlock ?? false),
      productType: 'FLIGHT',
      payment: {
        amountToCharge: fare,
        itinKey,
        productType: 'FLIGHT',
        paymentSubType: '3',
        paymentMode: 'DEPOSIT',
        depositAmount: 0,
        voucherAmt: 0,
        totalMarkup: 0,
      },
      ...(docRef.length > 0 && { docRef }),
      travellersData: [{ ...first, addCoTrv: true }, ...others],
    },
    charge: { ...booking.rates, baggageFee: baggageFee(passengerInput), total: fare },
    searchDetails,
    activeFlight,
    flightInfo: fresh,
    contactDetails: deliveryData,
    flightKeys: booking.flightKeys,
  };
}

export type FlightBookingBody = ReturnType<typeof bookingBody> & { transpass: string };

const parsed = (value: unknown) => (typeof value === 'string' ? parseJson(value) : value);

const recordIn = (value: unknown) => {
  const read = parsed(value);
  return isRecord(read) ? read : {};
};

/** Invalid JSON counts as empty. */
export function readBooking({ bookingDetails, deliveryData, travellerData }: FlightBookingRecord) {
  const travellers = parsed(travellerData);
  return {
    trip: recordIn(bookingDetails) as Partial<SearchDetails>,
    contact: recordIn(deliveryData) as Partial<Contact>,
    travellers: (Array.isArray(travellers) ? travellers : []).map(
      recordIn,
    ) as Partial<PassengerRecord>[],
  };
}

export const hasReceipt = ({ status = '', trackingno = '' }: FlightBookingRecord) =>
  !['FAILED', 'CANCELLED', 'ABORTED'].includes(status) && String(trackingno).startsWith('VF');
