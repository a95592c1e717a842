import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/basics/Button';
import { IconButton } from '@/components/basics/IconButton';
import { SideBySide } from '@/components/basics/SideBySide';
import { Txt } from '@/components/basics/Txt';
import { Dialog } from '@/components/dialogs/Dialog';
import { Form } from '@/components/form/Form';
import { useForm } from '@/components/form/useForm';
import { SearchList } from '@/components/lists/SearchList';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { recordsIn } from '@/core/api/recordsIn';
import { showError } from '@/core/errors';
import { toPictureName } from '@/core/images';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { PictureBlock } from '@/shared/stays/PictureBlock';
import type { HotelOffer } from '@/shared/stays/rooms';
import { Caption, StayCard } from '@/shared/stays/StayCard';
import { defaultGuests, guestCounters, stayDates } from '@/shared/stays/stayFields';
import type { SearchData } from './records';
import { requests } from './requests';
import { HotelPropertyCodes } from './rules';

type Partner = { id: number; name: string };

const partners = HotelPropertyCodes.map((name, index): Partner => ({ id: index + 1, name }));

const stayFields = [...stayDates, ...guestCounters(1)] as const;

function useStay(search: (searchData: SearchData) => Promise<unknown>) {
  const form = useForm(stayFields, defaultGuests);
  const submit = () =>
    form.submit(({ adult, children, ...stay }) => search({ ...stay, count: adult + children }));
  return { form, submit };
}

export function HotelBooking() {
  const { navigate } = useStackNavigation<'HotelNavigator'>();
  const list = useRequest(requests.GetHotelList);
  const [isSearchOpen, setSearchOpen] = useState(false);
  const [result, setResult] = useState<{ hotels: HotelOffer[]; searchData: SearchData }>();
  const close = () => setSearchOpen(false);
  const { form, submit } = useStay(async (searchData) => {
    const reply = await list.send(searchData);
    if (!reply) return;
    const hotels = recordsIn(reply.hotels);
    if (hotels.length === 0) return showError('No available hotels!');
    setResult({ hotels, searchData });
    close();
  });
  const hotels: HotelOffer[] = result?.hotels ?? partners;

  const open = (hotel: HotelOffer) =>
    result
      ? navigate('RoomRates', {
          room: hotel,
          searchData: { ...result.searchData, hotel_id: hotel.id },
        })
      : navigate('Rooms', { hotel: hotel as Partner });

  return (
    <ScreenLayout scroll={false} busy={list.busy}>
      <SideBySide gap={4}>
        <Txt role="heading" size="heading" weight="semibold" color="text12" style={styles.heading}>
          Available Hotels
        </Txt>
        <IconButton icon="refresh" label="All hotels" onPress={() => setResult(undefined)} />
        <IconButton
          icon={result ? 'filtered' : 'filter'}
          label="Search availability"
          onPress={() => setSearchOpen(true)}
        />
      </SideBySide>
      <SearchList
        key={JSON.stringify(result?.searchData)}
        placeholder="Search hotel"
        notFound="No hotels found"
        items={hotels}
        searchIn={({ id, name }) => String(result ? id : name)}
        onPress={open}
        renderRow={(hotel) => {
          const number = hotels.indexOf(hotel) + 1;
          return (
            <StayCard>
              <PictureBlock
                first={number <= 12 ? toPictureName(`${number}h`) : 'hotel_img'}
                rating="3.2"
              />
              <Caption name={`${hotel.name || hotel.id} Hotel`} />
            </StayCard>
          );
        }}
      />
      <Dialog
        visible={isSearchOpen}
        title="Search availability"
        onClose={close}
        buttons={[
          { label: 'Proceed', onPress: submit },
          { label: 'Cancel', onPress: close },
        ]}
      >
        <Form form={form} />
      </Dialog>
    </ScreenLayout>
  );
}

export function Rooms({ hotel: { id, name } }: { hotel: Partner }) {
  const { navigate } = useStackNavigation<'HotelNavigator'>();
  const rooms = useRequest(requests.GetHotelRooms);
  const { form, submit } = useStay(async (stay) => {
    const searchData = { ...stay, hotel_id: name };
    const reply = await rooms.send(searchData);
    if (!reply) return;
    const room = recordsIn(reply.hotels).at(0);
    if (room) navigate('RoomRates', { room, searchData });
    else showError('No available rooms!');
  });
  return (
    <ScreenLayout
      title={`${name} Hotel`}
      footer={<Button label="Proceed" isLoad={form.busy} onPress={submit} />}
    >
      <PictureBlock first={id < 12 ? toPictureName(`${id}h`) : 'hotel_img'} />
      <Form form={form} />
    </ScreenLayout>
  );
}

const styles = StyleSheet.create({ heading: { flex: 1 } });
