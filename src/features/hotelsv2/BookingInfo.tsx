/*
 * Shows the details of one hotel booking and opens its pictures in a full-screen viewer. The
 * details combine three sources: the transaction that was picked, the booking status and the first
 * property in the list. Room pictures are requested when their button is pressed, while hotel
 * pictures come from the property already at hand. `navigate` passes either set to `ViewImages`,
 * whose `title` decides how the picture addresses are found.
 */
import { StyleSheet, View } from 'react-native';
import { Button, buttonVariants } from '@/components/basics/Button';
import { SideBySide } from '@/components/basics/SideBySide';
import { ImageViewer } from '@/components/dialogs/ImageViewer';
import { DetailRows } from '@/components/lists/DetailRows';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { recordsIn } from '@/core/api/recordsIn';
import { Colors } from '@/core/colors';
import { showError } from '@/core/errors';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { nameOf } from '@/shared/stays/rooms';
import { CancelBooking } from './CancelBooking';
import { ReviewLinks } from './Reviews';
import { RoomFacts } from './RoomFacts';
import type {
  HotelsV2BookingStatus,
  HotelsV2Property,
  HotelsV2PropertyImage,
  HotelsV2TransactionRecord,
} from './records';
import { requests } from './requests';
import { arrivalText, picturesOf } from './rules';

type Props = {
  property: HotelsV2Property[];
  selectedTrans: HotelsV2TransactionRecord;
  bookingStatus: HotelsV2BookingStatus;
};

export function BookingInfo({ property, selectedTrans, bookingStatus }: Props) {
  const { navigate } = useStackNavigation<'Hotelsv2Navigator'>();
  const rooms = useRequest(requests.GetRoomImages);
  // An empty list gives `undefined`, so later uses of `hotel` have to allow for a missing one.
  const hotel = property.at(0);
  // `package` is a reserved word in module code and cannot name a variable, hence `stay`.
  const { booking_id, package: stay, contact_person, room_lead_guests } = bookingStatus;

  async function viewRoom() {
    // Without a hotel there is no id to ask with. The empty reply used instead runs into the "not
    // available" message below.
    const reply = hotel ? await rooms.send(hotel.id) : { data: [] };
    // No reply ends the action here, before the check for pictures, so a failed request is not
    // reported as a room without images.
    if (!reply) return;
    const images = recordsIn(reply.data?.[0]?.images);
    if (images.length === 0) return showError('Room image not available.');
    navigate('ViewImages', { title: 'room', images });
  }

  function viewHotel() {
    // Tests the result of `picturesOf` and not the raw images, because that result is what the
    // viewer will show.
    if (!hotel || picturesOf(hotel).length === 0) return showError('Hotel image not available.');
    // The id goes along because `ViewImages` needs it to work out the hotel's picture addresses.
    navigate('ViewImages', { title: 'hotel', images: recordsIn(hotel.images), id: hotel.id });
  }

  // Dates come from the booked package first and fall back to the transaction when that value is
  // null or undefined. Cancelling is offered for the status 'bkg-cf', read from the booking status
  // and not from the transaction shown at the top. `booking_id` stands after the spread, so it
  // replaces the transaction's own.
  return (
    <ScreenLayout title="Booking Details" busy={rooms.busy}>
      <DetailRows
        rows={[
          ['Status', selectedTrans.status],
          ['Tracking Number', selectedTrans.trackno],
        ]}
      />
      <DetailRows
        title="Hotel Information"
        rows={[
          ['Hotel Name', hotel?.name],
          ['Room Description', stay?.room_details?.description],
          ['Room Type', stay?.room_details?.room_type],
          ['Check In Date', arrivalText(stay?.check_in_date ?? selectedTrans.check_in)],
          ['Check Out Date', arrivalText(stay?.check_out_date ?? selectedTrans.check_out)],
        ]}
      />
      <RoomFacts stay={stay} room={stay?.room_details} />
      <DetailRows rows={[['Contact Person', nameOf(contact_person)]]} />
      <ReviewLinks contactPerson={contact_person} guestLead={room_lead_guests} />
      <SideBySide>
        <Button {...buttonVariants.light} {...half} label="View Rooms" onPress={viewRoom} />
        <Button {...half} label="View Hotel" onPress={viewHotel} />
      </SideBySide>
      {bookingStatus.status === 'bkg-cf' ? (
        <CancelBooking {...selectedTrans} booking_id={booking_id} />
      ) : null}
    </ScreenLayout>
  );
}

type Pictures = {
  /** "room" for pictures that have a `url`; those of a hotel are found by the hotel's `id`. */
  title?: string;
  images: readonly (HotelsV2PropertyImage & { url?: string })[];
  id?: HotelsV2Property['id'];
};

/**
 * For 'room' each image brings its own `url`. With another title, or none, the addresses are
 * worked out from `id` and `images` together.
 */
export function ViewImages({ title, images, id }: Pictures) {
  const { goBack } = useStackNavigation();
  return (
    <View style={styles.dark}>
      <ImageViewer
        visible
        images={title === 'room' ? images.map(({ url }) => url) : picturesOf({ id, images })}
        onClose={goBack}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  half: { flex: 1 },
  dark: { flex: 1, backgroundColor: Colors.black },
});

/**
 * Must stand below `styles`, which it reads as the module loads. The component above can still use
 * it, since that happens later, at render.
 */
const half = { ...buttonVariants.compact, style: styles.half };
