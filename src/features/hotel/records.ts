import type { PersonName, RoomPackage } from '@/shared/stays/rooms';

/** `room` is the number of rooms; `count` is that of guests, children included. */
export type SearchData = { checkIn: string; checkOut: string; room: number; count: number };

export type RoomSearch = SearchData & { hotel_id: string | number };

export type Contact = PersonName & { salutation?: string; contact_no?: string };

type People = { room_lead_guests?: PersonName[] | null; contact_person?: Contact | null };

export type PreBooking = People & {
  booking_id?: string;
  booking_details?: { customer_booking_id?: string; customer_reference?: string };
};

type Amount = string | number | null;

export type Booking = People & {
  client_reference?: string;
  session_id?: string;
  booking_id?: string;
  event_id?: string;
  status?: string;
  status_payment?: string;
  requested_at?: string;
  package?: RoomPackage | null;
  pricing?: { zumata?: { charge?: Amount; value?: Amount } | null } | null;
};

export type HotelTransaction = {
  id: number;
  client_ref?: string;
  payment_status?: string;
  hotel_id?: string;
  room_code?: string;
  room_desc?: string;
  room_rate?: string;
  room_rate_currency?: string;
  requested_at?: string;
};
