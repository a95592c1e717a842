import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button, buttonVariants } from '@/components/basics/Button';
import { SideBySide } from '@/components/basics/SideBySide';
import { DetailRows } from '@/components/lists/DetailRows';
import { List } from '@/components/lists/List';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { recordsWithPrice } from '@/core/api/recordsIn';
import { toPictureName } from '@/core/images';
import { useStackNavigation } from '@/core/navigation/hooks';
import { joinWords } from '@/core/text';
import { PictureBlock } from '@/shared/stays/PictureBlock';
import { bedsOf, type HotelOffer, type RoomPackage } from '@/shared/stays/rooms';
import { Caption, StayCard } from '@/shared/stays/StayCard';
import { PolicyButton } from './PolicyButton';
import type { RoomSearch } from './records';

export function RoomRates({ room, searchData }: { room: HotelOffer; searchData: RoomSearch }) {
  const { navigate } = useStackNavigation<'HotelNavigator'>();
  const [selected, setSelected] = useState<RoomPackage>();
  const offers = recordsWithPrice(room.rates?.packages, ({ room_rate }) => room_rate);
  const key = selected?.booking_key;
  return (
    <ScreenLayout
      title={`${searchData.hotel_id} Hotel's Room List`}
      scroll={false}
      footer={selected && key ? <PolicyButton selected={selected} searchData={searchData} /> : null}
    >
      <List
        items={offers}
        empty="No available rooms!"
        renderRow={(offer) => {
          const index = offers.indexOf(offer);
          const isSelected = !!key && offer.booking_key === key;
          return (
            <StayCard selected={isSelected}>
              <Room offer={offer} index={index} />
              <SideBySide>
                <Button
                  {...(!isSelected && buttonVariants.light)}
                  label={isSelected ? 'Selected' : 'Select'}
                  {...half}
                  onPress={() => setSelected(offer)}
                />
                <Button
                  {...buttonVariants.plain}
                  label="Details"
                  {...half}
                  onPress={() =>
                    navigate('RoomDetails', { selectedRoom: offer, searchData, index })
                  }
                />
              </SideBySide>
            </StayCard>
          );
        }}
      />
    </ScreenLayout>
  );
}

const Room = ({ offer, index }: { offer: RoomPackage; index: number }) => (
  <>
    <PictureBlock first={toPictureName(`${(index % 12) + 1}r`)} />
    <Caption
      name={offer.room_details?.description}
      price={joinWords(offer.room_rate_currency, offer.room_rate)}
    />
  </>
);

type Props = { selectedRoom: RoomPackage; searchData: RoomSearch; index: number };

export function RoomDetails({ selectedRoom, searchData, index }: Props) {
  const room = selectedRoom.room_details;
  return (
    <ScreenLayout footer={<PolicyButton selected={selectedRoom} searchData={searchData} />}>
      <Room offer={selectedRoom} index={index} />
      <DetailRows
        rows={[
          ['Room Type', room?.room_type],
          ['Beds', bedsOf(room)],
          ['Food', room?.food],
          ['View', room?.room_view],
        ]}
      />
    </ScreenLayout>
  );
}

const styles = StyleSheet.create({ half: { flex: 1 } });

const half = { height: 44, fontSize: 14, style: styles.half };
