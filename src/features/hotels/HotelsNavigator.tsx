import { defineStack } from '@/components/page/stack';
import {
  HotelDetails,
  LodgingChat,
  LodgingRoomDetails,
  PaymentDetails,
  SearchResults,
  SelectRoom,
} from './GuestSamples';
import {
  LodgingContacts,
  LodgingDashboard,
  LodgingForm,
  LodgingProperties,
  LodgingRooms,
} from './OwnerSamples';
import { Corner } from './SampleBlocks';
import { CalendarPicker, LodgingSearch, PersonPicker, PlacePicker } from './SearchSamples';

const title = 'Online Booking';

/** Sample screens, which nothing opens yet. */
export default defineStack([
  { name: 'Hotels', title, screen: LodgingSearch },
  { name: 'PlaceSearch', title, screen: PlacePicker },
  { name: 'PersonPicker', title, screen: PersonPicker },
  { name: 'CalendarPicker', title, screen: CalendarPicker },
  { name: 'SearchResults', title, screen: SearchResults },
  { name: 'BookingHotelDetails', title, screen: HotelDetails },
  { name: 'PaymentDetails', title, screen: PaymentDetails },
  { name: 'SelectRoom', title, screen: SelectRoom, headerRight: () => <Corner icon="bag" /> },
  { name: 'RoomDetails', title, screen: LodgingRoomDetails },
  { name: 'Messages', title, screen: LodgingChat },
  { name: 'Dashboard', screen: LodgingDashboard, headerRight: () => <Corner icon="chat" /> },
  { name: 'PropertyScreen', title, screen: LodgingProperties },
  { name: 'AddPropertyScreen', title, screen: LodgingForm, params: { form: 'addProperty' } },
  { name: 'EditPropertyScreen', title, screen: LodgingForm, params: { form: 'editProperty' } },
  { name: 'RoomScreen', title, screen: LodgingRooms },
  { name: 'AddRoomScreen', title, screen: LodgingForm, params: { form: 'addRoom' } },
  { name: 'EditRoomScreen', title, screen: LodgingForm, params: { form: 'editRoom' } },
  { name: 'ContactScreen', title, screen: LodgingContacts },
  { name: 'MessageScreen', title, screen: LodgingChat },
]);
