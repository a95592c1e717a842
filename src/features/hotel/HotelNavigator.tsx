import { defineStack } from '@/components/page/stack';
import { BookSummary } from './BookSummary';
import { ClientInfo } from './ClientInfo';
import { Hotel } from './Hotel';
import { HotelPayment } from './HotelPayment';
import { HotelTransactions } from './HotelTransactions';
import { RoomDetails, RoomRates } from './RoomRates';
import { HotelBooking, Rooms } from './Search';

const title = 'Hotels';

export default defineStack([
  { name: 'Hotel', hub: true, title, screen: Hotel },
  { name: 'HotelBooking', title, screen: HotelBooking },
  { name: 'Rooms', title, screen: Rooms },
  { name: 'RoomRates', title, screen: RoomRates },
  { name: 'RoomDetails', title, screen: RoomDetails },
  { name: 'ClientInfo', title, screen: ClientInfo },
  { name: 'BookSummary', title, screen: BookSummary },
  { name: 'HotelPayment', title, screen: HotelPayment },
  { name: 'HotelTransactions', title: 'Hotel', screen: HotelTransactions },
]);
