import type { BookingConfig } from '@/shared/flights/booking/booking';
import { SelectedFlightsCard } from './FlightCards';
import type { DomesticInfo } from './records';
import { requests } from './requests';
import { bookingBody } from './rules';

export const config: BookingConfig<DomesticInfo> = {
  scope: 'domestic',
  title: 'Domestic Flight',
  routes: { landing: 'Domestic', search: 'SearchFlight', success: 'DomesticSuccess' },
  adultAges: [12, 60],
  Flights: SelectedFlightsCard,
  book: (allInfo, transpass, send) =>
    send(requests.ProceedFlight, { ...bookingBody(allInfo), transpass }),
};
