import { defineStack } from '@/components/page/stack';
import { ReceiptScreen } from '@/components/payment/Receipt';
import { BookingInfo, ViewImages } from './BookingInfo';
import { BookingOverview } from './BookingOverview';
import { CustomMap } from './CustomMap';
import { ContactPerson, GuestDetails } from './Guests';
import { PropertyList } from './PropertyList';
import { ReviewContactPerson, ReviewRoomLead } from './Reviews';
import { RoomList, SelectedRoom } from './Rooms';
import { SearchAvailability } from './SearchAvailability';
import { SelectedProperty } from './SelectedProperty';
import { BookingsLink, Transactions } from './Transactions';

const title = 'Hotels';
const corner = BookingsLink;

export default defineStack([
  { name: 'SearchAvailability', title, headerRight: corner, screen: SearchAvailability },
  { name: 'Property', title, headerRight: corner, screen: PropertyList },
  { name: 'SelectedProperty', title, headerRight: corner, screen: SelectedProperty },
  { name: 'RoomList', title, headerRight: corner, screen: RoomList },
  { name: 'SelectedRoom', title, headerRight: corner, screen: SelectedRoom },
  { name: 'GuestDetails', title, headerRight: corner, screen: GuestDetails },
  { name: 'ContactPerson', title, headerRight: corner, screen: ContactPerson },
  { name: 'BookingOverview', title, headerRight: corner, screen: BookingOverview },
  { name: 'ReviewContactPerson', title, headerRight: corner, screen: ReviewContactPerson },
  { name: 'ReviewRoomLead', title, headerRight: corner, screen: ReviewRoomLead },
  { name: 'CustomMap', header: 'none', screen: CustomMap },
  { name: 'BookingReceipt', header: 'none', screen: ReceiptScreen },
  { name: 'Transactions', hub: true, title, screen: Transactions },
  { name: 'BookingInfo', title, screen: BookingInfo },
  { name: 'ViewImages', header: 'none', screen: ViewImages },
]);
