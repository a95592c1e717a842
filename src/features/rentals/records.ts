import type { PictureUrl } from '@/core/images';
import type { Amount } from '@/core/money';

type Id = string | number;

export type RentalProperty = {
  id: Id;
  property_name?: string;
  property_type?: string;
  property_location?: string;
  property_landmark?: string;
  property_image?: PictureUrl;
  latitude?: Amount;
  longitude?: Amount;
  /** A JSON string of `RentalAmenity` records. */
  amenities?: string;
  regcode_owner?: string;
  owner?: { regcode?: string; firstName?: string; middleName?: string; lastName?: string };
};

export type RentalAmenity = { name: string; value: boolean; icon: string };

export type RentalRoom = {
  id: Id;
  property_id?: Id;
  room_name?: string;
  /** The price of one night, as the owner typed it. Guests pay only its whole pesos. */
  room_price?: Amount;
  /** How many guests the room is for. */
  room_quantity?: Amount;
  room_image?: PictureUrl;
  service_fee?: string;
  inclusion?: string;
  status?: Amount;
  rating?: number;
  room_rating?: number;
};

export type RentalReview = {
  review_title?: string;
  review_description?: string;
  review_stars?: number;
  client_regcode?: string;
};

/** The fields of a booking that the card form needs. */
export type Payable = {
  transaction_no: string;
  owner_regcode?: string;
  client_regcode?: string;
  price?: Amount;
};

export type RentalTransaction = Payable & {
  status?: string;
  property_details?: { property_name?: string };
  adult?: Amount;
  children?: Amount;
  datetime_from?: string;
  datetime_to?: string;
  special_instruction?: string;
};

export type RentalDashboard = {
  views?: number;
  inqueries?: number;
  availableRoomsCount?: number;
  completed?: { count?: number };
  reviews?: { count?: number; rows?: RentalReview[] };
  properties?: { count?: number; rows?: RentalProperty[] };
};

export type RentalSearchParams = {
  property_location: string;
  occupancy_count: number;
  /** Check-in and check-out are dates without a time. */
  checkIn: string;
  checkOut: string;
  adult: number;
  children: number;
  totalDays: number;
};

export type RentalChatMessage = {
  id: string;
  time: number;
  sender_name: string;
  sender_regcode: string;
  receiver_name: string;
  receiver_regcode?: string;
  property_id: Id;
  property_name?: string;
  message: string;
  date_sent: string;
  sent_time: string;
  flag: 1;
  /** The sender's account code. */
  position: string;
  seen?: string;
};
