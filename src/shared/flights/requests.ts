import { ApiConfig } from '@/core/api/config';
import { JsonApi } from '@/core/api/jsonApi';
import { recordsIn } from '@/core/api/recordsIn';
import type { Amount } from '@/core/money';
import { unknownOutcomeError } from '@/core/requests/checkReply';
import { action } from '@/core/requests/senders';
import { defineRequests, query, request, type Sender } from '@/core/requests/table';
import { type Action, createReducer, joinReducers } from '@/core/store/reducers';
import type { AppState } from '@/core/store/store';

export const markupTypes = { international: 1, domestic: 2 } as const;

export type FlightScope = keyof typeof markupTypes;

type MarkupType = { markup_type: (typeof markupTypes)[FlightScope] };
type Markups = { [Type in MarkupType['markup_type']]?: Amount };

export type Airport = { City: string; Airport: string; Code: string };

/**
 * An airport as the reports portal sends it. Some of its lists use other names for the same fields.
 */
type ListedAirport = Partial<Airport> & { name?: string; code?: string };

export const readAirports = (list: ListedAirport[]): Airport[] =>
  recordsIn(list)
    .map(({ City, Airport, Code, name = '', code = '' }) => ({
      City: City ?? name,
      Airport: Airport ?? name,
      Code: Code ?? code,
    }))
    .filter(({ Code }) => Code);

/** Airports come from the reports portal, which needs no login. */
const airportSender = <Body>(
  path: (body: Body) => string,
  listIn: (reply: never) => unknown = (reply) => reply,
): Sender<Body, Airport[]> => ({
  async send(body) {
    const reply = await JsonApi.get(`${ApiConfig.reportsPortal}/portal/${path(body)}`);
    const list = listIn(reply as never);
    if (Array.isArray(list)) return readAirports(list);
    throw Number(reply.code) >= 400 ? reply : unknownOutcomeError(reply);
  },
  read: (data) => data as Airport[],
});

/** The portal expects "Idaho)" instead of "Idaho". */
export const airportsPath = (country: string) =>
  `intl_airports3?country=${encodeURIComponent(country === 'Idaho' ? 'Idaho)' : country)}`;

const { reducer, requests: flightRequests } = defineRequests('flights', {
  domesticAirports: query({
    key: 'DomesticAirportsResponse',
    type: 'DOMESTIC_AIRPORTS',
    send: airportSender<object>(
      () => 'domestic_airports',
      (reply: { T_DATA?: unknown }) => reply.T_DATA,
    ),
  }),
  countryAirports: query({
    key: 'CountryAirportsResponse',
    type: 'COUNTRY_AIRPORTS',
    send: airportSender<{ country: string }>(({ country }) => airportsPath(country)),
  }),
  FetchMarkup: query({
    key: 'FetchMarkupResponse',
    type: 'FETCH_MARKUP',
    successAction: (reply: { data: { MU?: Amount } }, { markup_type }) => ({
      data: { [markup_type]: reply.data.MU },
    }),
    // `MU` is missing if the member has never set a markup.
    send: action<MarkupType, { MU?: Amount }>('kzr_ticketing_service/fetch_markup'),
  }),
  /** This request is for domestic and international markups, despite its name. */
  UpdateDomesticMarkup: request({
    key: 'UpdateDomesticMarkupResponse',
    type: 'UPDATE_DOMESTIC_MARKUP',
    successAction: (_, { markup_type, markup }) => ({ data: { [markup_type]: markup } }),
    send: {
      ...action<MarkupType & { markup: string; transpass: string }, { MU?: Amount }>(
        'kzr_ticketing_service/update_markup',
        { sign: 'session', autoFields: ['ip_address'] },
      ),
      isSuccessWithoutCode: ({ MU }) => MU !== undefined,
    },
  }),
});

export { flightRequests };

const storeMarkup = ({ markups }: { markups: Markups }, { data }: Action) => ({
  markups: { ...markups, ...(data as Markups) },
});

export const sharedFlightsReducer = joinReducers(
  reducer,
  createReducer(
    { markups: {} as Markups },
    {
      'flights/types/FETCH_MARKUP_SUCCESS': storeMarkup,
      'flights/types/UPDATE_DOMESTIC_MARKUP_SUCCESS': storeMarkup,
    },
  ),
);

/** The markup that was last fetched or saved, if any. */
export const selectMarkup = (scope: FlightScope) => (state: AppState) =>
  (state.flights.markups as Markups)[markupTypes[scope]];

export const receiptUrl = (scope: FlightScope, trackingNumber: string) =>
  `${ApiConfig.reportsPortal}/portal/ticketing_${scope}_receipt/${encodeURIComponent(trackingNumber)}`;
