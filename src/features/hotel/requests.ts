import { isRecord } from '@/core/api/http';
import { errorText } from '@/core/errors';
import { gatewayPost, jsonPost } from '@/core/requests/senders';
import {
  check,
  defineRequests,
  payment,
  query,
  type RequestKind,
  request,
  type Sender,
} from '@/core/requests/table';
import { mapReply } from '@/core/requests/wrapSender';
import type { BookingPolicy, HotelOffer, PersonName, RoomPackage } from '@/shared/stays/rooms';
import type {
  Booking,
  Contact,
  HotelTransaction,
  PreBooking,
  RoomSearch,
  SearchData,
} from './records';
import { type bookingRecord, HotelPropertyCodes, policyFields, searchFields } from './rules';

type GatewayReply = {
  code?: number;
  status?: number;
  message?: string;
  body?: { error?: unknown; message?: string } | null;
};

const refusalOf = ({ body, message }: GatewayReply) =>
  body?.error
    ? {
        message:
          body.message || message || 'The hotel could not process this request. Please try again.',
      }
    : undefined;

const gateway = gatewayPost<object, GatewayReply>('/api/gateway/action', refusalOf);

/** Calls the supplier, whose refusals look like successes, and returns the `body` of a success. */
const supplier = <Body, Result>(
  action: string,
  fieldsOf: (body: Body) => object,
  kind?: RequestKind,
): Sender<Body, Result> =>
  mapReply<Body, GatewayReply, Result>(
    {
      ...gateway,
      send: (body) =>
        gateway.send({ cour_provider_entity: 'Rakuten', action, fields: fieldsOf(body) }),
      requiredInReply: ({ body }) => isRecord(body),
    },
    ({ body }) => body as Result,
    kind,
  );

type PolicyRequest = RoomSearch & { selected: RoomPackage };

const policy = supplier<PolicyRequest, BookingPolicy>('Post Booking Policy', policyFields);

/** The supplier lists what is wrong with a policy request in `errors`. */
const fetchPolicy = (body: PolicyRequest) =>
  policy.send(body).catch((error: { errors?: unknown }) => {
    throw error.errors ? { message: errorText({ message: error.errors }) } : error;
  });

type Hotels = { hotels?: HotelOffer[] };

type Guests = {
  booking_policy_id?: string;
  room_lead_guests: PersonName[];
  contact_person: Contact;
};

const post = <Body extends object | undefined, Data>(path: string) =>
  jsonPost<Body, Data>(`/v2-hotel/${path}`, { autoFields: ['regcode'] });

/**
 * Ends messages about a room that is, or may be, booked but not paid. The app takes the payment
 * only right after the booking; later, members pay at the travel desk.
 */
export const contactDesk = 'press "Hotel" on the home screen and contact the travel desk.';

export const { reducer: hotel, requests } = defineRequests('hotel', {
  GetHotelRooms: query({
    key: 'GetHotelRoomsResponse',
    type: 'GET_HOTEL_ROOMS',
    clearOnStart: true,
    send: supplier<RoomSearch, Hotels>('Get Hotel Rooms', (search) => ({
      ...searchFields(search),
      hotel_id: search.hotel_id,
    })),
  }),
  GetBookingPolicyOne: query({
    key: 'GetBookingPolicyOneResponse',
    type: 'GET_BOOKING_POLICY_ONE',
    clearOnStart: true,
    send: {
      ...policy,
      send: fetchPolicy,
      requiredInReply: ({ booking_policy_id }) => booking_policy_id,
    },
  }),
  PostPreBooking: check({
    key: 'PostPreBookingResponse',
    type: 'POST_PRE_BOOK',
    clearOnStart: true,
    send: {
      ...supplier<Guests, PreBooking>('Post Pre Book', (guests) => guests),
      requiredInReply: ({ booking_id }) => booking_id,
    },
  }),
  PostBooking: payment({
    key: 'PostBookingResponse',
    type: 'POST_BOOKING',
    clearOnStart: true,
    keepNulls: true,
    unknownOutcomeMessage: `We did not get a clear response, so your room may be booked. Before you try again, ${contactDesk}`,
    successMessage: () => `Your room is booked but not paid yet. To pay for it, ${contactDesk}`,
    send: supplier<{ booking_id?: string }, Booking>('Post Book', (booking) => booking, 'payment'),
  }),
  GetHotelList: query({
    key: 'GetHotelListResponse',
    type: 'GET_HOTEL_LIST',
    clearOnStart: true,
    send: supplier<SearchData, Hotels>('Get Hotel List', (search) => ({
      ...searchFields(search),
      hotel_id_list: HotelPropertyCodes.join(','),
    })),
  }),
  AddRecord: request({
    key: 'AddRecordResponse',
    type: 'HOTEL_ADD_RECORD',
    clearOnStart: true,
    unknownOutcomeMessage: `Your room is booked, but it may not be in your bookings yet. To pay for it, ${contactDesk}`,
    send: post<ReturnType<typeof bookingRecord>, unknown>('add'),
  }),
  HotelsTranpassValidation: payment({
    key: 'HotelsTranpassValidation',
    type: 'HOTEL_TRANSPASS_VALIDATION',
    clearOnStart: true,
    unknownOutcomeMessage:
      'We did not get a clear response, so this payment may have gone through. Before you pay again, search for "Hotel" and press the one under "Partner hotel bookings".',
    send: post<{ transpass: string; client_ref?: string }, unknown>('transpass_validation'),
  }),
  FetchHotelsTransactions: query({
    key: 'FetchHotelsTransactionsResponse',
    type: 'FETCH_HOTEL_TRANSACTIONS',
    clearOnStart: true,
    send: post<undefined, HotelTransaction[]>('fetch_transactions'),
  }),
});
