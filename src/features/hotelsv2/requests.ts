import type { JsonReply } from '@/core/api/jsonApi';
import { sendAndCheck } from '@/core/requests/checkReply';
import { jsonGet, jsonPost, jsonPostForData } from '@/core/requests/senders';
import { check, defineRequests, payment, query, type Sender } from '@/core/requests/table';
import { requireInReply } from '@/core/requests/wrapSender';
import type { RoomPackage } from '@/shared/stays/rooms';
import type {
  Availability,
  Contact,
  HotelsV2BookingStatus,
  HotelsV2Property,
  HotelsV2TransactionRecord,
  LeadGuest,
  PolicyRecord,
  Rates,
  RoomImages,
  RoomSearch,
  SearchParams,
} from './records';

const base = '/hotelsv2/rakuten/';

type Id = string | number;

const get = <Body, Data>(path: (body: Body) => string) =>
  jsonGet<Body, Data>((body) => base + path(body));

const byId = <Data>(path: string) => get<Id, Data>((id) => `${path}/${encodeURIComponent(id)}`);

const post = <Body extends object, Data>(path: string) => jsonPost<Body, Data>(base + path);

type ReplyWithField<Data, Field extends keyof Data> = JsonReply & {
  data: Data & Required<Pick<Data, Field>>;
};

const requireField = <Body, Data, Field extends keyof Data>(
  field: Field,
  sender: Sender<Body, JsonReply<Data>>,
) => requireInReply<ReplyWithField<Data, Field>, Body>(sender, ({ data }) => data?.[field]);

const search = <Body extends Record<string, Id>>(path: string) =>
  get<Body, Availability>((body) => {
    const pairs = Object.entries(body).map((pair) => pair.map(encodeURIComponent).join('='));
    return `${path}?${pairs.join('&')}`;
  });

type Codes = { property_codes: unknown[] };
type Properties = { code?: number; data: HotelsV2Property[] };

const changeLog = requireInReply<{ data: unknown[] }, undefined>(
  get(() => 'get_hotel_changelog?updated_at=2023-03-25T03:11:00Z'),
  ({ data }) => Array.isArray(data),
);
const propertyDetails = post<Codes, Record<string, HotelsV2Property>>(
  'post_properties?extends=images',
);

const properties: Sender<Codes, Properties> = {
  async send(body) {
    const reply = await sendAndCheck(propertyDetails, body);
    return { ...reply, data: Object.values(reply.data ?? {}).filter(Boolean) };
  },
  read: (stored) => stored as Properties,
};

/** Fetches all hotels for the search. Their codes come from the server's log of changes. */
const allProperties: Sender<undefined, Properties & { dataString: string }> = {
  async send() {
    const { data: codes } = await sendAndCheck(changeLog, undefined);
    const found = await sendAndCheck(properties, { property_codes: codes });
    return { ...found, dataString: codes.join(',') };
  },
  read: (stored) => stored as Properties & { dataString: string },
};

type PreBook = {
  booking_policy_id?: string;
  room_lead_guests: LeadGuest[];
  contact_person: Contact;
  charge: Rates;
};

type WithPassword = { booking_id: string; transpass: string };

const findBookings =
  'search for "Hotel", press the one under "Hotels online" and then "Bookings", the icon at the upper right.';

const unknownOutcome = (what: string) =>
  `We did not get a clear response, so ${what}. Before you try again, ${findBookings}`;

type Cancellation = { status?: string };

export const isCancelled = ({ data }: JsonReply<Cancellation>) => data?.status === 'bkg-cx';

export const notCancelled = `We could not confirm the cancellation. To check your booking, ${findBookings}`;

export const { reducer: hotelsv2, requests } = defineRequests('hotelsv2', {
  GetPropertyList: query({
    key: 'GetPropertyListReponse',
    type: 'GET_PROPERTLY_LIST',
    clearOnStart: true,
    send: allProperties,
  }),
  GetHotelList: query({
    key: 'GetHotelListReponse',
    type: 'GET_HOTEL_LIST',
    clearOnStart: true,
    send: search<SearchParams & { hotel_id_list: string }>('get_hotel_list'),
  }),
  GetHotelRooms: query({
    key: 'GetHotelRoomsReponse',
    type: 'GET_HOTEL_ROOMS',
    clearOnStart: true,
    keepNulls: true,
    send: search<RoomSearch>('get_hotel_rooms'),
  }),
  PostBookingPolicy: check({
    key: 'PostBookingPolicyReponse',
    type: 'POST_BOOKING_POLICY',
    clearOnStart: true,
    send: requireField(
      'booking_policy_id',
      post<{ search: RoomSearch; package: RoomPackage }, PolicyRecord>('post_booking_policy'),
    ),
  }),
  GetBookingPolicy: query({
    key: 'GetBookingPolicyReponse',
    type: 'GET_BOOKING_POLICY',
    clearOnStart: true,
    send: requireField('package', byId<PolicyRecord>('get_booking_policy')),
  }),
  PostPreBook: check({
    key: 'PostPreBookReponse',
    type: 'POST_PRE_BOOK',
    clearOnStart: true,
    send: requireField(
      'booking_id',
      jsonPost<PreBook, { booking_id?: string }>(`${base}post_pre_book`, { autoFields: ['ip'] }),
    ),
  }),
  PostBooking: payment({
    key: 'PostBookingReponse',
    type: 'POST_BOOKING',
    clearOnStart: true,
    unknownOutcomeMessage: unknownOutcome('your room may be booked and paid for'),
    send: jsonPost<WithPassword, HotelsV2BookingStatus>(
      ({ booking_id }) => `${base}post_book/${encodeURIComponent(booking_id)}`,
    ),
  }),
  GetBookingStatus: query({
    key: 'GetBookingStatusReponse',
    type: 'GET_BOOKING_STATUS',
    clearOnStart: true,
    send: requireField('package', byId<HotelsV2BookingStatus>('get_booking_status')),
  }),
  GetRoomImages: query({
    key: 'GetRoomImagesReponse',
    type: 'GET_ROOM_IMAGES',
    clearOnStart: true,
    send: byId<RoomImages>('rooms_v2'),
  }),
  GetTransactionsHistory: query({
    key: 'GetTransactionsHistoryReponse',
    type: 'GET_TRANSACTIONS_HISTORY',
    clearOnStart: true,
    send: get<undefined, HotelsV2TransactionRecord[]>(() => 'transaction_history'),
  }),
  GetRates: query({
    key: 'GetRatesResponse',
    type: 'GET_RATES',
    clearOnStart: true,
    keepNulls: true,
    send: jsonPostForData<{ amount: RoomPackage['chargeable_rate'] }, Rates>(`${base}get_rates`),
  }),
  PostProperty: query({
    key: 'PostPropertyResponse',
    type: 'POST_PROPERTLY_LIST',
    clearOnStart: true,
    send: properties,
  }),
  PostCancel: payment({
    key: 'PostCancelResponse',
    type: 'POST_CANCEL',
    clearOnStart: true,
    unknownOutcomeMessage: unknownOutcome('your booking may be cancelled'),
    send: post<WithPassword, Cancellation>('post_cancel'),
    successMessage: (reply) =>
      isCancelled(reply) ? 'Your hotel booking was cancelled.' : notCancelled,
  }),
});
