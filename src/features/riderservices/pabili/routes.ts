import { QuickBooking, ScheduledBooking } from './BookingSummary';
import { CorvanePabiliSuccess, DeliveryDetails } from './Delivered';
import { PabiliChats, TestMap } from './Driver';
import { TestFind, TestFound } from './DriverSearch';
import { LocationSearch, PlaceInformation, SelectOnMap } from './Locations';
import { Pabili } from './Pabili';
import { PabiliOrder } from './PabiliOrder';

const title = 'Corvane Pabili';

/** Members can reach only "Pabili"; the other screens are unfinished. */
export const pabiliRoutes = [
  { name: 'Pabili', title, screen: Pabili },
  { name: 'PabiliOrder', title, screen: PabiliOrder },
  { name: 'QuickBooking', title, screen: QuickBooking },
  { name: 'ScheduledBooking', title, screen: ScheduledBooking },
  { name: 'DeliveryDetails', title, screen: DeliveryDetails },
  {
    name: 'SearchLocationPickUp',
    title,
    screen: LocationSearch,
    params: { heading: 'Search Pickup Location', type: 0 },
  },
  {
    name: 'SearchLocationStop',
    title,
    screen: LocationSearch,
    params: { heading: 'Search Stop Location', type: 1 },
  },
  { name: 'SelectOnMap', title: 'Select Location', screen: SelectOnMap },
  {
    name: 'SetPickupLocation',
    title,
    screen: PlaceInformation,
    params: { picture: 'pickup', heading: 'Pick Up Information' },
  },
  {
    name: 'SetDropOffLocation',
    title,
    screen: PlaceInformation,
    params: { picture: 'dropoff', heading: 'Drop Off Information' },
  },
  { name: 'CorvanePabiliSuccess', title, header: 'none', screen: CorvanePabiliSuccess },
  { name: 'TestFind', title, header: 'none', screen: TestFind },
  { name: 'FindRider', title: 'Courier Tracking', header: 'none', screen: TestFind },
  { name: 'TestFound', title, header: 'none', screen: TestFound },
  { name: 'TestMap', title: 'Route', screen: TestMap },
  { name: 'PabiliChats', title: 'Message', screen: PabiliChats },
] as const;
