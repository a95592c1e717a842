import { isRecord } from '@/core/api/http';
import { recordsIn } from '@/core/api/recordsIn';
import {
  type CompleteBooking,
  contactBody,
  type Trip,
  type WithPassengers,
} from '@/shared/flights/booking/booking';
import {
  type Flight,
  flightsText,
  pricingText,
  requestIdOf,
  timestampToMs,
} from '@/shared/flights/booking/fares';
import { personalFields } from '@/shared/flights/booking/passengerRecords';
import { toNamedFields, writeRecords } from '@/shared/flights/delimited';
import { type IssuedTicket, passengersOf, segmentOf } from '@/shared/flights/tickets/tickets';
import { providerOf } from './providers';
import type { InternationalInfo, InternationalItinerary, Journey, TripSearch } from './records';
import { documentTexts } from './travelDocuments';

/** Leaves out journeys without a price. */
export function journeysIn(
  result: InternationalItinerary[] | undefined,
  flight_type: Trip['flight_type'],
): Journey[] {
  const isOneWay = flight_type === '1';
  return (Array.isArray(result) ? result : []).flatMap((parts) => {
    const pricing = parts?.[isOneWay ? 1 : 2]?.pricing;
    if (!pricing || !isRecord(pricing)) return [];
    const back = isOneWay ? undefined : recordsIn(parts[1]?.return);
    return { onward: recordsIn(parts[0]?.onward), back, pricing };
  });
}

/**
 * Formats the difference between the local times of departure and arrival, as if both were in one
 * time zone. Empty if either can't be read, or if the arrival comes first.
 */
export function durationOf(leg: readonly Flight[]) {
  const minutes =
    (timestampToMs(leg.at(-1)?.ArrivalTimeStamp) - timestampToMs(leg[0]?.DepartureTimeStamp)) /
    60_000;
  return minutes >= 0 ? `${Math.floor(minutes / 60)}h${minutes % 60}m` : '';
}

export type PricingBody = ReturnType<typeof pricingBody>;

export function pricingBody(searched: TripSearch, { onward, back = [], pricing }: Journey) {
  const { flightFieldCount, needsAirline } = providerOf(pricing);
  const { adult, children, infant } = searched.param;
  const legText = (leg: Flight[]) => (flightFieldCount ? flightsText(leg, flightFieldCount) : '');
  return {
    requestid: requestIdOf(searched, pricing.provider),
    onward: legText(onward),
    return: legText(back),
    onwardPricing: pricingText(
      pricing,
      needsAirline ? { validatingAirline: pricing.validatingAirlineCode } : {},
    ),
    // "1" means international here, not one way.
    flighttype: '1',
    adult,
    children,
    infant,
    provider: pricing.provider,
  };
}

/**
 * The server wants no separator between the return baggage (`RB`) and the travel documents, but one
 * after the last document.
 */
export const passengerText = (allInfo: WithPassengers<Pick<InternationalInfo, 'selectedData'>>) =>
  writeRecords(
    allInfo.passengerDetails.map((each) => {
      const [first = '', ...rest] = documentTexts(each.more, allInfo);
      return [
        ...personalFields(each),
        ...toNamedFields({ S: '', OB: each.indexOnward, RB: `${each.indexReturn || ''}${first}` }),
        ...(first ? [...rest, ''] : []),
      ];
    }),
  );

export type BookingBody = ReturnType<typeof bookingBody>;

export function bookingBody(allInfo: CompleteBooking<InternationalInfo>) {
  const {
    provider,
    identifier = '',
    PHtravelTax = '',
    commission = '',
  } = allInfo.selectedData.pricing;
  return {
    requestid: requestIdOf(allInfo, provider),
    passenger: passengerText(allInfo),
    ...contactBody(allInfo.OtherInfo),
    provider,
    identifier,
    PHtravelTax,
    commission,
    cookie: allInfo.scoot_cookie ?? '',
    visaStatus: allInfo.visaStatus,
  };
}

export const departureOf = (ticket: IssuedTicket) => segmentOf(ticket.onward).departure ?? '';

/** Of two tickets with the same departure, the later one in the reply comes first. */
export const latestFirst = (tickets: readonly IssuedTicket[]) =>
  [...tickets]
    .sort(
      (one, other) =>
        Number(departureOf(one) > departureOf(other)) -
        Number(departureOf(one) < departureOf(other)),
    )
    .reverse();

export function lastPassengerOf(ticket: IssuedTicket) {
  const { FN = '', LN = '' } = passengersOf(ticket).at(-1) ?? {};
  return `${FN} ${LN}`.trim();
}
