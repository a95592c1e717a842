import type { PictureUrl } from '@/core/images';
import type { MaybeAmount } from '@/core/money';
import type { BookingPolicy, HotelOffer, PersonName, RoomPackage } from '@/shared/stays/rooms';

export type SearchParams = {
  adult_count: number;
  check_in_date: string;
  check_out_date: string;
  room_count: number;
  currency: 'PHP';
  source_market: 'PH';
};

export type RoomSearch = SearchParams & { hotel_id: HotelOffer['id'] };

/** One picture in several sizes. Covers are shown in the first size, galleries in "m". */
export type HotelsV2PropertyImage = { links?: Record<string, { href?: string } | undefined> };

export type HotelsV2Property = {
  id: HotelOffer['id'];
  name?: string;
  code?: string;
  rating?: number | string;
  address?: string;
  city?: string;
  state_province?: string;
  country?: string;
  country_code?: string;
  latitude?: number | string;
  longitude?: number | string;
  images?: HotelsV2PropertyImage[];
  amenities?: Record<string, unknown>;
  /** The hotel's policy, as HTML. */
  policy?: string;
};

export type Availability = { status?: string; hotels?: HotelOffer[] | null };

export type RoomImages = { roomTypeCode?: string; images?: { url: PictureUrl }[] }[];

export type PolicyRecord = BookingPolicy & {
  package?: RoomPackage;
  request?: { search?: { adult_count?: number; room_count?: number | string } };
};

export type Rates = { charge?: MaybeAmount; total?: MaybeAmount };

/** What each page passes on, from the chosen room to the payment. */
export type SelectedRoomParams = {
  postBooking: PolicyRecord;
  property: HotelsV2Property;
  rates: Rates;
};

export type LeadGuest = PersonName & { nationality?: string; remarks?: string };

export type Contact = PersonName &
  Partial<
    Record<
      | 'salutation'
      | 'email'
      | 'city'
      | 'state'
      | 'street'
      | 'postal_code'
      | 'country'
      | 'nationality'
      | 'contact_no',
      string
    >
  >;

export type HotelsV2BookingStatus = {
  booking_id: string;
  status?: string;
  package?: RoomPackage;
  contact_person?: Contact;
  room_lead_guests?: LeadGuest[];
};

export type HotelsV2TransactionRecord = {
  booking_id: string;
  check_in?: string;
  check_out?: string;
  /** The room's details, as a JSON string or an object. */
  room_details?: unknown;
  status?: string;
  trackno?: string;
  cancellable?: boolean;
  cancel_penalty?: string | number;
  cancel_date_from?: string;
  cancel_date_to?: string;
};
