import { recordsIn } from '@/core/api/recordsIn';
import type { PersonName, RoomPackage } from '@/shared/stays/rooms';
import type { Booking, RoomSearch, SearchData } from './records';

/** The supplier's properties that are on offer. Their codes are case-sensitive. */
export const HotelPropertyCodes =
  'rndm bk60 bk2m pbcs rCPH fail 4vac cpex cnxl natr fst1 fst2 fst4 zLCo TJRf KQQR SvBX WijN wijn reFn n7yh usg1 usj1 hrac mpon mpno mpoo muro msr8 hibk pst2 pstf'.split(
    ' ',
  );

export const searchFields = ({ checkIn, checkOut, room, count }: SearchData) => ({
  check_in_date: checkIn,
  check_out_date: checkOut,
  room_count: String(room),
  currency: 'PHP',
  adult_count: String(count),
  source_market: 'PH',
});

const copyFields = (record: object, names: string) =>
  Object.fromEntries(names.split(' ').map((name) => [name, Reflect.get(record, name) ?? null]));

export function policyFields({ selected, ...search }: RoomSearch & { selected: RoomPackage }) {
  const room = selected.room_details ?? {};
  return {
    search: {
      hotel_id: search.hotel_id,
      ...searchFields(search),
      room_count: search.room,
      adult_count: search.count,
      locale: 'en-US',
      children: null,
    },
    package: {
      ...copyFields(
        selected,
        'booking_key chargeable_rate chargeable_rate_currency client_commission client_commission_currency hotel_id rate_type room_rate room_rate_currency',
      ),
      room_details: {
        ...copyFields(
          room,
          'amenitites benefits description floor food non_smoking rate_plan_code rate_plan_description room_code room_gender room_type room_view supplier_description',
        ),
        beds: room.beds ?? [],
        non_refundable: room.non_refundable ?? true,
      },
    },
  };
}

const joinedName = (person?: PersonName | null) =>
  [person?.first_name, person?.last_name].join('|^@^|');

/** The supplier's booking in the form that our server stores. */
export function bookingRecord(booking: Booking) {
  const { package: stay, contact_person: contact } = booking;
  return {
    client_ref: booking.client_reference,
    session_id: booking.session_id,
    booking_id: booking.booking_id,
    event_id: booking.event_id,
    status: booking.status,
    status_payment: booking.status_payment,
    requested_at: booking.requested_at,
    hotel_id: stay?.hotel_id,
    guests: recordsIn(booking.room_lead_guests).map(joinedName).join('|*||^@^|'),
    room_code: stay?.room_details?.room_code,
    room_desc: stay?.room_details?.description,
    check_in_date: stay?.check_in_date,
    check_out_date: stay?.check_out_date,
    adult_count: String(stay?.adult_count ?? ''),
    room_count: String(stay?.room_count ?? ''),
    children_count: '0',
    room_rate: String(stay?.room_rate ?? ''),
    room_rate_currency: stay?.room_rate_currency,
    contact_person_name: joinedName(contact),
    contact_person_salutation: contact?.salutation,
    contact_person_contactNo: contact?.contact_no,
  };
}
