import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { Button } from '@/components/basics/Button';
import { Txt } from '@/components/basics/Txt';
import { recordsIn } from '@/core/api/recordsIn';
import { Colors } from '@/core/colors';
import { useQuery } from '@/core/requests/useRequest';
import { selectSessionCredentials } from '@/core/session';
import { CardCarousel, SectionHeading } from '@/shared/stays/CardCarousel';
import { StayCard } from '@/shared/stays/StayCard';
import { FilteredList, PropertyList, PropertyPage, RoomOffer, RoomPage } from '../PropertyPages';
import { requests } from '../requests';
import { ownerName, statusOf } from '../rules';
import type { RentalViewProps } from '../viewProps';

export function OwnProperties({ showView }: RentalViewProps) {
  const { regcode } = useSelector(selectSessionCredentials);
  const properties = useQuery(requests.FetchHotelProperty, {
    body: { regcode_owner: regcode },
    silent: true,
  });
  return (
    <PropertyList
      items={properties.reply?.data}
      query={properties}
      empty={(type) => `No ${type} Property`}
      onPress={(property) => showView('ownProperty', { property })}
    />
  );
}

export function OwnProperty({ property, showView }: RentalViewProps) {
  const rooms = useQuery(requests.FetchRoomsHotelOwner, { body: { property_id: property.id } });
  return (
    <PropertyPage
      property={property}
      title="Property Details"
      owner={['Owner', ownerName(property)]}
      footer={<Button label="Edit Property" onPress={() => showView('editProperty')} />}
    >
      <CardCarousel
        title="Available Rooms"
        links={{ 'New ': () => showView('addRoom'), 'See all ': () => showView('ownRooms') }}
        items={recordsIn(rooms.reply?.data)}
        card={(room) => <RoomOffer room={room} rating={room.rating || 5} />}
        onPress={(room) => showView('ownRoom', { room })}
        query={rooms}
        contents="the rooms"
        empty="No Room Registered"
      />
      <SectionHeading title="Reviews" />
    </PropertyPage>
  );
}

export function OwnRooms({ property, showView }: RentalViewProps) {
  const rooms = useQuery(requests.FetchRoomsHotelOwner, { body: { property_id: property.id } });
  return (
    <FilteredList
      items={rooms.reply?.data}
      query={rooms}
      kinds={['Available', 'Unavailable', 'Occupied']}
      kindOf={statusOf}
      empty={(status) => `No ${status} room`}
      onPress={(room) => showView('ownRoom', { room })}
      renderRow={(room) => (
        <StayCard>
          <RoomOffer room={room} badge={statusOf(room)} />
          <Txt weight="medium" color="text12" center style={styles.details}>
            Details
          </Txt>
        </StayCard>
      )}
    />
  );
}

export const OwnRoom = ({ room, showView }: RentalViewProps) => (
  <RoomPage
    room={room}
    title="Room Details"
    rows={[
      ['Price', room.room_price, 'money'],
      ['Ratings', room.room_rating ?? 0],
      ['Room Capacity', `${room.room_quantity ?? 0} Occupants`],
    ]}
    footer={<Button label="Edit Room" onPress={() => showView('editRoom')} />}
  />
);

const styles = StyleSheet.create({
  details: { paddingVertical: 12, borderRadius: 14, backgroundColor: Colors.colorPrimary2 },
});
