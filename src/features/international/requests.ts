/*
 * Declares the server calls of the international feature in one table, from search through pricing
 * and booking to the issued tickets. Each entry's type arguments state the body it sends and the
 * reply it yields, and the screens reach the entries through requests.
 */
import { action } from '@/core/requests/senders';
import { defineRequests, payment, query, request } from '@/core/requests/table';
import type { BaggageLists, BookingReply } from '@/shared/flights/booking/booking';
import type { SearchBody } from '@/shared/flights/booking/fares';
import type { IssuedTicket } from '@/shared/flights/tickets/tickets';
import type { Country, InternationalSearchReply } from './records';
import type { BookingBody, PricingBody } from './rules';

/**
 * SearchFlight sets keepNulls, so its caller has to strip nulls from the offers itself, while the
 * tokens beside them keep theirs. ProceedFlight is the one payment here, and it signs with
 * "transaction" where the queries use "session".
 */
export const { reducer: international, requests } = defineRequests('international', {
  SearchFlight: query({
    key: 'InternationalSearchFlightResponse',
    type: 'INTERNATIONAL_SEARCH_FLIGHT',
    keepNulls: true,
    send: action<SearchBody, InternationalSearchReply>(
      'merged_ticketing_service/search_flights_international',
      { sign: 'session', autoFields: ['SKT', 'ip_address'], fixedFields: { seatclass: 'A' } },
    ),
  }),
  ChooseFlight: query({
    key: 'InternationalChooseFlightResponse',
    type: 'INTERNATIONAL_CHOOSE_FLIGHT',
    send: action<PricingBody, BaggageLists & { country?: Country[] }>(
      'merged_ticketing_service/intlpricing_rates_request',
      { sign: 'session', autoFields: ['SKT', 'ip_address'] },
    ),
  }),
  ProceedFlight: payment({
    key: 'InternationalProceedFlightResponse',
    type: 'INTERNATIONAL_PROCEED_FLIGHT',
    send: action<BookingBody & { transpass: string }, BookingReply>(
      'merged_ticketing_service/international_booking_request',
      { sign: 'transaction', autoFields: ['SKT', 'ip_address'] },
    ),
    // Takes the message from the reply itself, so the user reads the server's own wording.
    successMessage: ({ M }) => M,
  }),
  FetchIssueTicket: query({
    key: 'FetchIssueTicketResponse',
    type: 'INTERNATIONAL_ISSUE_TICKET',
    send: action<undefined, { record?: IssuedTicket[] }>(
      'kzr_ticketing_service/intl_booking_transactions',
      { sign: 'session' },
    ),
  }),
  CheckStatus: request({
    key: 'InternationalCheckStatusResponse',
    type: 'INTERNATIONAL_CHECK_STATUS',
    send: action<{ requestid: string }, BookingReply>(
      'kzr_ticketing_service/intl_update_transaction',
    ),
  }),
});
