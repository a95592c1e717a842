/*
 * Defines the stack of rider services screens and wraps it in one `BookingProvider`. The route
 * names are the strings that these screens pass to `navigate`, and each route's `screen` receives
 * the parameters sent with it, such as the quotation that "SelectCourier" gets from "Courier".
 * Renaming a route therefore means changing its callers too.
 */
import { defineStack } from '@/components/page/stack';
import { Courier } from './courier/Courier';
import { CourierHistory } from './courier/CourierHistory';
import { RiderSummary } from './courier/RiderSummary';
import { SelectCourier } from './courier/SelectCourier';
import { BookingTracking, HistoryTrackRider, RiderTracking } from './courier/Tracking';
import { BookingProvider } from './pabili/BookingProvider';
import { pabiliRoutes } from './pabili/routes';
import { RiderServices } from './RiderServices';

const Stack = defineStack([
  { name: 'RiderServices', hub: true, title: 'Rider Services', screen: RiderServices },
  { name: 'Courier', title: 'Corvane Courier', screen: Courier },
  { name: 'SelectCourier', title: 'Select Courier', screen: SelectCourier },
  { name: 'RiderSummary', title: 'Courier', screen: RiderSummary },
  { name: 'WebView', title: 'Courier Tracking', header: 'none', screen: BookingTracking },
  { name: 'RiderTracking', title: 'Courier Rider Tracking', header: 'none', screen: RiderTracking },
  { name: 'History', title: 'Courier History', screen: CourierHistory },
  { name: 'HistoryTrackRider', title: 'Track Rider', screen: HistoryTrackRider },
  ...pabiliRoutes,
]);

/**
 * The provider is outside the stack, so moving between screens doesn't remount it or reset its
 * state.
 */
export default (() => (
  <BookingProvider>
    <Stack />
  </BookingProvider>
)) as typeof Stack;
