/*
 * Keeps the rentals' homes, rooms, bookings and reviews in memory, in arrays that are exported and
 * changed directly. A home's or room's id is its position in the array plus one, so lookups index
 * instead of searching, and entries must not be removed or reordered. Stored entries go out
 * through propertyRecord and roomRecord, which complete the picture addresses and add computed
 * fields. The sample homes at the end are added while the module loads, once the arrays exist.
 */
import { daysFromToday } from '../core/formats.ts';
import { type Member, memberByCode } from '../core/members.ts';
import { refuse } from '../core/refusal.ts';
import { wasUploaded } from '../shared/files.ts';
import { amenityNames } from './validators.ts';

type Property = {
  id: number;
  regcode_owner: string;
  property_name: string;
  property_type: string;
  property_location: string;
  property_landmark?: string;
  property_image: string;
  latitude: number;
  longitude: number;
  amenities: string;
};

type Room = {
  id: number;
  property_id: number;
  room_name: string;
  room_price: string;
  room_quantity: string;
  room_image: string;
  service_fee: string;
  inclusion: string;
  isOffered: boolean;
};

export type Booking = {
  transaction_no: string;
  status: 'PENDING' | 'PAID';
  property_id: number;
  rooms: number[];
  owner_regcode: string;
  client_regcode: string;
  adult: number;
  children: number;
  total: number;
  datetime_from: string;
  datetime_to: string;
  /**
   * When the rooms can be taken again; isTaken treats this, not datetime_to, as the end of the
   * stay.
   */
  freeFrom: string;
  special_instruction?: string;
};

export const properties: Property[] = [];
export const rooms: Room[] = [];
export const bookings: Booking[] = [];
export const reviews: {
  rooms_id: number;
  review_title: string;
  review_description: string;
  review_stars: number;
  client_regcode: string;
}[] = [];

export function addRecord<Stored extends { id: number }>(
  list: Stored[],
  record: Omit<Stored, 'id'>,
) {
  // The length is read before the push, so the tenth entry gets id 10 and lands at index 9, where
  // propertyOf and roomOf look.
  const stored = { ...record, id: list.length + 1 } as Stored;
  list.push(stored);
  return stored;
}

export const propertyOf = (id: number) => properties[id - 1] ?? refuse('Property not found.');
export const roomOf = (id: number) => rooms[id - 1] ?? refuse('Room not found.');
export const roomsOf = (id: number) => rooms.filter(({ property_id }) => property_id === id);

export function ownProperty(id: number, { regcode }: Member) {
  const property = propertyOf(id);
  return property.regcode_owner === regcode ? property : refuse('This is not your property.', 403);
}

/**
 * Two stays clash when each begins before the other ends, so a stay may start exactly at another's
 * freeFrom. The bounds are compared as text and must share a format that sorts by time.
 */
export const isTaken = (room: Room, from: string, to: string) =>
  bookings.some(
    (each) => each.rooms.includes(room.id) && each.datetime_from < to && from < each.freeFrom,
  );

/**
 * Drops centavos and gives 0 for text that doesn't start with a number: '1,500' becomes 1500 and
 * '850.50' becomes 850.
 */
export const wholePesos = (text: string) => Number.parseInt(text.replaceAll(',', ''), 10) || 0;

const pictureUrl = (picture: string, origin: string) =>
  picture.startsWith('/') ? origin + picture : picture;

/** `before` is the picture that the home or room already has. */
export function checkPicture(given: string, origin: string, before = '') {
  const isUploaded = given.includes('/src/files/hotels/') && wasUploaded(given);
  // An unchanged picture is accepted in the full form that the records give out, not as the bare
  // stored path.
  if (!isUploaded && given !== pictureUrl(before, origin))
    refuse('Please upload the picture first.');
}

export function propertyRecord(property: Property, origin: string) {
  // An owner without a member entry doesn't fail the record; the owner fields are then undefined.
  const { regcode, firstName, middleName, lastName } = memberByCode(property.regcode_owner) ?? {};
  return {
    ...property,
    property_image: pictureUrl(property.property_image, origin),
    latitude: String(property.latitude),
    longitude: String(property.longitude),
    owner: { regcode, firstName, middleName, lastName },
  };
}

export function roomRecord(room: Room, origin: string) {
  const { isOffered, ...record } = room;
  // The rating is that of the room's first review, not an average, and undefined without one.
  const stars = reviews.find(({ rooms_id }) => rooms_id === room.id)?.review_stars;
  // A booking from today to tomorrow outranks the offer: 2 is taken, 1 is offered and free, 0 is
  // not offered.
  const status = isTaken(room, daysFromToday(), daysFromToday(1)) ? 2 : Number(isOffered);
  return {
    ...record,
    room_image: pictureUrl(room.room_image, origin),
    status,
    rating: stars,
    room_rating: stars,
  };
}

export function addSampleHome(
  owner: string,
  name: string,
  type: string,
  place: string,
  [latitude, longitude]: number[],
  prices: string[],
) {
  // The picture number is worked out before the push and wraps after nine: the first home gets 1h,
  // the ninth 9h, the tenth 1h again.
  const property = addRecord(properties, {
    regcode_owner: owner,
    property_name: name,
    property_type: type,
    property_location: place,
    property_landmark: 'Beside the public market',
    property_image: `/hotel-gallery/home/${(properties.length % 9) + 1}h.svg`,
    latitude,
    longitude,
    amenities: JSON.stringify(
      Object.entries(amenityNames).map(([icon, name]) => ({ name, value: icon !== 'tv', icon })),
    ),
  });
  // The prices are matched to the rooms by position, so three are needed. The first room is kept
  // for the review below.
  const [first] = [
    ['Garden Room', '4'],
    ['Loft', '3'],
    ['Single Nook', '1'],
  ].map(([room_name, room_quantity], index) =>
    addRecord(rooms, {
      property_id: property.id,
      room_name,
      room_quantity,
      room_price: prices[index],
      room_image: `/hotel-gallery/home/${index + 1}r.svg`,
      service_fee: '15',
      inclusion: 'test',
      isOffered: true,
    }),
  );
  reviews.push({
    rooms_id: first.id,
    review_title: 'Quiet and clean',
    review_description: 'We slept well, and breakfast was waiting on the porch.',
    review_stars: 4,
    client_regcode: 'F000003',
  });
  return property;
}

addSampleHome(
  'F000002',
  'Casa Amihan',
  'Stay',
  'Tagaytay Cavite',
  [14.1247, 120.9979],
  ['2400', '1,500', '850.50'],
);
addSampleHome(
  'F000002',
  'Lakeview Flats',
  'Apartment',
  'Tagaytay Cavite',
  [14.115, 120.962],
  ['3200', '2100', '990'],
);
addSampleHome(
  'F000001',
  'Pine Hollow Lodge',
  'Hotel',
  'Baguio Benguet',
  [16.4114, 120.594],
  ['2800', '1900', '750'],
);
