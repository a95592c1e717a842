import { jsonPost, jsonPostForData, upload } from '@/core/requests/senders';
import { defineRequests, payment, query, request } from '@/core/requests/table';
import { selectSessionCredentials } from '@/core/session';
import { defineFields, joinReducers, LOGOUT } from '@/core/store/reducers';
import { type AppState, dispatch, getState } from '@/core/store/store';
import { sharedFlightsReducer } from '@/shared/flights/requests';
import type {
  BookedDetails,
  FlightBookingRecord,
  FlightSearchResult,
  Rates,
  Repricing,
  SavedPassengerGroup,
  Searched,
} from './records';
import type { FlightBookingBody, routeBody, searchBody } from './rules';

const via = (name: string) => `/flightsv2/via/${name}`;

const withSession = { adds: ['regcode' as const, 'session' as const] };

const { reducer, requests } = defineRequests('flights', {
  SearchAirlines: query({
    key: 'SearchAirlinesResponse',
    type: 'SEARCH_AIRLINES',
    send: jsonPost<{ data: ReturnType<typeof routeBody> }, unknown>(via('airline_list_for_search')),
  }),
  SearchFlight: query({
    key: 'SearchFlightResponse',
    type: 'SEARCH_FLIGHT',
    send: jsonPostForData<{ data: ReturnType<typeof searchBody> }, FlightSearchResult>(
      via('flight_search'),
    ),
  }),
  BookingGetRates: query({
    key: 'BookingGetRatesResponse',
    type: 'BOOKING_GET_RATES',
    keepsNulls: true,
    send: jsonPostForData<Pick<Searched, 'activeFlight'>, Rates[]>(via('get_rates'), withSession),
  }),
  FareRules: query({
    key: 'FareRulesResponse',
    type: 'FETCH_FARE_RULES',
    send: jsonPostForData<{ data: { key: string } }, { fareRules?: { rules?: string }[] }>(
      via('fetching_fare_rules'),
    ),
  }),
  RepriceSelectedFlight: query({
    key: 'RepriceSelectedFlightResponse',
    type: 'REPRICE_SELECTED_FLIGHT',
    keepsNulls: true,
    send: jsonPostForData<{ data: { keys: string[]; isSSRReq: true } }, Repricing>(
      via('repricing_selected_flight'),
    ),
  }),
  uploadFlightDocument: request({
    key: 'UploadDocumentResponse',
    type: 'UPLOAD_DOCUMENT',
    send: upload<{ uri: string; itinKey: string }, 'urls'>(via('upload_documents'), {
      name: 'flights.png',
      holds: ['urls'],
      also: ({ itinKey }) => ({ itinKey, name: 'itinKey', contentType: 'image/png' }),
    }),
  }),
  BookingRequest: payment({
    key: 'BookingRequestResponse',
    type: 'BOOKING_REQUEST',
    send: jsonPost<FlightBookingBody, { trackingno?: string }>(via('booking_request'), {
      adds: ['regcode', 'session', 'ip'],
    }),
  }),
  ConfirmBookingRequest: request({
    key: 'ConfirmBookingRequestResponse',
    type: 'CONFIRM_BOOKING_REQUEST',
    send: jsonPost<{ data: { fmn: string } }, unknown>(via('confirm_booking_request'), withSession),
  }),
  BookingDetails: query({
    key: 'BookingDetailsResponse',
    type: 'BOOKING_DETAILS',
    send: jsonPostForData<{ data: { fmn?: string }; trackingNo?: string }, BookedDetails>(
      via('booking_details'),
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

/** They live on the phone alone, and outlast a logout. */
const savedGroups = defineFields(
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

/** Those of the member who is logged in. */
export const selectSavedGroups = (state: AppState) =>
  allGroups(state).filter(({ regcode }) => regcode === selectSessionCredentials(state).regcode);

export function saveGroup(group: Omit<SavedPassengerGroup, 'regcode'>) {
  const state = getState();
  const { regcode } = selectSessionCredentials(state);
  dispatch({ type: SAVED_PASSENGERS_SUCCESS, data: [...allGroups(state), { ...group, regcode }] });
}
