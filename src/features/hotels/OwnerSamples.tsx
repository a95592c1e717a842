/*
 * Draws the owner's side of lodging from fixed sample data: a dashboard, lists of properties,
 * rooms and contacts, and one form for adding and editing. Screens reach one another by route
 * name, and a pressed row hands its title or its whole record along as parameters. What the form
 * shows and does comes from `forms`, which pairs button labels with the text that `press` acts on.
 */
import { Button, buttonVariants } from '@/components/basics/Button';
import { Txt } from '@/components/basics/Txt';
import { List } from '@/components/lists/List';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { useStackNavigation } from '@/core/navigation/hooks';
import { alert } from '@/platform/alert';
import { pickFile } from '@/platform/pickFile';
import { CardCarousel } from '@/shared/stays/CardCarousel';
import { DashboardTiles } from '@/shared/stays/DashboardTiles';
import { Offer } from '@/shared/stays/Offer';
import { hotelCard, Reviews, ratingText, SampleForm, SampleList } from './SampleBlocks';
import { hotels, propertyFields, roomFields, rooms } from './samples';

/**
 * The key carries the label and `undefined` stands for "no handler". Kept outside the components,
 * so each render passes the same object.
 */
const links = { 'View All': undefined };

/**
 * A tile is a label and a number, with an optional third item that makes it pressable, as for
 * Properties. The three carousels share `hotels` and differ by title alone, which is also their
 * key, so the titles must stay distinct.
 */
export function LodgingDashboard() {
  const { navigate } = useStackNavigation<'HotelsNavigator'>();
  return (
    <ScreenLayout>
      <Button
        {...buttonVariants.light}
        {...buttonVariants.compact}
        label="Chat"
        onPress={() => navigate('ContactScreen')}
      />
      <DashboardTiles
        row={[
          ['Views', 20],
          ['Comments', 50],
          ['Rating', 9.2],
          ['Inquiries', 12],
        ]}
      />
      <DashboardTiles
        row={[
          ['Properties', 3, () => navigate('PropertyScreen')],
          ['Available', 11],
          ['Occupied', 0],
        ]}
      />
      <Reviews title="Recent Comments" links={links} />
      {['My Properties', 'Available Spaces', 'Occupied'].map((title) => (
        <CardCarousel
          key={title}
          title={title}
          links={links}
          items={hotels}
          card={hotelCard}
          onPress={(hotel) => navigate('BookingHotelDetails', hotel)}
        />
      ))}
    </ScreenLayout>
  );
}

export function LodgingProperties() {
  const { navigate } = useStackNavigation<'HotelsNavigator'>();
  return (
    <SampleList
      head={
        <Button
          {...buttonVariants.compact}
          label="ADD NEW PROPERTY"
          onPress={() => navigate('AddPropertyScreen')}
        />
      }
      items={hotels}
      card={hotelCard}
      onPress={({ title }) => navigate('EditPropertyScreen', { title })}
    />
  );
}

/**
 * The card adapts a room to `Offer`: the numeric price becomes text (4448 gives "4448"), while the
 * rating is already text, so "4.0 stars" goes into `ratingText` as it is.
 */
export function LodgingRooms() {
  const { navigate } = useStackNavigation<'HotelsNavigator'>();
  return (
    <SampleList
      head={
        <Button
          {...buttonVariants.compact}
          label="ADD NEW ROOMS"
          onPress={() => navigate('AddRoomScreen')}
        />
      }
      items={rooms}
      card={(room) => (
        <Offer
          picture={room.imageuri}
          name={room.title}
          price={String(room.price)}
          detail={ratingText(room.rating)}
        />
      )}
      onPress={({ title }) => navigate('EditRoomScreen', { title })}
    />
  );
}

/**
 * `renderRow` returns plain row data, but `onPress` gets the original item, so the message screen
 * receives the whole hotel and not the reduced row.
 */
export function LodgingContacts() {
  const { navigate } = useStackNavigation<'HotelsNavigator'>();
  return (
    <ScreenLayout scroll={false}>
      <List
        items={hotels}
        renderRow={({ imageuri, title, location }) => ({ icon: imageuri, title, detail: location })}
        onPress={(hotel) => navigate('MessageScreen', hotel)}
      />
    </ScreenLayout>
  );
}

const property = { title: 'Enter the Property Information ', fields: propertyFields };
/**
 * Labels are the keys of `messages`, so this constant keeps the button the same in both edit
 * forms.
 */
const unavailable = 'SET PROPERTY TO UNAVAILABLE';
const manage = 'MANAGE ROOMS / SERVICES';

/** `messages` has each button's label and alert. A button without an alert opens the rooms. */
const forms = {
  addProperty: { ...property, messages: { 'ADD TO THE LIST': 'Property Added!' } },
  editProperty: {
    ...property,
    messages: { [manage]: '', [unavailable]: 'Property was now Deactivated!' },
  },
  addRoom: {
    title: 'Enter the Room Information ',
    fields: roomFields,
    messages: { 'ADD TO ROOM/SERVICE LIST': 'Room Added!' },
  },
  editRoom: {
    fields: roomFields,
    messages: { 'UPDATE DETAILS': 'Room Updated!', [unavailable]: 'Room Deactivated!' },
  },
};

async function upload() {
  if (!(await pickFile())) alert('Feature on development');
}

export function LodgingForm({ form }: { form: keyof typeof forms }) {
  const stack = useStackNavigation<'HotelsNavigator'>();
  // `page` keeps whatever the entry holds besides `messages`. The `editRoom` entry has no title,
  // so its page gets none.
  const { messages, ...page } = forms[form];

  function press(message: string) {
    // An empty text counts as no alert, so the manage button ends here and the form stays in the
    // stack beneath the rooms.
    if (!message) return stack.navigate('RoomScreen');
    // A second quick press can arrive after `goBack` has already left this page. Without this
    // check it would alert again and close one more screen.
    if (!stack.isFocused()) return;
    alert(message);
    stack.goBack();
  }

  // `Object.entries` and `Object.fromEntries` keep the order in which `forms` lists its labels.
  // That order matters, because `SampleForm` colours buttons by position: the "unavailable" label
  // has to stay second.
  return (
    <SampleForm
      {...page}
      below={
        <>
          <Txt weight="medium">Upload Picture:</Txt>
          <Button
            {...buttonVariants.light}
            {...buttonVariants.compact}
            label="File Upload 📑"
            onPress={upload}
          />
        </>
      }
      actions={Object.fromEntries(
        Object.entries(messages).map(([label, message]) => [label, () => press(message)]),
      )}
    />
  );
}
