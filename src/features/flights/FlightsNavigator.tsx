/*
 * Registers the screens of the flights section as one stack, tying each route name to its
 * component, title and header. A search leads from the booking form through the results, summary
 * and passenger screens towards payment and the receipt, while the bookings list and the markup
 * screens branch off separately.
 */
import { defineStack } from '@/components/page/stack';
import { TicketView } from '@/shared/flights/tickets/TicketView';
import { BookingReceipt } from './BookingReceipt';
import { BookingSummary } from './BookingSummary';
import { Flight, TicketLogsLink } from './Flight';
import { FlightBooking } from './FlightBooking';
import { FlightBookingInfo } from './FlightBookingInfo';
import { FlightBookings } from './FlightBookings';
import { EditMarkup, FlightMarkup } from './Markup';
import { PassengerInfo } from './PassengerInfo';
import { PaymentSummary } from './PaymentSummary';
import { OnwardSearchedFlight, ReturnSearchedFlight } from './Results';
import { ReviewPassengerDetails } from './ReviewPassengerDetails';

/**
 * Shared by the screens that have no header title of their own; several of them set a more
 * specific heading in their layout.
 */
const title = 'Travel and tours';

/**
 * Screens navigate by these names, such as 'PassengerInfo' or 'BookingInfo', so renaming one means
 * changing its callers. 'BookingTransactions' must also match the service catalogue, where the
 * ticket logs link looks it up.
 */
export default defineStack([
  { name: 'Flight', hub: true, title: 'Flights', screen: Flight, headerRight: TicketLogsLink },
  { name: 'FlightBooking', title, screen: FlightBooking },
  { name: 'OnwardSearchedFlight', title, screen: OnwardSearchedFlight },
  { name: 'ReturnSearchedFlight', title, screen: ReturnSearchedFlight },
  { name: 'BookingSummary', title, screen: BookingSummary },
  { name: 'PassengerInfo', title, screen: PassengerInfo },
  { name: 'ReviewPassenger', title, screen: ReviewPassengerDetails },
  { name: 'PaymentSummary', title, screen: PaymentSummary },
  { name: 'BookingReceipt', header: 'none', screen: BookingReceipt },
  { name: 'Markup', title, screen: FlightMarkup },
  { name: 'EditMarkup', title, screen: EditMarkup },
  { name: 'BookingTransactions', title: 'Flight Bookings', screen: FlightBookings },
  { name: 'BookingInfo', title, screen: FlightBookingInfo },
  { name: 'ViewTicket', title: 'Full Ticket Details', header: 'white', screen: TicketView },
]);
