import { defineStack } from '@/components/page/stack';
import { BookingSuccess } from '@/shared/flights/road/BookingSuccess';
import { roadRoutes } from '@/shared/flights/road/routes';
import { BookFlight } from './BookFlight';
import { FlightResults, FlightSummary } from './Fares';
import { International } from './International';
import { road } from './road';
import { InternationalIssueTicket } from './Tickets';

const { title, routes } = road;

export default defineStack([
  { name: 'International', hub: true, title, screen: International },
  { name: 'BookFlight', title, screen: BookFlight },
  { name: 'FlightResults', title, screen: FlightResults },
  { name: 'FlightSummary', title, screen: FlightSummary },
  ...roadRoutes(road),
  {
    name: 'InternationalSuccess',
    header: 'none',
    screen: BookingSuccess,
    params: { routes, canKeep: true },
  },
  { name: 'InternationalIssueTicket', title, screen: InternationalIssueTicket },
]);
