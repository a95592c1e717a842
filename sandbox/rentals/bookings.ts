/*
 * Books rooms and takes the card payment for them. A booking enters the shared `bookings` list as
 * PENDING; registering a card then yields an id tied to that booking, and paying with that id
 * opens an outside payment. The payment's callback marks the booking as PAID and credits the
 * owner, while a separate request reports the payment's state. Each step needs the id from the one
 * before, and the two maps below keep those ids per member. Totals are in centavos.
 */
import { randomUUID } from 'node:crypto';
import { daysFromToday, formatPesos } from '../core/formats.ts';
import { credit } from '../core/ledger.ts';
import { memberByCode, perMember } from '../core/members.ts';
import { refuse } from '../core/refusal.ts';
import { jsonPost } from '../core/routes.ts';
import {
  day,
  exactly,
  ipAddress as ip,
  matching,
  membersOwn,
  money,
  optional,
  text,
  transpass,
  wholeNumber,
} from '../core/validators.ts';
import { cardStatuses, type OutsidePayment, openPayment, pathOf } from '../shared/payPages.ts';
import { type Booking, bookings, isTaken, propertyOf, roomOf, wholePesos } from './homes.ts';
import { ownRegcode } from './validators.ts';

const base = '/v2-hotels-transaction';
const parties = { regcode: text, regcode_owner: text, regcode_client: ownRegcode, ip };

/** Bookings for which the member has registered a card, by the card's id. */
const cardsOf = perMember(() => new Map<string, Booking>());
/**
 * The payments a member has opened, by payment id, so that the status request finds the member's
 * own and no others.
 */
const paymentsOf = perMember(() => new Map<string, OutsidePayment>());

/**
 * Runs both when a card is registered and when it is charged, so each request has to agree with
 * the stored booking. The amount is in centavos, like `total`.
 */
function checkOrder(booking: Booking, owner: string, amount: number) {
  if (owner !== booking.owner_regcode) refuse('The owner does not match the booking.');
  if (amount !== booking.total) refuse('The amount does not match the booking.');
}

/**
 * A date without a time is parsed as UTC and `toISOString` writes UTC, so the local time zone
 * cannot shift the day. The last day of a month gives the first of the next.
 */
const nextDay = (from: string) =>
  new Date(Date.parse(from) + 86_400_000).toISOString().slice(0, 10);

export default [
  jsonPost(
    `${base}/book_hotel`,
    {
      schema: {
        actionId: exactly('ostrela/ostrela_transaction'),
        dev_id: text,
        ip_address: ip,
        client_regcode: ownRegcode,
        property_id: wholeNumber,
        room_id: matching(/^\d+(\|\^@\^\|\d+)*$/, 'must be room ids'),
        owner_regcode: text,
        client_email: membersOwn('email'),
        client_mobile: membersOwn('mobile'),
        special_instruction: optional(String),
        date_booked: matching(/^\d{4}-\d\d-\d\d (0[1-9]|1[0-2]):\d\d [AP]M$/, 'must be a time'),
        price: matching(/^\d{3,}\.\d\d$/, 'must have at least three digits, and two decimals'),
        datetime_from: day,
        datetime_to: day,
        adult: wholeNumber,
        children: wholeNumber,
        transaction_no: text,
      },
    },
    ({ body, member }) => {
      const {
        transaction_no,
        property_id,
        owner_regcode,
        client_regcode,
        adult,
        children,
        datetime_from,
      } = body;
      if (!new RegExp(`^OSTRELA${member.regcode}[1-9]\\d{9}$`).test(transaction_no))
        refuse('transaction_no must be "OSTRELA", the regcode and ten digits.');
      // Checked against the bookings of all members, because the list is shared.
      if (bookings.some((each) => each.transaction_no === transaction_no))
        refuse('transaction_no has already been used.');
      if (propertyOf(property_id).regcode_owner !== owner_regcode)
        refuse('owner_regcode does not match the property.');
      // Dates in year-month-day form sort correctly as text. A stay may start as early as
      // yesterday, and may end on the day it starts.
      if (body.datetime_to < datetime_from || datetime_from < daysFromToday(-1))
        refuse('These dates are not available.');
      if (adult === 0) refuse('At least one adult is required.');

      // A stay that ends on the same day still occupies its rooms for a night.
      const freeFrom = body.datetime_to > datetime_from ? body.datetime_to : nextDay(datetime_from);
      // Splits the ids at "|^@^|" and drops repeats: "4|^@^|7|^@^|4" gives rooms 4 and 7.
      const chosen = [...new Set(body.room_id.split('|^@^|'))].map((id) => roomOf(Number(id)));
      // Every room is checked before the booking is added, so one unavailable room refuses the
      // whole request.
      for (const room of chosen) {
        if (room.property_id !== property_id) refuse('room_id does not match the property.');
        if (!room.isOffered || isTaken(room, datetime_from, freeFrom))
          refuse(`${room.room_name} is not available on these dates.`);
      }
      // At least 1, because `freeFrom` is later than `datetime_from` even for a stay that ends the
      // same day.
      const nights = (Date.parse(freeFrom) - Date.parse(datetime_from)) / 86_400_000;
      // Room prices are per night in whole pesos. Rooms of 1500 and 2000 for three nights give
      // 3500 * 3 * 100 = 1050000 centavos, so `price` must be "10500.00".
      const total =
        chosen.reduce((sum, room) => sum + wholePesos(room.room_price), 0) * nights * 100;
      // Rounding is needed because a decimal times 100 can be slightly off, as with 1.1 * 100. A
      // total of zero is refused even if the price agrees.
      if (total === 0 || Math.round(Number(body.price) * 100) !== total)
        refuse('price does not match the rooms.');

      // Keeps both ends of the stay: `datetime_to` as requested, and `freeFrom` as the day the
      // rooms are free again.
      bookings.push({
        transaction_no,
        status: 'PENDING',
        property_id,
        rooms: chosen.map(({ id }) => id),
        owner_regcode,
        client_regcode,
        adult,
        children,
        total,
        datetime_from,
        datetime_to: body.datetime_to,
        freeFrom,
        special_instruction: body.special_instruction,
      });
    },
  ),

  jsonPost(`${base}/get_transaction_historyv2`, { schema: { regcode: text } }, ({ member }) =>
    bookings
      .filter(({ client_regcode }) => client_regcode === member.regcode)
      .map(({ total, rooms, freeFrom, ...booking }) => ({
        ...booking,
        price: formatPesos(total),
        property_details: { property_name: propertyOf(booking.property_id).property_name },
      })),
  ),

  jsonPost(
    `${base}/create-creditcard-info`,
    {
      schema: {
        ...parties,
        card_number: matching(/^[345]\d{14,15}$/, 'must be a card number'),
        expiry_month: matching(/^(0?[1-9]|1[0-2])$/, 'must be a month'),
        expiry_year: matching(/^\d{4}$/, 'must be a year'),
        cvv: matching(/^\d{3,4}$/, 'must be three or four digits'),
        cardholder_name: text,
        price: money,
        email: membersOwn('email'),
        transaction_no: text,
        transpass,
      },
    },
    ({ body, member }) => {
      // Both the number and the client must match, so a member cannot register a card for someone
      // else's booking.
      const booking =
        bookings.find(
          (each) =>
            each.transaction_no === body.transaction_no && each.client_regcode === member.regcode,
        ) ?? refuse('Booking not found.');
      checkOrder(booking, body.regcode_owner, body.price);
      // Compares year and month as text, so the month needs two digits: without the padding, "3"
      // would sort after "12". A card is still accepted during its expiry month.
      if (`${body.expiry_year}-${body.expiry_month.padStart(2, '0')}` < daysFromToday().slice(0, 7))
        refuse('This card has expired.');
      const id = `pm-${randomUUID()}`;
      // Stores the booking under the new id, and none of the card's details.
      cardsOf(member).set(id, booking);
      return { id };
    },
  ),

  jsonPost(
    `${base}/pay-via-creditcard`,
    { schema: { ...parties, amount: money, payment_method_id: text } },
    ({ body, member, origin }) => {
      const booking = cardsOf(member).get(body.payment_method_id) ?? refuse('Card not found.');
      checkOrder(booking, body.regcode_owner, body.amount);
      const payment = openPayment({
        gateway: 'Card authentication',
        total: booking.total,
        // The booking changes here and not when the payment is opened, so an unfinished payment
        // leaves it PENDING. If the owner's code belongs to no member, the booking still becomes
        // PAID and nothing is credited.
        onPaid() {
          booking.status = 'PAID';
          const owner = memberByCode(booking.owner_regcode);
          if (owner) credit(owner, { type: 'Home Rental', amount: booking.total });
        },
      });
      paymentsOf(member).set(payment.id, payment);
      // The path is joined to the origin of the request, so the client gets a full address to
      // open.
      return { id: payment.id, actions: [{ url: origin + pathOf(payment) }] };
    },
  ),

  jsonPost(
    `${base}/check-request-payment-creditcard`,
    { schema: { request_payment_id: text } },
    ({ body, member }) => {
      const payment =
        paymentsOf(member).get(body.request_payment_id) ?? refuse('Payment not found.');
      // Reads the state at each call, so repeated requests follow the payment's progress.
      return { status: cardStatuses[payment.state] };
    },
  ),
];
