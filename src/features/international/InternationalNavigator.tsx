/*
 * Registers the screens of the international flight stack, from the landing page to the issued
 * tickets. The steps in between come from the shared booking routes, driven by the same config.
 */
import { defineStack } from '@/components/page/stack';
import { BookingSuccess } from '@/shared/flights/booking/BookingSuccess';
import { bookingRoutes } from '@/shared/flights/booking/routes';
import { BookFlight } from './BookFlight';
import { config } from './bookingConfig';
import { FlightResults, FlightSummary } from './Fares';
import { International } from './International';
import { InternationalIssueTicket } from './Tickets';

const { title, routes } = config;

/**
 * Screen names must match those in config.routes and in the navigate calls, such as
 * "FlightResults".
 */
export default defineStack([
  { name: 'International', hub: true, title, screen: International },
  { name: 'BookFlight', title, screen: BookFlight },
  { name: 'FlightResults', title, screen: FlightResults },
  { name: 'FlightSummary', title, screen: FlightSummary },
  ...bookingRoutes(config),
  {
    name: 'InternationalSuccess',
    header: 'none',
    screen: BookingSuccess,
    params: { routes, canSave: true },
  },
  { name: 'InternationalIssueTicket', title, screen: InternationalIssueTicket },
]);
