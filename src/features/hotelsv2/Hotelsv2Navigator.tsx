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
const headerRight = BookingsLink;

export default defineStack([
  { name: 'SearchAvailability', title, headerRight, screen: SearchAvailability },
  { name: 'Property', title, headerRight, screen: PropertyList },
  { name: 'SelectedProperty', title, headerRight, screen: SelectedProperty },
  { name: 'RoomList', title, headerRight, screen: RoomList },
  { name: 'SelectedRoom', title, headerRight, screen: SelectedRoom },
  { name: 'GuestDetails', title, headerRight, screen: GuestDetails },
  { name: 'ContactPerson', title, headerRight, screen: ContactPerson },
  { name: 'BookingOverview', title, headerRight, screen: BookingOverview },
  { name: 'ReviewContactPerson', title, headerRight, screen: ReviewContactPerson },
  { name: 'ReviewRoomLead', title, headerRight, screen: ReviewRoomLead },
  { name: 'CustomMap', header: 'none', screen: CustomMap },
  { name: 'BookingReceipt', header: 'none', screen: ReceiptScreen },
  { name: 'Transactions', hub: true, title, screen: Transactions },
  { name: 'BookingInfo', title, screen: BookingInfo },
  { name: 'ViewImages', header: 'none', screen: ViewImages },
]);
