import type { JsonReply } from '@/core/api/jsonApi';
import { sendAndCheck } from '@/core/requests/checkReply';
import { type AutoField, jsonPost, uploadPhotoFirst } from '@/core/requests/senders';
import { defineRequests, payment, query, request, type Sender } from '@/core/requests/table';
import { requireInReply } from '@/core/requests/wrapSender';
import { joinReducers } from '@/core/store/reducers';
import { type CardPayment, cardPaymentMessage } from '@/shared/cardPayment/payment';
import { cardPaymentOf, cardPayments, saveCardPayment } from './guest/cardPayments';
import type {
  RentalDashboard,
  RentalProperty,
  RentalReview,
  RentalRoom,
  RentalSearchParams,
  RentalTransaction,
} from './records';

type Fields = Record<string, unknown>;
type OfProperty = { property_id: RentalProperty['id'] };

const memberFields: AutoField[] = ['session', 'regcode'];

const post = <Body extends object | undefined, Data>(path: string, autoFields = memberFields) =>
  jsonPost<Body, Data>(`/v2-hotels-${path}`, { autoFields });

/** The server may reply with `null` instead of an empty list. */
function postForList<Body extends object | undefined, Data>(
  path: string,
  autoFields?: AutoField[],
) {
  const sender = post<Body, Data>(path, autoFields);
  return { ...sender, send: async (body: Body) => (await sender.send(body)) ?? [] };
}

/** A reply without a code is a success if it has a message and reports no error. */
const postForMessage = (path: string, autoFields: AutoField[]): Sender<Fields, JsonReply> => ({
  ...post<Fields, unknown>(path, autoFields),
  isSuccessWithoutCode: ({ message }) => message,
});

const withId = <Body extends object, Data extends { id: unknown }>(
  path: string,
  autoFields: AutoField[],
) =>
  requireInReply<JsonReply & { data: Data }, Body>(
    post<Body, unknown>(path, autoFields),
    ({ data }) => data?.id,
  );

const payByCard = withId<Fields, CardPayment>('transaction/pay-via-creditcard', ['regcode', 'ip']);

/**
 * Saves the payment in the app's store, even if no screen waits for the reply any more, as after a
 * logout or a timeout.
 */
const payByCardAndSave: typeof payByCard = {
  ...payByCard,
  async send({ transaction_no, ...body }) {
    const reply = await sendAndCheck(payByCard, body, 'payment');
    const booking = String(transaction_no);
    // This reply may be late: if the member has paid again since, keep the newer payment.
    if (!cardPaymentOf(booking)) saveCardPayment(booking, reply.data);
    return reply;
  },
};

const saveWithPhoto = <Data>(path: string, field: string) =>
  uploadPhotoFirst(post<Fields, Data>(path), 'hotels', field);

const keyAndType = (key: string, type: string) =>
  ({ key: `${key}Response`, type, startSuffix: 'INPROGRESS', clearOnStart: true }) as const;

const findHistory = 'search for "AirBNB", open it and press "History".';

const unknownOutcome = (what: string, findIt = findHistory) =>
  `We did not get a clear response, so this ${what} may have gone through. Before you try again, ${findIt}`;

export const inHistory = `To see it, ${findHistory}`;

export const notPaidYet = `Your booking is not paid yet. To pay for it, ${findHistory}`;

const { reducer, requests } = defineRequests('airbnb', {
  SearchHotels: query({
    ...keyAndType('SearchHotels', 'SEARCH_HOTELS'),
    send: postForList<RentalSearchParams, RentalProperty[]>('search/search_properties'),
  }),
  FetchRoomsHotel: query({
    ...keyAndType('FetchRoomsHotel', 'FETCH_ROOMS_HOTELS'),
    send: postForList<OfProperty, RentalRoom[]>('rooms/fetch_rooms'),
  }),
  FetchRoomsHotelOwner: query({
    ...keyAndType('FetchRoomsHotel', 'FETCH_ROOMS_HOTELS'),
    send: postForList<OfProperty, RentalRoom[]>('rooms/fetch_rooms_owner'),
  }),
  fetchRoomsReviews: query({
    ...keyAndType('FetchRoomsReviews', 'FETCH_ROOMS_REVIEWS'),
    send: postForList<{ rooms_id: RentalRoom['id'] }, RentalReview[]>(
      'review/fetch_review_on_room',
    ),
  }),
  FetchDashboard: query({
    ...keyAndType('FetchDashboard', 'FETCH_DASHBOARD'),
    send: postForList<{ regcode?: string }, RentalDashboard>('dashboard/dashboard', []),
  }),
  FetchHotelProperty: query({
    ...keyAndType('FetchHotelProperty', 'FETCH_PROPERTY_HOTELS'),
    send: postForList<{ regcode_owner: string }, RentalProperty[]>('property/fetch_properties'),
  }),
  AddHotelProperty: request({
    ...keyAndType('AddHotelProperty', 'ADD_HOTEL_PROPERTY'),
    send: saveWithPhoto<RentalProperty>('property/add_property', 'property_image'),
    unknownOutcomeMessage: unknownOutcome(
      'registration',
      'search for "AirBNB", open it, press "Owner" and check "My Properties".',
    ),
  }),
  EditHotelProperty: request({
    ...keyAndType('EditHotelProperty', 'EDIT_HOTEL_PROPERTY'),
    send: saveWithPhoto<RentalProperty>('property/edit_property', 'property_image'),
  }),
  AddPropertyRoom: request({
    ...keyAndType('AddPropertyRoom', 'ADD_PROPERTY_ROOM'),
    send: saveWithPhoto<RentalRoom>('rooms/add_room', 'room_image'),
    unknownOutcomeMessage: unknownOutcome(
      'registration',
      'search for "AirBNB", open it, press "Owner" and your property, and check "Available Rooms".',
    ),
  }),
  EditRoomHotel: request({
    ...keyAndType('EditRoomHotel', 'EDIT_ROOM_HOTEL'),
    send: saveWithPhoto<RentalRoom>('rooms/edit_room', 'room_image'),
  }),
  TransactionHistory: query({
    ...keyAndType('TransactionHistory', 'TRANSACTION_HISTORY'),
    send: postForList<undefined, RentalTransaction[]>('transaction/get_transaction_historyv2', [
      'regcode',
    ]),
  }),
  BookSubmit: payment({
    ...keyAndType('BookSubmit', 'BOOK_SUBMIT'),
    send: postForMessage('transaction/book_hotel', ['dev_id', 'ip_address']),
    unknownOutcomeMessage: unknownOutcome('booking'),
    successMessage: () => notPaidYet,
  }),
  CreateCreditCardInfo: request({
    ...keyAndType('CreateCreditCardInfo', 'CREDIT_CARD_INFO'),
    send: withId<Fields, { id: string }>('transaction/create-creditcard-info', [
      'regcode',
      'email',
      'ip',
    ]),
  }),
  CreateCreditCardPayment: payment({
    ...keyAndType('CreateCreditCardPayment', 'CREDIT_CARD_PAYMENT'),
    send: payByCardAndSave,
    unknownOutcomeMessage: unknownOutcome('payment'),
    successMessage: ({ data }) => cardPaymentMessage(data, inHistory).message,
  }),
  CheckStatusPayment: query({
    ...keyAndType('CheckStatusPayment', 'CHECK_STATUS_PAYMENT'),
    send: requireInReply<JsonReply<{ status?: string }>, { request_payment_id: string }>(
      post('transaction/check-request-payment-creditcard', []),
      ({ data }) => data?.status,
    ),
  }),
  ChangeStatus: request({
    ...keyAndType('ChangeStatus', 'TRANSACTION_CHANGE_STATUS'),
    send: postForMessage('transaction/change-transaction-status', []),
  }),
});

export { requests };
export const rentals = joinReducers(reducer, cardPayments);
