import { ApiConfig } from '@/core/api/config';
import { isRecord, parseJson } from '@/core/api/http';
import { recordsIn } from '@/core/api/recordsIn';
import { formatDate, formatDateTime, wallClockTime } from '@/core/dates';
import type { PictureUrl } from '@/core/images';
import { isAmount, isPositiveAmount } from '@/core/money';
import type { HotelOffer } from '@/shared/stays/rooms';
import type { HotelsV2Property, HotelsV2PropertyImage, Rates, RoomImages } from './records';

/** The options of "Nationality". Each but "All" limits the hotels to one country. */
export const destinations = Object.entries({
  All: undefined,
  Philippines: 'PH',
  Singapore: 'SG',
  Indonesia: 'ID',
  Malaysia: 'MY',
  Taiwan: 'TW',
  Thailand: 'TH',
  'Hong Kong': 'HK',
  Vietnam: 'VN',
  Korea: 'KR',
  Japan: 'JP',
  Macau: 'MO',
  Dubai: 'AE',
  Australia: 'AU',
  Jordan: 'JO',
  Israel: 'IL',
  Egypt: 'EG',
  Morocco: 'MA',
  Turkey: 'TR',
  China: 'CN',
  Cambodia: 'KH',
  'New Zealand': 'NZ',
}).map(([name, country]) => ({ name, country }));

export const shownProperties = (
  all: HotelsV2Property[],
  available: readonly HotelOffer[],
  text: string,
) =>
  all.filter(
    ({ id, name = '' }) =>
      available.some((hotel) => hotel.id === id) && name.toLowerCase().includes(text.toLowerCase()),
  );

type WithImages = { id?: HotelsV2Property['id']; images?: readonly HotelsV2PropertyImage[] };

const galleryUrl = ({ id }: WithImages, href?: string): PictureUrl | undefined =>
  href ? `${ApiConfig.hotelGallery}/${id}/${href}` : undefined;

export const picturesOf = (property: WithImages) =>
  recordsIn(property.images).flatMap(({ links }) => galleryUrl(property, links?.m?.href) || []);

export const coverOf = (property: WithImages) =>
  galleryUrl(property, Object.values(property.images?.[0]?.links ?? {})[0]?.href);

export const roomPictures = (all: RoomImages, code?: string) =>
  recordsIn(all.find(({ roomTypeCode }) => roomTypeCode === code)?.images).map(({ url }) => url);

export const withFirstCapital = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

/** Turns "airConditioning" into "Air Conditioning". */
export const amenitiesOf = ({ amenities = {} }: HotelsV2Property) =>
  Object.keys(amenities)
    .filter((key) => amenities[key])
    .map((key) => key.replace(/[A-Z]/g, ' $&').trim().split(' ').map(withFirstCapital).join(' '));

/** Includes the time, unless the date comes from the member's search, which has none. */
export const arrivalText = (text?: string) =>
  /T/.test(text ?? '') ? formatDateTime(wallClockTime(text)) : formatDate(text, 'MMM DD, YYYY');

export const feesOf = ({ charge, total }: Rates) =>
  isAmount(charge) && isPositiveAmount(total) ? { charge, total } : undefined;

export function descriptionOf(roomDetails: unknown) {
  const room = typeof roomDetails === 'string' ? parseJson(roomDetails) : roomDetails;
  return isRecord(room) && typeof room.description === 'string' ? room.description : '';
}
