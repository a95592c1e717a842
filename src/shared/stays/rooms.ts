// Rooms, prices and booking rules as the hotel supplier sends them.

import { joinWords } from '@/core/text';
import { Validators } from '@/core/validators';

/**
 * A figure may arrive as a number, as text or as null, so convert it before calculating, as
 * `bedsOf` does.
 */
type Text = string | number | null;

export type RoomDetails = {
  description?: string;
  room_type?: string;
  room_code?: string;
  room_view?: string;
  food?: Text;
  /** The number of beds of each type. */
  beds?: Record<string, Text> | null;
  non_refundable?: boolean;
};

export type RoomPackage = {
  booking_key?: string;
  hotel_id?: string;
  room_details?: RoomDetails | null;
  room_rate?: Text;
  room_rate_currency?: string;
  chargeable_rate?: Text;
  chargeable_rate_currency?: string;
  adult_count?: number;
  room_count?: number;
  check_in_date?: string;
  check_out_date?: string;
};

export type HotelOffer = {
  id: string | number;
  name?: string;
  rates?: { packages?: RoomPackage[] };
};

export type BookingPolicy = {
  booking_policy_id?: string;
  hotel_fees?: Record<string, { currency?: string; value?: Text } | undefined>;
  cancellation_policy?: {
    remarks?: string;
    cancellation_policies?: { penalty_percentage?: Text; date_from?: string; date_to?: string }[];
  };
};

export type PersonName = { first_name?: string; last_name?: string };

/**
 * The person may be missing altogether; `joinWords` then receives two undefined words.
 */
export const nameOf = (person?: PersonName) => joinWords(person?.first_name, person?.last_name);

/**
 * Adds up the counts of all bed types, taking null and text that is no number as 0. For example,
 * `{ double: '1', single: 2, sofa: null }` gives 1 + 2 + 0 = 3, and a missing room or missing beds
 * give 0. Without `Number`, text counts would be joined instead of added.
 */
export const bedsOf = (room?: RoomDetails | null) =>
  Object.values(room?.beds ?? {}).reduce<number>((sum, count) => sum + (Number(count) || 0), 0);

/**
 * The parts that both name fields share; the filter keeps what is typed within the supplier's rule
 * below.
 */
const name = { icon: 'user', filter: Validators.letterOnlyWithSpaceNotFront } as const;

/** The supplier accepts only the letters a to z and spaces in names. */
export const nameFields = [
  { ...name, key: 'first_name', label: 'First Name' },
  { ...name, key: 'last_name', label: 'Last Name' },
] as const;
