/*
 * Simulates a hotel supplier's booking service in memory, from the search for a room to payment
 * and cancellation. A client searches, sends an offered package to post_booking_policy, passes the
 * resulting policy id to post_pre_book and then pays with post_book. Bookings and searches in
 * progress are kept per member and change in place. Money moves through the shared ledger at two
 * points, payment and cancellation, and a booking's status is worked out from the clock at each
 * read.
 */
import { isDeepStrictEqual } from 'node:util';
import { credit, debit } from '../core/ledger.ts';
import { type Member, perMember } from '../core/members.ts';
import { refuse } from '../core/refusal.ts';
import { jsonGet, jsonPost } from '../core/routes.ts';
import {
  anything,
  countryCode,
  digits,
  email,
  ipAddress,
  list,
  matching,
  money,
  object,
  oneOf,
  optional,
  text,
  transpass,
} from '../core/validators.ts';
import {
  addPolicy,
  count,
  countAsText,
  fee,
  guestSchema,
  nextId,
  offerOf,
  type Policy,
  packagesOf,
  policyOf,
  priceOf,
  type Stay,
  staySchema,
} from '../shared/hotelSupplier.ts';
import { fullyBooked, properties } from './properties.ts';

const base = '/hotelsv2/rakuten';

/** Milliseconds until a paid booking is confirmed. */
const confirmsAfter = 4000;

/**
 * A booking starts without `paid` and `isCancelled`. Payment sets the first and cancellation the
 * second, and `paid` stays after a cancellation, so a cancelled booking remains in the transaction
 * history.
 */
type Booking = {
  booking_id: string;
  policy: Policy;
  room_lead_guests: unknown[];
  contact_person: object;
  paid?: { at: number; trackno: string };
  isCancelled?: boolean;
};

const bookingsOf = perMember((): Booking[] => []);
const searchesOf = perMember(() => new Set<string>());

const bookingOf = (member: Member, id: string) =>
  bookingsOf(member).find(({ booking_id }) => booking_id === id) ??
  refuse('Booking not found.', 404);

const propertyOf = (id: string) =>
  properties.find((each) => each.id === id) ?? refuse('Hotel not found.', 404);

const statusNames = { 'bkg-ip': 'PENDING', 'bkg-cf': 'SUCCESS', 'bkg-cx': 'CANCELLED' };

/**
 * No timer or stored state is involved: the result follows from the two optional fields and the
 * clock. Cancellation is tested first because a cancelled booking is still paid. An unpaid booking
 * and one paid less than 4000 ms ago both give 'bkg-ip'; one paid at 10,000 turns to 'bkg-cf' at
 * 14,000.
 */
function stateOf({ paid, isCancelled }: Booking) {
  if (isCancelled) return 'bkg-cx';
  return paid && Date.now() - paid.at >= confirmsAfter ? 'bkg-cf' : 'bkg-ip';
}

function statusOf(booking: Booking) {
  const { booking_id, policy, contact_person, room_lead_guests } = booking;
  const status = stateOf(booking);
  return { booking_id, status, package: policy.package, contact_person, room_lead_guests };
}

/** The first request finds the search in progress, the second finds it complete. */
function search(member: Member, stay: Stay, ids: string[]) {
  // The hotels are looked up before the progress check, so an unknown id is refused with 404 even
  // on the first request. The fully booked hotel and hotels without packages for this stay drop
  // out silently.
  const hotels = ids
    .map((id) => ({ id: propertyOf(id).id, rates: { packages: packagesOf(id, stay) } }))
    .filter(({ id, rates }) => id !== fullyBooked && rates.packages.length > 0);
  // The stay is the whole request body, hotel ids included, so different searches progress
  // separately. Deleting the key on completion makes a third identical request start again as in
  // progress.
  const searchKey = JSON.stringify(stay);
  if (searchesOf(member).delete(searchKey)) return { status: 'complete', hotels };
  searchesOf(member).add(searchKey);
  return { status: 'in-progress', hotels: [] };
}

/**
 * Turns hundredths into whole units: a price of 250,000 with a fee of 5,000 would give a charge of
 * 50 and a total of 2,550. get_rates sends this result and post_pre_book compares against it, so
 * both must use the same calculation.
 */
const ratesOf = (price: number) => ({ charge: fee / 100, total: (price + fee) / 100 });

export default [
  jsonGet(
    `${base}/get_hotel_changelog`,
    { schema: { updated_at: oneOf('2023-03-25T03:11:00Z') } },
    () => properties.map(({ id }) => id),
  ),
  jsonPost(`${base}/post_properties`, { schema: { property_codes: list(text) } }, ({ body }) =>
    Object.fromEntries(body.property_codes.map((id) => [id, propertyOf(id)])),
  ),
  jsonGet(
    `${base}/get_hotel_list`,
    { schema: { ...staySchema(countAsText), hotel_id_list: text } },
    ({ member, body }) => search(member, body, body.hotel_id_list.split(',')),
  ),
  jsonGet(
    `${base}/get_hotel_rooms`,
    { schema: { ...staySchema(countAsText), hotel_id: text } },
    ({ member, body }) => search(member, body, [body.hotel_id]),
  ),
  jsonGet(`${base}/rooms_v2/:id`, {}, ({ params: { id }, origin }) => {
    // A hotel without images gives an empty list, while an unknown id is refused with 404.
    if (propertyOf(id).images.length === 0) return [];
    return Object.entries({ STD: [1, 2], DLX: [3, 4, 5] }).map(([roomTypeCode, numbers]) => ({
      roomTypeCode,
      images: numbers.map((number) => ({ url: `${origin}/hotel-gallery/${id}/${number}r.svg` })),
    }));
  }),
  jsonPost(
    `${base}/post_booking_policy`,
    { schema: { search: object({ ...staySchema(count), hotel_id: text }), package: anything } },
    ({ body }) => {
      // `Object()` lets a null or missing package be read for its key without a TypeError.
      const offer = offerOf(body.search, Object(body.package).booking_key);
      // The whole package is compared, so a client can't keep the key and change another field,
      // such as one that sets the price.
      if (!isDeepStrictEqual(offer, body.package)) refuse('package must be as the server sent it.');
      return { booking_policy_id: addPolicy(body.search, offer).booking_policy_id };
    },
  ),
  jsonGet(`${base}/get_booking_policy/:id`, {}, ({ params }) => {
    const { request, package: offer, ...policy } = policyOf(params.id);
    const { adult_count, room_count } = request.search;
    const { check_in_date, check_out_date, ...room } = offer;
    return { ...policy, package: room, request: { search: { adult_count, room_count } } };
  }),
  jsonPost(`${base}/get_rates`, { schema: { amount: money } }, ({ body }) => ratesOf(body.amount)),
  jsonPost(
    `${base}/post_pre_book`,
    {
      schema: {
        booking_policy_id: text,
        room_lead_guests: list(
          object({ ...guestSchema, nationality: optional(countryCode), remarks: anything }),
        ),
        contact_person: object({
          salutation: oneOf('Mr', 'Ms', 'Mstr', 'Miss'),
          ...guestSchema,
          email,
          city: text,
          state: text,
          street: text,
          postal_code: digits,
          country: countryCode,
          nationality: countryCode,
          contact_no: matching(/^63\d{10}$/, 'must be 63 and ten digits'),
        }),
        charge: anything,
        ip: ipAddress,
      },
    },
    ({ member, body: { booking_policy_id, room_lead_guests, contact_person, charge } }) => {
      const policy = policyOf(booking_policy_id);
      if (room_lead_guests.length !== policy.package.room_count)
        refuse('Please enter one lead guest for each room.');
      // The match is strict: a total sent as text instead of a number is refused.
      if (!isDeepStrictEqual(charge, ratesOf(priceOf(policy.package))))
        refuse('charge does not match this room.');
      const booking_id = nextId('HB');
      bookingsOf(member).push({ booking_id, policy, room_lead_guests, contact_person });
      return { booking_id };
    },
  ),
  jsonPost(
    `${base}/post_book/:id`,
    { schema: { booking_id: text, transpass } },
    ({ member, params, body }) => {
      if (params.id !== body.booking_id)
        refuse('booking_id must be the same in the URL and the body.');
      const booking = bookingOf(member, params.id);
      if (booking.paid) refuse('This booking is already paid.');
      const amount = priceOf(booking.policy.package);
      // The debit comes before `paid` is set, so a debit that throws leaves the booking unpaid and
      // open to another try.
      const { trackingNumber } = debit(member, { type: 'HOTEL BOOKING', amount, charge: fee });
      booking.paid = { at: Date.now(), trackno: trackingNumber };
      return statusOf(booking);
    },
  ),
  jsonGet(`${base}/get_booking_status/:id`, {}, ({ member, params }) =>
    statusOf(bookingOf(member, params.id)),
  ),
  jsonGet(`${base}/transaction_history`, {}, ({ member }) =>
    bookingsOf(member)
      .filter(({ paid }) => paid)
      .map((booking) => {
        const { package: offer, request, cancellation_policy } = booking.policy;
        // Only the first cancellation policy is reported. Its dates are cut to ten characters, so
        // '2030-05-01T00:00:00Z' would become '2030-05-01'.
        const [terms] = cancellation_policy.cancellation_policies;
        return {
          booking_id: booking.booking_id,
          check_in: request.search.check_in_date,
          check_out: request.search.check_out_date,
          room_details: JSON.stringify(offer.room_details),
          status: statusNames[stateOf(booking)],
          trackno: booking.paid?.trackno,
          cancellable: !offer.room_details.non_refundable && !booking.isCancelled,
          cancel_penalty: terms.penalty_percentage,
          cancel_date_from: terms.date_from.slice(0, 10),
          cancel_date_to: terms.date_to.slice(0, 10),
        };
      }),
  ),
  jsonPost(
    `${base}/post_cancel`,
    { schema: { booking_id: text, transpass } },
    ({ member, body }) => {
      const booking = bookingOf(member, body.booking_id);
      // This one test rules out unpaid bookings, payments under four seconds old and bookings
      // already cancelled, so a second request can't refund again.
      if (stateOf(booking) !== 'bkg-cf')
        refuse("Only bookings in the 'bkg-cf' state can be cancelled.");
      // The refund gives back both the amount and the charge that post_book debited.
      credit(member, { type: 'HOTEL REFUND', amount: priceOf(booking.policy.package) + fee });
      booking.isCancelled = true;
      return statusOf(booking);
    },
  ),
];
