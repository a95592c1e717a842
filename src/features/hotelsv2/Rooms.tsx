import { Button } from '@/components/basics/Button';
import { useOnePress } from '@/components/basics/useOnePress';
import { DetailRows, type Row } from '@/components/lists/DetailRows';
import { List } from '@/components/lists/List';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { recordsIn } from '@/core/api/recordsIn';
import { formatDate } from '@/core/dates';
import { useStackNavigation, useWhenFocused } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { joinWords } from '@/core/text';
import { PictureBlock } from '@/shared/stays/PictureBlock';
import type { RoomPackage } from '@/shared/stays/rooms';
import { Caption, StayCard } from '@/shared/stays/StayCard';
import { RoomFacts } from './RoomFacts';
import type {
  Availability,
  HotelsV2Property,
  PolicyRecord,
  Rates,
  RoomImages,
  RoomSearch,
} from './records';
import { requests } from './requests';
import { roomPictures, withFirstCapital } from './rules';
import { noRoom } from './useAvailability';

type AtHotel = { property: HotelsV2Property; roomImages: RoomImages };

export function RoomList(props: AtHotel & { roomList: Availability; searchData: RoomSearch }) {
  const { roomList, searchData, property, roomImages } = props;
  const { navigate } = useStackNavigation<'Hotelsv2Navigator'>();
  const whenFocused = useWhenFocused();
  const makePolicy = useRequest(requests.PostBookingPolicy);
  const readPolicy = useRequest(requests.GetBookingPolicy);
  const getRates = useRequest(requests.GetRates);
  const { busy, press } = useOnePress();

  async function choose(offer: RoomPackage) {
    const created = await makePolicy.send({ search: searchData, package: offer });
    if (!created) return;
    const fetched = await readPolicy.send(created.data.booking_policy_id);
    if (!fetched) return;
    // Take what the policy lacks, such as the dates, from the member's search.
    const search = { ...searchData, ...fetched.data.request?.search };
    const policy = { ...fetched.data, request: { search } };
    const amount = policy.package?.chargeable_rate ?? offer.chargeable_rate;
    const charge = await getRates.send({ amount });
    if (!charge) return;
    const rates = charge.data;
    whenFocused(() => navigate('SelectedRoom', { package: policy, property, rates, roomImages }));
  }

  return (
    <ScreenLayout title="Room List" scroll={false} busy={!!busy}>
      <List
        items={recordsIn(roomList.hotels?.[0]?.rates?.packages)}
        empty={noRoom}
        renderRow={(offer) => (
          <StayCard>
            <Room
              offer={offer}
              roomImages={roomImages}
              onPress={() => press('room', () => choose(offer))}
            />
          </StayCard>
        )}
      />
    </ScreenLayout>
  );
}

type RoomProps = { offer?: RoomPackage; roomImages: RoomImages; onPress?: () => void };

function Room({ offer = {}, roomImages, onPress }: RoomProps) {
  const room = offer.room_details;
  return (
    <>
      <PictureBlock
        pictures={roomPictures(roomImages, room?.room_code)}
        missing={roomImages.length > 0 ? '' : undefined}
      />
      <Caption
        name={room?.description}
        detail={joinWords('Room Type:', room?.room_type)}
        price={joinWords(offer.chargeable_rate_currency, offer.chargeable_rate)}
        onPress={onPress}
      />
    </>
  );
}

function cancellationRows({ package: offer, cancellation_policy }: PolicyRecord): Row[] {
  if (offer?.room_details?.non_refundable) return [['Remarks', 'Non Refundable']];
  const [first] = recordsIn(cancellation_policy?.cancellation_policies);
  return [
    ['Remarks', 'Refundable'],
    first && ['Penalty Percentage', first.penalty_percentage],
    first && ['Date From', formatDate(first.date_from, 'YYYY-MM-DD hh:mm A')],
    first && ['Date To', formatDate(first.date_to, 'YYYY-MM-DD hh:mm A')],
  ];
}

export function SelectedRoom(props: AtHotel & { package: PolicyRecord; rates: Rates }) {
  const { package: postBooking, property, rates, roomImages } = props;
  const { navigate } = useStackNavigation<'Hotelsv2Navigator'>();
  const fees = Object.entries(postBooking.hotel_fees ?? {}).map(
    ([name, fee]): Row => [withFirstCapital(name), joinWords(fee?.currency, fee?.value)],
  );
  const book = () => navigate('GuestDetails', { postBooking, property, rates });
  return (
    <ScreenLayout footer={<Button label="Book" onPress={book} />}>
      <Room offer={postBooking.package} roomImages={roomImages} />
      <RoomFacts stay={postBooking.request?.search} room={postBooking.package?.room_details} />
      {fees.length > 0 ? <DetailRows title="Hotel Fees" rows={fees} /> : null}
      <DetailRows title="Cancallation Policies" rows={cancellationRows(postBooking)} />
    </ScreenLayout>
  );
}
