import { action, jsonPost } from '@/core/requests/senders';
import { defineRequests, payment, query, request } from '@/core/requests/table';
import { createReducer, joinReducers } from '@/core/store/reducers';
import type { AppState } from '@/core/store/store';
import type { BaggageLists, BookingReply } from '@/shared/flights/booking/booking';
import type { SearchBody } from '@/shared/flights/booking/fares';
import type { IssuedTicket } from '@/shared/flights/tickets/tickets';
import type { DomesticSearchReply, FareSearch } from './records';
import type { BookingBody, PricingBody } from './rules';

const { reducer, requests } = defineRequests('domestic', {
  SearchFlight: query({
    key: 'DomesticSearchFlightResponse',
    type: 'DOMESTIC_SEARCH_FLIGHT',
    send: action<SearchBody<FareSearch>, DomesticSearchReply>(
      'merged_ticketing_service/search_flights_domestic',
      { sign: 'session', autoFields: ['SKT', 'ip_address'], fixedFields: { seatclass: 'A' } },
    ),
  }),
  /** Each provider has its own method, so the body names the method in `actionId`. */
  ChooseFlight: query({
    key: 'DomesticChooseFlightResponse',
    type: 'DOMESTIC_CHOOSE_FLIGHT',
    send: action<PricingBody, BaggageLists>('', {
      sign: 'session',
      autoFields: ['SKT', 'ip_address'],
    }),
  }),
  ProceedFlight: payment({
    key: 'DomesticProceedFlightResponse',
    type: 'DOMESTIC_PROCEED_FLIGHT',
    send: action<BookingBody & { transpass: string }, BookingReply>(
      'merged_ticketing_service/domestic_booking_request',
      { sign: 'transaction', autoFields: ['SKT', 'ip_address'] },
    ),
    successMessage: ({ M }) => M,
  }),
  FetcIssueTicket: query({
    key: 'FetchIssueTicketResponse',
    type: 'DOMESTIC_ISSUE_TICKET',
    keepNulls: true,
    send: action<undefined, { record?: IssuedTicket[] | null }>(
      'kzr_ticketing_service/domestic_booking_transactions',
      { sign: 'session' },
    ),
  }),
  CheckStatus: request({
    key: 'DomesticCheckStatusResponse',
    type: 'DOMESTIC_CHECK_STATUS',
    send: action<{ requestid: string }, BookingReply>(
      'kzr_ticketing_service/domestic_update_transaction',
    ),
  }),
  DomesticProceedRebookingV1: payment({
    key: 'DomesticProceedRebookingV1Response',
    type: 'DOMESTIC_PROCEED_REBOOKING_V1',
    send: action<{ bookingrequestid: string; transpass: string }, BookingReply>(
      'kzr_ticketing_service/domestic_rebooking_request',
      { sign: 'transaction' },
    ),
    successMessage: ({ M }) => M,
  }),

  // No screen sends the two requests below yet.
  CheckTrials: query({
    key: 'DomesticRebookingCheckTrialResponse',
    type: 'DOMESTIC_REBOOKING_TRIALS',
    send: jsonPost<object, { onward?: string }>('/v2-online-ticketing/check_rebooking_trial'),
  }),
  DomesticProceedRebooking: payment({
    key: 'DomesticProceedRebookingResponse',
    type: 'DOMESTIC_PROCEED_REBOOKING',
    send: jsonPost<object, unknown>('/v2-online-ticketing/proceed_domestic_rebooking'),
  }),
});

export { requests };

const countChange = ({ ticketChanges }: { ticketChanges: number }) => ({
  ticketChanges: ticketChanges + 1,
});

export const domestic = joinReducers(
  reducer,
  createReducer(
    { ticketChanges: 0 },
    {
      'domestic/types/DOMESTIC_CHECK_STATUS_SUCCESS': countChange,
      'domestic/types/DOMESTIC_PROCEED_REBOOKING_V1_SUCCESS': countChange,
      // Fetch the tickets again even after a failed rebooking, because it may still have gone
      // through.
      'domestic/types/DOMESTIC_PROCEED_REBOOKING_V1_FAILED': countChange,
    },
  ),
);

/**
 * A number that changes after a status check or a rebooking, so that the ticket list is fetched
 * again.
 */
export const selectTicketChanges = (state: AppState) => state.domestic.ticketChanges as number;
