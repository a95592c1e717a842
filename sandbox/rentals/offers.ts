/*
 * Answers the requests for searching, viewing and editing rental homes and their rooms, and the
 * owner's dashboard. Handlers that add or edit run their checks before they touch the arrays
 * shared through homes.ts, so a refused request leaves those unchanged. What they store is then
 * sent back as a propertyRecord or roomRecord, the same shapes that the searches and lists use. A
 * test control gives the member a ready-made home.
 */
import { refuse } from '../core/refusal.ts';
import { jsonPost, jsonPostAnyAccount, testControl } from '../core/routes.ts';
import {
  digits,
  exactly,
  matching,
  moneyInput,
  number,
  oneOf,
  optional,
  text,
  type Validator,
  wholeNumber,
} from '../core/validators.ts';
import {
  addRecord,
  addSampleHome,
  bookings,
  checkPicture,
  ownProperty,
  properties,
  propertyOf,
  propertyRecord,
  reviews,
  roomOf,
  roomRecord,
  rooms,
  roomsOf,
} from './homes.ts';
import { amenities, ownRegcode } from './validators.ts';

const member = { regcode: text, session: text };
/**
 * Days at exactly 00:00 UTC lie a whole number of days apart, which the search needs to count
 * nights.
 */
const midnight = matching(/^\d{4}-\d\d-\d\dT00:00:00\.000Z$/, 'must be a day at 00:00 UTC');

/**
 * The commas are removed for the check alone: '1,500' is tested as '1500' but returned, and so
 * stored, as '1,500'.
 */
const price: Validator<string> = (value) => {
  moneyInput(text(value).replaceAll(',', ''));
  return text(value);
};

/**
 * regcode_owner must be the member's own code, so an edit can't hand the home to another account.
 */
const propertyFields = {
  ...member,
  regcode_owner: ownRegcode,
  property_location: text,
  property_type: oneOf('Apartment', 'Hotel', 'Stay'),
  property_name: text,
  property_landmark: optional(text),
  property_ratings: exactly('0'),
  property_image: text,
  amenities,
};

const roomFields = {
  ...member,
  room_name: text,
  room_price: price,
  room_quantity: digits,
  room_image: text,
  service_fee: exactly('15'),
  inclusion: text,
};

/** The account code and session token must not be stored with a home or room. */
const withoutSession = <Body extends { regcode: string; session: string }>({
  regcode,
  session,
  ...fields
}: Body) => fields;

const ownedBy = (regcode: string) => properties.filter((each) => each.regcode_owner === regcode);

/**
 * Counts per owner, not per home: fetch_rooms adds 1 to the owner of the home it was asked about.
 */
const views = new Map<string, number>();

export default [
  jsonPost(
    '/v2-hotels-search/search_properties',
    {
      schema: {
        ...member,
        property_location: text,
        occupancy_count: wholeNumber,
        checkIn: midnight,
        checkOut: midnight,
        adult: wholeNumber,
        children: wholeNumber,
        totalDays: wholeNumber,
      },
    },
    ({ body, origin }) => {
      const nights = (Date.parse(body.checkOut) - Date.parse(body.checkIn)) / 86_400_000;
      // A stay that begins and ends on the same day has 0 nights but counts as 1 day. From the
      // 10th to the 12th is 2 nights, so totalDays must be 2. An impossible date gives NaN, which
      // equals nothing and is refused here too.
      if (nights < 0 || body.totalDays !== Math.max(nights, 1))
        refuse('totalDays does not match the dates.');
      if (body.occupancy_count !== body.adult + body.children)
        refuse('occupancy_count must be adult plus children.');
      // Matches any part of the location, whatever the case: ' tagaytay' finds both sample homes
      // in 'Tagaytay Cavite'.
      const place = body.property_location.trim().toLowerCase();
      const found = properties.filter((each) =>
        each.property_location.toLowerCase().includes(place),
      );
      if (found.length === 0) refuse('No properties found in this location.', 404);
      return found.map((each) => propertyRecord(each, origin));
    },
  ),

  jsonPost(
    '/v2-hotels-rooms/fetch_rooms',
    { schema: { ...member, property_id: wholeNumber } },
    ({ body, origin }) => {
      const { id, regcode_owner } = propertyOf(body.property_id);
      views.set(regcode_owner, (views.get(regcode_owner) ?? 0) + 1);
      // Rooms that are not offered are left out here, while fetch_rooms_owner returns them as
      // well.
      return roomsOf(id)
        .filter((room) => room.isOffered)
        .map((room) => roomRecord(room, origin));
    },
  ),
  jsonPost(
    '/v2-hotels-rooms/fetch_rooms_owner',
    { schema: { ...member, property_id: wholeNumber } },
    ({ body, member, origin }) =>
      roomsOf(ownProperty(body.property_id, member).id).map((room) => roomRecord(room, origin)),
  ),
  jsonPost(
    '/v2-hotels-review/fetch_review_on_room',
    { schema: { ...member, rooms_id: wholeNumber } },
    ({ body }) => reviews.filter(({ rooms_id }) => rooms_id === roomOf(body.rooms_id).id),
  ),

  jsonPostAnyAccount(
    '/v2-hotels-dashboard/dashboard',
    { schema: { regcode: text } },
    ({ body: { regcode }, origin }) => {
      const own = ownedBy(regcode);
      const ownRooms = own.flatMap(({ id }) => roomsOf(id));
      // A review names its room but not its home, so the owner's reviews are found through the
      // rooms.
      const rows = reviews.filter(({ rooms_id }) => ownRooms.some(({ id }) => id === rooms_id));
      const booked = bookings.filter(({ owner_regcode }) => owner_regcode === regcode);
      // views is undefined until fetch_rooms has been answered for one of the owner's homes.
      // availableRoomsCount takes status 1 alone, so rooms taken tonight (2) and rooms not offered
      // (0) don't count.
      return {
        views: views.get(regcode),
        reviews: { count: rows.length, rows },
        inqueries: booked.length,
        completed: { count: booked.filter(({ status }) => status === 'PAID').length },
        properties: { count: own.length, rows: own.map((each) => propertyRecord(each, origin)) },
        availableRoomsCount: ownRooms.filter((room) => roomRecord(room, origin).status === 1)
          .length,
      };
    },
  ),

  jsonPost(
    '/v2-hotels-property/fetch_properties',
    { schema: { ...member, regcode_owner: ownRegcode } },
    ({ body, origin }) => ownedBy(body.regcode_owner).map((each) => propertyRecord(each, origin)),
  ),
  jsonPost(
    '/v2-hotels-property/add_property',
    { schema: { ...propertyFields, latitude: number, longitude: number } },
    ({ body, origin }) => {
      checkPicture(body.property_image, origin);
      return propertyRecord(addRecord(properties, withoutSession(body)), origin);
    },
  ),
  jsonPost(
    '/v2-hotels-property/edit_property',
    { schema: { ...propertyFields, id: wholeNumber } },
    ({ body, member, origin }) => {
      // Ownership is judged by the stored home, not by the regcode_owner in the body.
      const property = ownProperty(body.id, member);
      checkPicture(body.property_image, origin, property.property_image);
      // Changes the stored object in place, so the home keeps the position on which its id
      // depends.
      return propertyRecord(Object.assign(property, withoutSession(body)), origin);
    },
  ),

  jsonPost(
    '/v2-hotels-rooms/add_room',
    {
      schema: {
        ...roomFields,
        property_id: wholeNumber,
        room_availability: exactly(1),
        room_status: exactly('0', '1'),
      },
    },
    ({ body, member, origin }) => {
      ownProperty(body.property_id, member);
      checkPicture(body.room_image, origin);
      // room_status arrives as text here, but as a number in edit_room. Both handlers compare
      // strictly, so '1' and 1 can't be swapped between them.
      return roomRecord(
        addRecord(rooms, { ...withoutSession(body), isOffered: body.room_status === '1' }),
        origin,
      );
    },
  ),
  jsonPost(
    '/v2-hotels-rooms/edit_room',
    {
      schema: {
        ...roomFields,
        id: wholeNumber,
        room_availability: digits,
        room_status: exactly(0, 1),
      },
    },
    ({ body, member, origin }) => {
      const room = roomOf(body.id);
      // The request names just the room, so its owner is found through the home it belongs to.
      ownProperty(room.property_id, member);
      checkPicture(body.room_image, origin, room.room_image);
      if (body.room_availability !== body.room_quantity)
        refuse('room_availability must equal room_quantity.');
      return roomRecord(
        Object.assign(room, withoutSession(body), { isOffered: body.room_status === 1 }),
        origin,
      );
    },
  ),

  testControl('rentals/home', { schema: { place: text } }, ({ member, body }) => {
    // The prices go to Garden Room, Loft and Single Nook in that order, and the room ids are
    // returned in the same order.
    const { id } = addSampleHome(
      member.regcode,
      'Casa Luntian',
      'Stay',
      body.place,
      [14.1247, 120.9979],
      ['100', '80', '1,500'],
    );
    return { id, rooms: roomsOf(id).map((room) => room.id) };
  }),
];
