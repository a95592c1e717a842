// The hotel rooms, prices and booking policies that "hotel" and "hotelsv2" share.
import { readFileSync } from 'node:fs';
import { pictureReply } from '../core/rawReply.ts';
import { refuse } from '../core/refusal.ts';
import { webGet } from '../core/routes.ts';
import { day, matching, oneOf, text } from '../core/validators.ts';

/**
 * Both dates must be plain days such as "2030-05-01", because `packagesOf` and `makePolicy` append
 * a time and zone to them.
 */
export type Stay = {
  check_in_date: string;
  check_out_date: string;
  room_count: number;
  adult_count: number;
};

/**
 * The caller chooses how the two counts are read: `countAsText` takes "2" and `count` takes 2.
 * Either way the counts come out as numbers, as `Stay` needs.
 */
export const staySchema = <Count>(count: (value: unknown) => Count) => ({
  check_in_date: day,
  check_out_date: day,
  room_count: count,
  adult_count: count,
  currency: oneOf('PHP'),
  source_market: oneOf('PH'),
});

/**
 * "12" becomes 12, while "0", "02" and "1.5" don't match the pattern.
 */
export const countAsText = (value: unknown) =>
  Number(matching(/^[1-9]\d*$/, 'must be a count, as text')(value));

/**
 * `Number.isInteger` is false for a string, so "2" is refused here and belongs to `countAsText`.
 */
export function count(value: unknown) {
  if (!Number.isInteger(value) || Number(value) < 1) throw 'must be a count, as a number';
  return value as number;
}

/**
 * A name must start with a letter and may then contain spaces: "Ana Maria" passes, but "Peña" and
 * "O'Hara" don't. `personSchema` has no such limit.
 */
const name = matching(/^[a-z][a-z ]*$/i, 'must have only letters A to Z');
export const guestSchema = { first_name: name, last_name: name };
export const personSchema = { first_name: text, last_name: text };

const dayLength = 86_400_000;

/**
 * `Date.parse` reads a plain day as midnight UTC, so the difference is a whole number of days:
 * 2030-05-01 to 2030-05-04 gives 3 nights.
 */
function nightsOf({ check_in_date, check_out_date }: Stay) {
  const start = Date.parse(check_in_date);
  // The two days of slack let today's and yesterday's UTC dates pass, so a time zone behind UTC
  // causes no refusal.
  if (start < Date.now() - 2 * dayLength) refuse('The check-in date has passed.');
  const nights = (Date.parse(check_out_date) - start) / dayLength;
  return nights > 0 ? nights : refuse('The check-out date must be after the check-in date.');
}

/** Columns: code, description, type, view, beds, and the price of one night in centavos. */
const rooms = [
  ['STD', 'Standard Queen Room', 'Standard', 'City view', { queen: 1 }, 1184_50],
  ['DLX', 'Deluxe Twin Room with Breakfast', 'Deluxe', 'Sea view', { single: 2 }, 2450_00],
  ['FAM', 'Family Suite', 'Suite', 'Garden view', { king: 1, single: 2 }, 4199_75],
] as const;

/**
 * Builds the offers afresh from the search, with prices for the whole stay. Two rooms for three
 * nights make 6 room nights, so the STD room costs 118450 * 6 / 100 = 7107 pesos. Multiplying in
 * centavos keeps the numbers whole until the final division.
 */
export function packagesOf(hotel_id: string, stay: Stay) {
  const { check_in_date, check_out_date, room_count, adult_count } = stay;
  const roomNights = nightsOf(stay) * room_count;
  // More than four adults to a room gives an empty list and not a refusal. The dates were checked
  // one line earlier, so bad dates are refused even for such a group.
  if (adult_count > 4 * room_count) return [];
  // `booking_key` is made only from the hotel, room code, check-in date and room nights. It holds
  // nothing random, so `offerOf` can find the same offer again later.
  return rooms.map(([room_code, description, room_type, room_view, beds, nightPrice], index) => ({
    booking_key: `${hotel_id}-${room_code}-${check_in_date}-${roomNights}`,
    hotel_id,
    adult_count,
    room_count,
    check_in_date: `${check_in_date}T14:00:00+08:00`,
    check_out_date: `${check_out_date}T12:00:00+08:00`,
    rate_type: 'net',
    room_rate: (nightPrice * roomNights) / 100,
    room_rate_currency: 'PHP',
    chargeable_rate: (nightPrice * roomNights) / 100,
    chargeable_rate_currency: 'PHP',
    client_commission: null,
    room_details: {
      room_code,
      description,
      room_type,
      room_view,
      beds,
      food: index,
      non_refundable: room_code === 'FAM',
    },
  }));
}

export type Offer = ReturnType<typeof packagesOf>[number];

export type Policy = ReturnType<typeof makePolicy>;

/**
 * One counter serves every prefix, so the number part doesn't repeat while the process runs. The
 * first id with "BP" could be "BP000001", and the next id of another kind would end in 000002.
 */
let numbers = 0;
export const nextId = (prefix: string) => `${prefix}${String(++numbers).padStart(6, '0')}`;

/**
 * Held in memory, so a restart forgets the policies.
 */
const policies = new Map<string, Policy>();

export const policyOf = (id: string) =>
  policies.get(id) ?? refuse('Booking policy not found.', 404);

/**
 * Offers aren't stored. The search is run again and its keys are compared with `key`, so the
 * caller must pass the search that produced the key. A different check-in date, for example, finds
 * nothing and is refused.
 */
export function offerOf(search: Stay & { hotel_id: string }, key: unknown) {
  const offer = packagesOf(search.hotel_id, search).find(({ booking_key }) => booking_key === key);
  return offer ?? refuse('This room is no longer available. Please choose another one.');
}

/**
 * Builds the policy without storing it; `addPolicy` does that. Each call uses up a new id.
 */
function makePolicy(search: Stay, offer: Offer) {
  const date_to = `${search.check_in_date}T00:00:00+08:00`;
  const date_from = `${new Date().toISOString().slice(0, 10)}T00:00:00+08:00`;
  // Of the three rooms, FAM alone is non-refundable. It gets a penalty of 100 percent, the others
  // 0.
  const isFinal = offer.room_details.non_refundable;
  return {
    booking_policy_id: nextId('BP'),
    package: offer,
    request: { search },
    hotel_fees: { 'optional service car': { currency: 'PHP', value: 800 } },
    cancellation_policy: {
      remarks: isFinal
        ? 'This rate is non-refundable.'
        : 'Free cancellation until the day of arrival.',
      cancellation_policies: [{ penalty_percentage: isFinal ? 100 : 0, date_from, date_to }],
    },
  };
}

/**
 * The stored object and the returned one are the same, so a change made by the caller also shows
 * up in `policyOf`.
 */
export function addPolicy(search: Stay, offer: Offer) {
  const policy = makePolicy(search, offer);
  policies.set(policy.booking_policy_id, policy);
  return policy;
}

/** The fee for a hotel booking, in centavos. */
export const fee = 50_00;
/**
 * Turns pesos back into whole centavos: 1184.5 gives 118450. Rounding is needed because a product
 * such as 4.35 * 100 comes out as 434.99999999999994.
 */
export const priceOf = (offer: Offer) => Math.round(offer.chargeable_rate * 100);

export default [
  // Serves the app's own drawings of houses and rooms in place of photos.
  webGet('/hotel-gallery/:hotel/:file', { isPublic: true }, ({ params: { file } }) => {
    // The name goes into a file path below, so only "1h.svg" to "9h.svg" and "1r.svg" to "6r.svg"
    // get through. The `hotel` part of the URL has no effect on the picture.
    if (!/^([1-9]h|[1-6]r)\.svg$/.test(file)) refuse('Picture not found.', 404);
    return pictureReply(readFileSync(new URL(`../../public/pictures/${file}`, import.meta.url)));
  }),
];
