import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button, buttons } from '@/components/basics/Button';
import { SideBySide } from '@/components/basics/SideBySide';
import { List } from '@/components/lists/List';
import { Rows } from '@/components/lists/Rows';
import { Sheet } from '@/components/page/Sheet';
import { pricedIn } from '@/core/api/recordsIn';
import { toPictureName } from '@/core/images';
import { useStack } from '@/core/navigation/hooks';
import { words } from '@/core/text';
import { PictureBlock } from '@/shared/stays/PictureBlock';
import { bedsOf, type HotelOffer, type RoomPackage } from '@/shared/stays/rooms';
import { Caption, StayCard } from '@/shared/stays/StayCard';
import { PolicyButton } from './PolicyButton';
import type { RoomSearch } from './records';

export function RoomRates({ room, searchData }: { room: HotelOffer; searchData: RoomSearch }) {
  const { navigate } = useStack<'HotelNavigator'>();
  const [selected, setSelected] = useState<RoomPackage>();
  const offers = pricedIn(room.rates?.packages, ({ room_rate }) => room_rate);
  const key = selected?.booking_key;
  return (
    <Sheet
      title={`${searchData.hotel_id} Hotel's Room List`}
      scroll={false}
      footer={selected && key ? <PolicyButton selected={selected} searchData={searchData} /> : null}
    >
      <List
        items={offers}
        empty="No available rooms!"
        row={(offer) => {
          const index = offers.indexOf(offer);
          const isSelected = !!key && offer.booking_key === key;
          return (
            <StayCard chosen={isSelected}>
              <Room offer={offer} index={index} />
              <SideBySide>
                <Button
                  {...(!isSelected && buttons.light)}
                  label={isSelected ? 'Selected' : 'Select'}
                  {...half}
                  onPress={() => setSelected(offer)}
                />
                <Button
                  {...buttons.plain}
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
    </Sheet>
  );
}

const Room = ({ offer, index }: { offer: RoomPackage; index: number }) => (
  <>
    <PictureBlock first={toPictureName(`${(index % 12) + 1}r`)} />
    <Caption
      name={offer.room_details?.description}
      price={words(offer.room_rate_currency, offer.room_rate)}
    />
  </>
);

type Props = { selectedRoom: RoomPackage; searchData: RoomSearch; index: number };

export function RoomDetails({ selectedRoom, searchData, index }: Props) {
  const room = selectedRoom.room_details;
  return (
    <Sheet footer={<PolicyButton selected={selectedRoom} searchData={searchData} />}>
      <Room offer={selectedRoom} index={index} />
      <Rows
        rows={[
          ['Room Type', room?.room_type],
          ['Beds', bedsOf(room)],
          ['Food', room?.food],
          ['View', room?.room_view],
        ]}
      />
    </Sheet>
  );
}

const styles = StyleSheet.create({ half: { flex: 1 } });

const half = { height: 44, fontSize: 14, style: styles.half };
