import { TileMenu } from '@/components/menu/TileMenu';
import { Sheet } from '@/components/page/Sheet';
import { defineStack } from '@/components/page/stack';
import { DomesticServices } from '@/core/serviceCatalogue';
import { BookingSuccess } from '@/shared/flights/road/BookingSuccess';
import { roadRoutes } from '@/shared/flights/road/routes';
import { FlightResults, FlightReturn, FlightSummary } from './Fares';
import { road } from './road';
import { SearchFlight } from './Search';
import { DomesticIssueTicket } from './Tickets';
import { ViewTicket } from './ViewTicket';

const Domestic = () => (
  <Sheet>
    <TileMenu entries={DomesticServices} />
  </Sheet>
);

const { title, routes } = road;

export default defineStack([
  { name: 'Domestic', hub: true, title, screen: Domestic },
  { name: 'SearchFlight', title, screen: SearchFlight },
  { name: 'FlightResults', title, screen: FlightResults },
  { name: 'FlightReturn', title, screen: FlightReturn },
  { name: 'FlightSummary', title, screen: FlightSummary },
  ...roadRoutes(road),
  { name: 'DomesticSuccess', header: 'none', screen: BookingSuccess, params: { routes } },
  { name: 'DomesticIssueTicket', title, header: 'white', screen: DomesticIssueTicket },
  { name: 'ViewTicket', title: 'Full Ticket Details', header: 'white', screen: ViewTicket },
]);
