import { formatDate } from '@/core/dates';
import { toNamedFields, writeRecords } from '../delimited';
import type { PassengerCounts } from '../passengers';

/**
 * The fields of a flight, in the order that the server expects. Some ticket providers don't take
 * the last ones.
 */
const flightFields = [
  'CarrierID',
  'FlightNumber',
  'Source',
  'Destination',
  'DepartureTimeStamp',
  'ArrivalTimeStamp',
  'Class',
  'FareBasis',
  'ResBookDesigCode',
  'MarketingAirline',
  'OperatingAirline',
  'S_Terminal',
  'D_Terminal',
  'FreeBaggage',
] as const;

export type Flight = Partial<Record<(typeof flightFields)[number] | 'Carrier', string>>;

export type FarePricing = { provider?: string; currency?: string } & Partial<
  Record<'BaseFareFee' | 'TaxFee' | 'SystemFee' | 'MarkupFee' | 'TotalFee', string | number>
>;

export type RequestIds = { RQID?: string; quillon_RQID?: string };

export const requestIdOf = (ids: RequestIds, provider?: string) =>
  provider === 'quillon' ? ids.quillon_RQID : ids.RQID;

export const flightsText = (flights: readonly Flight[], fieldCount: number) =>
  writeRecords(
    flights.map((flight) => flightFields.slice(0, fieldCount).map((name) => flight[name])),
  );

export function pricingText(pricing: FarePricing, more: Record<string, string | undefined> = {}) {
  const { currency, BaseFareFee, TaxFee, SystemFee, TotalFee } = pricing;
  return toNamedFields({ currency, BaseFareFee, TaxFee, SystemFee, TotalFee, ...more }).join(',');
}

/** Search values, from the form or from a ticket that is booked again. */
export type FlightSearchParams = PassengerCounts &
  Record<
    'origin' | 'destination' | 'airline' | 'leavedate' | 'returndate' | 'selectedCabin',
    string
  >;

export type SearchBody<Params = FlightSearchParams> = Params & {
  totalPassenger: number;
  date_title: string;
};

export const dayTitle = (day: string) => formatDate(day, 'DD MMM YYYY');

export const searchBody = <Params extends FlightSearchParams>(
  params: Params,
): SearchBody<Params> => ({
  ...params,
  totalPassenger: params.adult + params.children + params.infant,
  date_title: dayTitle(params.leavedate),
});

/** Splits "2024-03-05T0730" into day and "07:30". */
export function splitTimestamp(timestamp = '') {
  const [day, time = ''] = String(timestamp)
    .split('T')
    .map((part) => part.trim());
  return { day, clock: time.replace(/^(\d\d)(\d\d)$/, '$1:$2') };
}

/** Reads a timestamp as Philippine time; NaN if it is invalid. */
export function timestampToMs(timestamp?: string) {
  const { day, clock } = splitTimestamp(timestamp);
  const text = `${day}T${clock}`;
  return /^\d{4}-\d\d-\d\dT\d\d:\d\d$/.test(text) ? Date.parse(`${text}:00+08:00`) : Number.NaN;
}
