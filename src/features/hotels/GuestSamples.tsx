import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { Button, buttonVariants } from '@/components/basics/Button';
import { SideBySide } from '@/components/basics/SideBySide';
import { Txt } from '@/components/basics/Txt';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { Colors } from '@/core/colors';
import { formatDate } from '@/core/dates';
import { useStackNavigation } from '@/core/navigation/hooks';
import { MessageInput } from '@/shared/chat/MessageInput';
import { MessageList } from '@/shared/chat/MessageList';
import { SectionHeading } from '@/shared/stays/CardCarousel';
import { Offer } from '@/shared/stays/Offer';
import {
  Bar,
  hotelCard,
  Lines,
  MapPicture,
  SampleForm,
  SampleList,
  SamplePage,
} from './SampleBlocks';
import {
  contactFields,
  guestPicture,
  hotels,
  type LodgingHotelRecord,
  type LodgingRoomRecord,
  rooms,
} from './samples';

export function SearchResults() {
  const { navigate } = useStackNavigation<'HotelsNavigator'>();
  return (
    <SampleList
      head={<Lines title="Near me" lines={['Checkin date  Checkout date']} />}
      items={hotels}
      card={hotelCard}
      onPress={(hotel) => navigate('BookingHotelDetails', hotel)}
    />
  );
}

export function HotelDetails({
  imageuri,
  title,
  brieflocation,
  location,
  rating,
}: LodgingHotelRecord) {
  const { navigate } = useStackNavigation<'HotelsNavigator'>();
  return (
    <SamplePage
      head={
        <Offer
          picture={imageuri}
          height={220}
          name={title}
          place={brieflocation}
          detail={`${location}\nRating: ${rating}`}
        />
      }
      button={
        <>
          <Button label="CHECK AVAILABILITY " onPress={() => navigate('SelectRoom')} />
          <Txt size={11} weight="semibold" color="white" style={styles.badge}>
            -36% TODAY!
          </Txt>
        </>
      }
    >
      <SectionHeading title="Location" />
      <MapPicture height={180} />
      <Lines title="Landmarks" lines={['Landmark A', 'Landmark B', 'Landmark C']} />
    </SamplePage>
  );
}

export function SelectRoom() {
  const { navigate } = useStackNavigation<'HotelsNavigator'>();
  return (
    <SampleList
      items={rooms}
      card={(room) => (
        <>
          <Pressable role="button" onPress={() => navigate('RoomDetails', room)}>
            <Offer picture={room.imageuri} name={room.title} price={`Php ${room.price}`} />
          </Pressable>
          <SideBySide>
            <Button
              {...buttonVariants.compact}
              label="Book"
              onPress={() => navigate('PaymentDetails', room)}
              style={styles.half}
            />
            <Button
              {...buttonVariants.compact}
              {...buttonVariants.light}
              label="Add to Cart"
              onPress={() => navigate('PaymentDetails', room)}
              style={styles.half}
            />
          </SideBySide>
        </>
      )}
    />
  );
}

export function LodgingRoomDetails(room: LodgingRoomRecord) {
  const { navigate } = useStackNavigation<'HotelsNavigator'>();
  return (
    <SamplePage
      head={
        <>
          <Offer
            picture={room.imageuri}
            height={220}
            name={room.title}
            price={`Price: ${room.price}`}
            detail={`Rating: ${room.rating}`}
          />
          <Bar words={['Bed Details', 'Free Breakfast']} />
        </>
      }
      button={<Button label="BOOK NOW" onPress={() => navigate('PaymentDetails', room)} />}
    >
      <Lines
        title="Room Details"
        lines={['With Parking', 'Express Checkin', 'Free Wifi Available']}
      />
    </SamplePage>
  );
}

export const PaymentDetails = ({ title, price }: LodgingRoomRecord) => (
  <SampleForm
    title="Hotel Checkin and Person Details"
    fields={contactFields}
    above={
      <>
        <MapPicture height={100} />
        <Txt>{'Checkin - Checkout  1 Night'}</Txt>
        <Lines title="Rooms List" lines={[`1 x ${title}`, '2 x Adults']} />
        <Lines title="Offers" lines={['Check Details', `Total Price:  ${price}`]} />
        <SectionHeading title="Contact Details" />
      </>
    }
    actions={{ Book: undefined }}
  />
);

const newMessage = (text: string, isOwn = false) => ({
  text,
  isOwn,
  time: formatDate(new Date(), 'h:mm A'),
});

export function LodgingChat({ imageuri }: Partial<LodgingHotelRecord>) {
  const [messages, setMessages] = useState(() => [
    newMessage('Hello this is a test message mate.'),
  ]);
  const [text, setText] = useState('');

  function send() {
    if (!text.trim()) return;
    setMessages([
      ...messages,
      newMessage(text.trim(), true),
      newMessage('Hello this is an example reply mate.'),
    ]);
    setText('');
  }

  return (
    <ScreenLayout
      scroll={false}
      footer={<MessageInput text={text} onChangeText={setText} onSend={send} />}
    >
      <MessageList
        messages={messages.map((message, index) => ({
          ...message,
          id: String(index),
          picture: message.isOwn ? guestPicture : imageuri,
        }))}
      />
    </ScreenLayout>
  );
}

const styles = StyleSheet.create({
  half: { flex: 1 },
  badge: {
    position: 'absolute',
    top: 2,
    right: 32,
    paddingVertical: 2,
    paddingHorizontal: 8,
    borderRadius: 10,
    backgroundColor: Colors.red1,
  },
});
