import { isRecord, parseJson } from '@/core/api/http';
import { recordsIn } from '@/core/api/recordsIn';
import { formatDate } from '@/core/dates';
import { toWholeNumber } from '@/core/money';
import type { SessionCredentials } from '@/core/session';
import { joinWords } from '@/core/text';
import type {
  RentalAmenity,
  RentalChatMessage,
  RentalProperty,
  RentalRoom,
  RentalSearchParams,
} from './records';

/** Ignores the centavos of each price. If one price is invalid, the total is 0. */
export const stayPrice = (rooms: readonly RentalRoom[], nights: number) =>
  rooms.reduce((sum, room) => sum + toWholeNumber(room.room_price), 0) * nights || 0;

export const roomsForGuests = (rooms: RentalRoom[] | undefined, guests: number) =>
  recordsIn(rooms).filter((room) => toWholeNumber(room.room_quantity) >= guests);

export const statusOf = ({ status }: RentalRoom) =>
  ['Unavailable', 'Available'][Number(status)] ?? 'Occupied';

/** The text that is stored for a room without notes. */
const noNotes = 'test';

/**
 * A room's description and services are stored as one text, with the description in the first line.
 */
export const inclusionOf = (description: string, services: string) =>
  `${description.trim()}\n${services.trim()}`.trimEnd() || noNotes;

export function notesOf({ inclusion }: RentalRoom) {
  const [description = '', ...services] =
    inclusion === noNotes ? [] : (inclusion ?? '').split('\n');
  return { description, services: services.join('\n') };
}

export const ownerName = ({ owner }: RentalProperty) =>
  joinWords(owner?.firstName, owner?.middleName, owner?.lastName);

export const ownerCode = ({ owner, regcode_owner }: RentalProperty) =>
  owner?.regcode ?? regcode_owner;

export const propertyTypes = ['Apartment', 'Hotel', 'Stay'] as const;

/** Amenities by icon, in the order in which they are stored. */
const amenities = {
  parking: 'Parking',
  wifi: 'Wifi',
  tv: 'TV',
  heater: 'Heater/Aircon',
  breakfast: 'Breakfast',
  mountain: 'Mountain Scenary',
};

type AmenityValues = Partial<Record<keyof typeof amenities, boolean>>;

export const amenitiesText = (values: AmenityValues) =>
  JSON.stringify(
    Object.entries(amenities).map(([icon, name]) => ({
      name,
      value: values[icon as keyof AmenityValues] === true,
      icon,
    })),
  );

export function amenitiesOf(property: RentalProperty): RentalAmenity[] {
  const list = parseJson(property.amenities ?? '');
  return Array.isArray(list) ? list.filter((each) => isRecord(each) && each.value === true) : [];
}

export function amenityValuesOf(property: RentalProperty): AmenityValues {
  const offered = amenitiesOf(property).map(({ name }) => name);
  return Object.fromEntries(
    Object.entries(amenities).map(([icon, name]) => [icon, offered.includes(name)]),
  );
}

type Stay = { property: RentalProperty; selected: RentalRoom[]; search: RentalSearchParams };

export const bookingBody = (
  { property, selected, search }: Stay,
  guest: SessionCredentials,
  instruction: string,
) => ({
  actionId: 'ostrela/ostrela_transaction',
  client_regcode: guest.regcode,
  property_id: selected[0].property_id,
  room_id: selected.map(({ id }) => id).join('|^@^|'),
  owner_regcode: property.regcode_owner,
  client_email: guest.email,
  client_mobile: guest.mobile,
  ...(instruction && { special_instruction: instruction }),
  date_booked: formatDate(new Date(), 'YYYY-MM-DD hh:mm A'),
  price: stayPrice(selected, search.totalDays).toFixed(2).padStart(6, '0'),
  datetime_from: search.checkIn,
  datetime_to: search.checkOut,
  adult: search.adult,
  children: search.children,
  transaction_no: `OSTRELA${guest.regcode}${1_111_111_111 + Math.floor(Math.random() * 8_888_888_888)}`,
});

export function messageTo(
  property: RentalProperty,
  guest: SessionCredentials,
  id: string,
  text: string,
): RentalChatMessage {
  const now = new Date();
  return {
    id,
    sender_name: guest.fullname,
    sender_regcode: guest.regcode,
    date_sent: `${formatDate(now, 'MMM-DD-YYYY hh:mm:ss')} ${formatDate(now, 'A').toLowerCase()}`,
    message: text.trim(),
    receiver_name: ownerName(property),
    receiver_regcode: ownerCode(property),
    property_id: property.id,
    property_name: property.property_name ?? '',
    time: now.getTime(),
    flag: 1,
    position: guest.regcode,
    sent_time: formatDate(now, `YYYY-MM-DD ${now.getHours()}:mm:ss`),
  };
}

export function conversationOf(all: RentalChatMessage[], property: RentalProperty, guest: string) {
  const owner = ownerCode(property);
  return recordsIn(all)
    .filter(
      ({ property_id, sender_regcode: from, receiver_regcode: to }) =>
        property_id === property.id &&
        ((from === guest && to === owner) || (from === owner && to === guest)),
    )
    .sort((one, other) => one.time - other.time);
}
