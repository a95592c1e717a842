import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/basics/Button';
import { Txt } from '@/components/basics/Txt';
import { useOnePress } from '@/components/basics/useOnePress';
import { DetailRows } from '@/components/lists/DetailRows';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { WebPage } from '@/components/page/WebPage';
import { recordsIn } from '@/core/api/recordsIn';
import { Colors } from '@/core/colors';
import { useStackNavigation, useWhenFocused } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { PictureBlock } from '@/shared/stays/PictureBlock';
import { Caption } from '@/shared/stays/StayCard';
import { MapTile } from './MapTile';
import type { HotelsV2Property, SearchParams } from './records';
import { requests } from './requests';
import { amenitiesOf, picturesOf } from './rules';
import { useAvailability } from './useAvailability';

type Props = { item: HotelsV2Property; searchParams: SearchParams };

export function SelectedProperty({ item, searchParams }: Props) {
  const { navigate } = useStackNavigation<'Hotelsv2Navigator'>();
  const whenFocused = useWhenFocused();
  const findRooms = useAvailability(requests.GetHotelRooms);
  const images = useRequest(requests.GetRoomImages);
  const { busy, press } = useOnePress();
  const { name, address, city, state_province, country, rating, policy } = item;
  const amenities = amenitiesOf(item);

  async function checkRooms() {
    const searchData = { ...searchParams, hotel_id: item.id };
    const roomList = await findRooms(searchData);
    const pictures = roomList && (await images.send(item.id));
    if (!roomList || !pictures) return;
    const roomImages = recordsIn(pictures.data);
    whenFocused(() => navigate('RoomList', { roomList, searchData, property: item, roomImages }));
  }

  return (
    <ScreenLayout
      footer={
        <Button label="Check Rooms" isLoad={!!busy} onPress={() => press('rooms', checkRooms)} />
      }
    >
      <PictureBlock pictures={picturesOf(item)} rating={rating} />
      <Caption name={name} detail={address} />
      <DetailRows
        title="Details"
        rows={[
          ['Location', [address, city, state_province, country].join(', ')],
          ['Ratings', rating === undefined ? undefined : `${rating} ★`],
        ]}
      />
      <MapTile property={item} />
      {amenities.length > 0 ? (
        <>
          <Heading text="Amenities" />
          <View style={styles.grid}>
            {amenities.map((amenity) => (
              <View key={amenity} style={styles.cell}>
                <Txt size="small" color="text9" center>
                  {amenity}
                </Txt>
              </View>
            ))}
          </View>
        </>
      ) : null}
      {policy ? (
        <>
          <Heading text="Hotel Policy" />
          <View style={styles.policy}>
            <WebPage html={policy} />
          </View>
        </>
      ) : null}
    </ScreenLayout>
  );
}

const Heading = ({ text }: { text: string }) => (
  <Txt role="heading" weight="semibold" color="text12">
    {text}
  </Txt>
);

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  cell: {
    justifyContent: 'center',
    width: '31.8%',
    padding: 8,
    borderRadius: 8,
    backgroundColor: Colors.bg9,
  },
  policy: {
    overflow: 'hidden',
    height: 240,
    borderWidth: 1,
    borderColor: Colors.border1,
    borderRadius: 12,
  },
});
