// Simulates the supplier of the partner hotels, and our own server's records of their bookings.

import { debit } from './core/ledger.ts';
import { perMember } from './core/members.ts';
import { Refusal, refuse } from './core/refusal.ts';
import { jsonPost } from './core/routes.ts';
import {
  anything,
  list,
  object,
  oneOf,
  type Schema,
  type SchemaValues,
  text,
  transpass,
} from './core/validators.ts';
import { gatewayAction } from './shared/gateway.ts';
import {
  addPolicy,
  count,
  countAsText,
  fee,
  guestSchema,
  nextId,
  type Offer,
  offerOf,
  packagesOf,
  personSchema,
  policyOf,
  priceOf,
  type Stay,
  staySchema,
} from './shared/hotelSupplier.ts';

/** A refusal by the supplier has HTTP status 200. The error code is in the reply's `status`. */
const supplierAction = <T extends Schema>(
  action: string,
  schema: T,
  handle: (fields: SchemaValues<T>) => object,
) =>
  gatewayAction('Rakuten', action, schema, (fields) => {
    try {
      return { status: 200, body: handle(fields) };
    } catch (error) {
      // Only deliberate refusals become supplier errors. Anything else is thrown on, so that a bug
      // isn't mistaken for one.
      if (!(error instanceof Refusal)) throw error;
      return { status: error.code, body: { error: true, message: error.message } };
    }
  });

/** Hotels with the id "fail" or "natr" never have free rooms. */
const freeHotels = (ids: string[], stay: Stay) =>
  ids
    .map((id) => ({ id, rates: { packages: packagesOf(id, stay) } }))
    .filter(({ id, rates }) => !['fail', 'natr'].includes(id) && rates.packages.length > 0);

type Person = { first_name: string; last_name: string };

/**
 * The supplier's map and the member's record hold the same object, so a change made through one is
 * seen through the other.
 */
type Booking = {
  booking_id: string;
  client_reference: string;
  package: Offer;
  room_lead_guests: Person[];
  contact_person: Person & { salutation: string; contact_no: string };
  /**
   * Missing until Post Book sets it, which is how a booked room is told from one that was only
   * prepared.
   */
  requested_at?: string;
};

const bookings = new Map<string, Booking>();

/**
 * Used in both the Post Book reply and recordOf, so that they agree. It isn't updated on payment:
 * isPaid in the member's record tracks that.
 */
const confirmedUnpaid = { status: 'bkg-cf', status_payment: 'unpaid' };

// The ids arrive as one text, separated by commas. Hotels without free rooms are left out, so the
// list can be empty.
supplierAction('Get Hotel List', { ...staySchema(countAsText), hotel_id_list: text }, (search) => ({
  hotels: freeHotels(search.hotel_id_list.split(','), search),
}));

supplierAction('Get Hotel Rooms', { ...staySchema(countAsText), hotel_id: text }, (search) => {
  // The two special ids differ here: "fail" is refused with an error, while "natr" gets a normal
  // reply with no hotels.
  if (search.hotel_id === 'fail') refuse('The hotel did not respond. Please try again later.');
  return { search, hotels: freeHotels([search.hotel_id], search) };
});

supplierAction(
  'Post Booking Policy',
  {
    search: object({ ...staySchema(count), hotel_id: text, locale: oneOf('en-US') }),
    package: object({
      booking_key: text,
      chargeable_rate: anything,
      room_details: object({ room_code: text }),
    }),
  },
  ({ search, package: requested }) => {
    const offer = offerOf(search, requested.booking_key);
    // The comparison is strict, so a rate sent as text doesn't match the same rate as a number.
    if (requested.chargeable_rate !== offer.chargeable_rate)
      refuse('The price has changed. Please go back and try again.');
    // Keeps the offer with its search, so that Post Pre Book needs only the policy's id to find
    // the package again.
    return addPolicy(search, offer);
  },
);

supplierAction(
  'Post Pre Book',
  {
    booking_policy_id: text,
    room_lead_guests: list(object({ ...guestSchema, nationality: oneOf('PH') })),
    contact_person: object({
      salutation: oneOf('Mr.', 'Ms.', 'Mstr', 'Miss'),
      ...personSchema,
      contact_no: text,
    }),
  },
  ({ booking_policy_id, ...people }) => {
    const { package: offer } = policyOf(booking_policy_id);
    // One name is needed per adult, not per room: an offer for two adults takes exactly two
    // guests.
    if (people.room_lead_guests.length !== offer.adult_count)
      refuse('Please enter the name of each guest.');
    const [booking_id, client_reference] = [nextId('PB'), nextId('CR')];
    // Nothing is paid or requested yet. Each call makes a new booking with its own ids, even for
    // the same policy.
    bookings.set(booking_id, { booking_id, client_reference, package: offer, ...people });
    const booking_details = {
      customer_booking_id: booking_id,
      customer_reference: client_reference,
    };
    return { booking_id, booking_details, ...people };
  },
);

supplierAction('Post Book', { booking_id: text }, ({ booking_id }) => {
  const booking = bookings.get(booking_id) ?? refuse('Booking not found.');
  // A booking can be requested only once, so a repeated call can't change the time that the app
  // has to record.
  if (booking.requested_at) refuse('This room is already booked.');
  // Whole seconds in UTC, such as 2025-06-01T08:30:00Z. It is stored because /v2-hotel/add
  // compares the app's copy with it, character by character.
  booking.requested_at = `${new Date().toISOString().slice(0, 19)}Z`;
  // From centavos to pesos, with the fee included: 1234550 becomes 12345.5, and then the text
  // "12,345.50".
  const total = (priceOf(booking.package) + fee) / 100;
  const value = total.toLocaleString('en-US', { minimumFractionDigits: 2 });
  return {
    ...booking,
    ...confirmedUnpaid,
    session_id: `S-${booking_id}`,
    event_id: `E-${booking_id}`,
    pricing: { zumata: { charge: fee / 100, value } },
  };
});

/**
 * Ana Cruz becomes "Ana|^@^|Cruz". recordOf puts a longer separator between guests, so the two
 * levels can be told apart.
 */
const joinName = ({ first_name, last_name }: Person) => `${first_name}|^@^|${last_name}`;

/** The fields that the app must send to record a hotel booking. */
const recordOf = ({ package: offer, contact_person: contact, ...booking }: Booking) => ({
  client_ref: booking.client_reference,
  session_id: `S-${booking.booking_id}`,
  booking_id: booking.booking_id,
  event_id: `E-${booking.booking_id}`,
  ...confirmedUnpaid,
  requested_at: booking.requested_at,
  hotel_id: offer.hotel_id,
  guests: booking.room_lead_guests.map(joinName).join('|*||^@^|'),
  room_code: offer.room_details.room_code,
  room_desc: offer.room_details.description,
  check_in_date: offer.check_in_date,
  check_out_date: offer.check_out_date,
  adult_count: String(offer.adult_count),
  room_count: String(offer.room_count),
  children_count: '0',
  room_rate: String(offer.room_rate),
  room_rate_currency: offer.room_rate_currency,
  contact_person_name: joinName(contact),
  contact_person_salutation: contact.salutation,
  contact_person_contactNo: contact.contact_no,
});

/**
 * These are the keys of recordOf plus regcode, which isn't compared with the booking. A field
 * added to one list must be added to the other, or the app can't send what the check expects.
 */
const recordSchema = Object.fromEntries(
  'regcode client_ref session_id booking_id event_id status status_payment requested_at hotel_id guests room_code room_desc check_in_date check_out_date adult_count room_count children_count room_rate room_rate_currency contact_person_name contact_person_salutation contact_person_contactNo'
    .split(' ')
    .map((name) => [name, text]),
);

/**
 * Each member's records by client_ref. Unlike the supplier's bookings, they exist only once the
 * app has added them.
 */
const recordsOf = perMember(() => new Map<string, { booking: Booking; isPaid: boolean }>());

export default [
  jsonPost('/v2-hotel/add', { schema: recordSchema }, ({ member, body }) => {
    const booking = bookings.get(body.booking_id) ?? refuse('Booking not found.');
    // Each field must equal the supplier's own value. Before Post Book, requested_at is undefined
    // and matches no text, so a booking that was only prepared can't be recorded.
    for (const [name, value] of Object.entries(recordOf(booking)))
      if (body[name] !== value) refuse(`${name} does not match the booking.`);
    const records = recordsOf(member);
    // Adding a booking again keeps the first record, so a paid one doesn't become unpaid.
    if (!records.has(body.client_ref)) records.set(body.client_ref, { booking, isPaid: false });
  }),
  jsonPost(
    '/v2-hotel/transpass_validation',
    { schema: { regcode: text, transpass, client_ref: text } },
    ({ member, body }) => {
      const record = recordsOf(member).get(body.client_ref) ?? refuse('Booking not found.');
      if (record.isPaid) refuse('This booking is already paid.');
      // The fee is passed separately from the room's price. isPaid is set only afterwards, so if
      // the debit throws, the booking stays unpaid and can be tried again.
      debit(member, {
        type: 'HOTEL BOOKING',
        amount: priceOf(record.booking.package),
        charge: fee,
      });
      record.isPaid = true;
    },
  ),
  jsonPost('/v2-hotel/fetch_transactions', { schema: { regcode: text } }, ({ member }) =>
    [...recordsOf(member).values()].map(({ booking, isPaid }, index) => ({
      id: index + 1,
      ...recordOf(booking),
      payment_status: isPaid ? 'SUCCESS' : 'PENDING',
    })),
  ),
];
