import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, buttonVariants } from '@/components/basics/Button';
import { Picture } from '@/components/basics/Picture';
import { SideBySide } from '@/components/basics/SideBySide';
import { Txt } from '@/components/basics/Txt';
import { DetailRows } from '@/components/lists/DetailRows';
import { List } from '@/components/lists/List';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { recordsIn } from '@/core/api/recordsIn';
import { Colors } from '@/core/colors';
import { toPictureName } from '@/core/images';
import { useQuery } from '@/core/requests/useRequest';
import { CardCarousel, SectionHeading } from '@/shared/stays/CardCarousel';
import { StayCard } from '@/shared/stays/StayCard';
import {
  PropertyList,
  PropertyMap,
  PropertyPage,
  Review,
  RoomOffer,
  RoomPage,
} from '../PropertyPages';
import type { RentalProperty, RentalRoom } from '../records';
import { requests } from '../requests';
import { amenitiesOf, ownerCode, ownerName, roomsForGuests, stayPrice } from '../rules';
import type { RentalViewProps } from '../viewProps';

export const Results = ({ found, showView }: RentalViewProps) => (
  <PropertyList
    title="Available Hotels"
    items={found}
    empty={() => 'No homes found'}
    onPress={(property) => showView('property', { property })}
  />
);

export function Property({ property, search, showView }: RentalViewProps) {
  const owner = useQuery(requests.FetchDashboard, {
    body: { regcode: ownerCode(property) },
    silent: true,
  });
  const all = useQuery(requests.FetchRoomsHotel, { body: { property_id: property.id } });
  const rooms = roomsForGuests(all.reply?.data, search.occupancy_count);
  const choose = rooms.length > 0 ? () => showView('roomChoice', { rooms }) : undefined;

  return (
    <PropertyPage
      property={property}
      title="Details"
      owner={['Property Owner', ownerName(property)]}
      below={
        <>
          <PropertyMap property={property} />
          <Amenities property={property} />
        </>
      }
      footer={choose && <Button label="Select Room" onPress={choose} />}
    >
      <CardCarousel
        title="Available Rooms"
        links={choose && { 'See all ': choose }}
        items={rooms}
        card={(room) => (
          <RoomOffer room={room} nights={search.totalDays} rating={room.rating || 5} />
        )}
        query={all}
        contents="the rooms"
        empty="No rooms available"
      />
      <CardCarousel
        title="Reviews"
        items={recordsIn(owner.reply?.data?.reviews?.rows)}
        card={(review) => <Review review={review} />}
        query={owner}
        empty="No Reviews"
      />
    </PropertyPage>
  );
}

function Amenities({ property }: { property: RentalProperty }) {
  const offered = amenitiesOf(property);
  return (
    <>
      <SectionHeading title="What to look forward to" />
      {offered.length === 0 ? (
        <Txt color="text13" center>
          No amenities available
        </Txt>
      ) : (
        <View style={styles.grid}>
          {offered.map(({ name, icon }) => (
            <View key={name} style={styles.amenity}>
              <Picture name={toPictureName(icon)} size={35} />
              <Txt size={10.5} center>
                {name}
              </Txt>
            </View>
          ))}
        </View>
      )}
    </>
  );
}

export function RoomChoice({ rooms, search: { totalDays }, showView }: RentalViewProps) {
  const [selected, setSelected] = useState<RentalRoom[]>([]);
  const total = stayPrice(selected, totalDays);
  const toggle = (room: RentalRoom) =>
    setSelected((before) =>
      before.includes(room) ? before.filter((each) => each !== room) : [...before, room],
    );

  const footer = (
    <>
      <DetailRows rows={[['Total Price', total, { format: 'money', color: 'red1' }]]} />
      <Button
        label="BOOK NOW"
        disabled={total <= 0}
        onPress={() => showView('summary', { selected })}
      />
    </>
  );
  return (
    <ScreenLayout scroll={false} footer={selected.length > 0 ? footer : undefined}>
      <SectionHeading title="Available Rooms" />
      <List
        items={rooms}
        renderRow={(room) => {
          const isSelected = selected.includes(room);
          return (
            <StayCard selected={isSelected}>
              <RoomOffer room={room} nights={totalDays} />
              <SideBySide>
                <Button
                  {...buttonVariants.light}
                  {...buttonVariants.compact}
                  label={isSelected ? 'Selected' : 'Select'}
                  icon={isSelected ? 'check' : undefined}
                  {...(isSelected && { backgroundColor: Colors.colorPrimary })}
                  onPress={() => toggle(room)}
                  style={styles.half}
                />
                <Button
                  {...buttonVariants.compact}
                  label="Details"
                  onPress={() => showView('room', { room })}
                  style={styles.half}
                />
              </SideBySide>
            </StayCard>
          );
        }}
      />
    </ScreenLayout>
  );
}

export const Room = ({ room, search }: RentalViewProps) => (
  <RoomPage
    room={room}
    nights={search.totalDays}
    rows={[
      ['Room Capacity', `${room.room_quantity} Occupants`],
      ['Room Details', '2 Bedrooms'],
    ]}
  />
);

const styles = StyleSheet.create({
  half: { flex: 1 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 16 },
  amenity: { alignItems: 'center', gap: 6, width: '25%' },
});
