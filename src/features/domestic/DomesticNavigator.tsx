import { TileMenu } from '@/components/menu/TileMenu';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { defineStack } from '@/components/page/stack';
import { DomesticServices } from '@/core/serviceCatalogue';
import { BookingSuccess } from '@/shared/flights/booking/BookingSuccess';
import { bookingRoutes } from '@/shared/flights/booking/routes';
import { config } from './bookingConfig';
import { FlightResults, FlightReturn, FlightSummary } from './Fares';
import { SearchFlight } from './Search';
import { DomesticIssueTicket } from './Tickets';
import { ViewTicket } from './ViewTicket';

const Domestic = () => (
  <ScreenLayout>
    <TileMenu entries={DomesticServices} />
  </ScreenLayout>
);

const { title, routes } = config;

export default defineStack([
  { name: 'Domestic', hub: true, title, screen: Domestic },
  { name: 'SearchFlight', title, screen: SearchFlight },
  { name: 'FlightResults', title, screen: FlightResults },
  { name: 'FlightReturn', title, screen: FlightReturn },
  { name: 'FlightSummary', title, screen: FlightSummary },
  ...bookingRoutes(config),
  { name: 'DomesticSuccess', header: 'none', screen: BookingSuccess, params: { routes } },
  { name: 'DomesticIssueTicket', title, header: 'white', screen: DomesticIssueTicket },
  { name: 'ViewTicket', title: 'Full Ticket Details', header: 'white', screen: ViewTicket },
]);
