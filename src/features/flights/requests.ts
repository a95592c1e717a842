import type { JsonReply } from '@/core/api/jsonApi';
import { areOptionalAmounts, isAmount } from '@/core/money';
import { type AutoField, jsonPost, upload } from '@/core/requests/senders';
import { defineRequests, payment, query, request } from '@/core/requests/table';
import { requireInReply } from '@/core/requests/wrapSender';
import { selectSessionCredentials } from '@/core/session';
import { createReducer, joinReducers, LOGOUT } from '@/core/store/reducers';
import { type AppState, dispatch, getState } from '@/core/store/store';
import { sharedFlightsReducer } from '@/shared/flights/requests';
import type {
  BookedDetails,
  FlightBookingRecord,
  FlightSearchResult,
  Rates,
  Repricing,
  SavedPassengerGroup,
  SearchResults,
} from './records';
import type { FlightBookingBody, routeBody, searchBody } from './rules';

const via = (name: string) => `/flightsv2/via/${name}`;

const withSession = { autoFields: ['regcode', 'session'] satisfies AutoField[] };

/** Only `code` 200 counts as a success. */
const fetchData = <Body extends object, Data>(
  name: string,
  options?: typeof withSession,
  isComplete: (data: Data) => unknown = () => true,
) =>
  requireInReply<JsonReply & { data: Data }, Body>(
    jsonPost<Body, unknown>(via(name), options),
    ({ code, data }) => Number(code) === 200 && data && isComplete(data),
  );

/** Flights can't be offered without their fees. */
const hasFees = ([rates]: Rates[]) =>
  isAmount(rates?.totalCharge) && areOptionalAmounts(rates.markup);

const { reducer, requests } = defineRequests('flights', {
  // No screen sends this request yet.
  SearchAirlines: query({
    key: 'SearchAirlinesResponse',
    type: 'SEARCH_AIRLINES',
    send: jsonPost<{ data: ReturnType<typeof routeBody> }, unknown>(via('airline_list_for_search')),
  }),
  SearchFlight: query({
    key: 'SearchFlightResponse',
    type: 'SEARCH_FLIGHT',
    send: fetchData<{ data: ReturnType<typeof searchBody> }, FlightSearchResult>('flight_search'),
  }),
  BookingGetRates: query({
    key: 'BookingGetRatesResponse',
    type: 'BOOKING_GET_RATES',
    keepNulls: true,
    send: fetchData<Pick<SearchResults, 'activeFlight'>, Rates[]>(
      'get_rates',
      withSession,
      hasFees,
    ),
  }),
  FareRules: query({
    key: 'FareRulesResponse',
    type: 'FETCH_FARE_RULES',
    send: fetchData<{ data: { key: string } }, { fareRules?: { rules?: string }[] }>(
      'fetching_fare_rules',
    ),
  }),
  RepriceSelectedFlight: query({
    key: 'RepriceSelectedFlightResponse',
    type: 'REPRICE_SELECTED_FLIGHT',
    keepNulls: true,
    send: fetchData<{ data: { keys: string[]; isSSRReq: true } }, Repricing>(
      'repricing_selected_flight',
    ),
  }),
  uploadFlightDocument: request({
    key: 'UploadDocumentResponse',
    type: 'UPLOAD_DOCUMENT',
    send: upload<{ uri: string; itinKey: string }, 'urls'>(via('upload_documents'), {
      name: 'flights.png',
      requiredInReply: ['urls'],
      extraFields: ({ itinKey }) => ({ itinKey, name: 'itinKey', contentType: 'image/png' }),
    }),
  }),
  BookingRequest: payment({
    key: 'BookingRequestResponse',
    type: 'BOOKING_REQUEST',
    send: jsonPost<FlightBookingBody, { trackingno?: string }>(via('booking_request'), {
      autoFields: ['regcode', 'session', 'ip'],
    }),
  }),
  // No screen sends this request yet.
  ConfirmBookingRequest: request({
    key: 'ConfirmBookingRequestResponse',
    type: 'CONFIRM_BOOKING_REQUEST',
    send: jsonPost<{ data: { fmn: string } }, unknown>(via('confirm_booking_request'), withSession),
  }),
  BookingDetails: query({
    key: 'BookingDetailsResponse',
    type: 'BOOKING_DETAILS',
    send: fetchData<{ data: { fmn?: string }; trackingNo?: string }, BookedDetails>(
      'booking_details',
      withSession,
    ),
  }),
  BookingGetTransactions: query({
    key: 'BookingGetTransactionsResponse',
    type: 'BOOKING_GET_TRANSACTIONS',
    send: jsonPost<undefined, FlightBookingRecord[]>(via('get_transactions'), withSession),
  }),
});

export { requests };

const SAVED_PASSENGERS_SUCCESS = 'flights/types/SAVED_PASSENGERS_SUCCESS';

/** Saved groups of passengers exist only on the phone, so a logout must not delete them. */
const savedGroups = createReducer(
  { SavedPassengersResponse: { data: [] as SavedPassengerGroup[] } },
  {
    [SAVED_PASSENGERS_SUCCESS]: (_, { data }) => ({
      SavedPassengersResponse: { data: data as SavedPassengerGroup[] },
    }),
    [LOGOUT]: () => ({}),
  },
);

export const flights = joinReducers(reducer, sharedFlightsReducer, savedGroups);

const allGroups = (state: AppState) =>
  (state.flights as ReturnType<typeof savedGroups>).SavedPassengersResponse.data;

export const selectSavedGroups = (state: AppState) =>
  allGroups(state).filter(({ regcode }) => regcode === selectSessionCredentials(state).regcode);

export function saveGroup(group: Omit<SavedPassengerGroup, 'regcode'>) {
  const state = getState();
  const { regcode } = selectSessionCredentials(state);
  dispatch({ type: SAVED_PASSENGERS_SUCCESS, data: [...allGroups(state), { ...group, regcode }] });
}
