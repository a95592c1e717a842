import type { BookingConfig } from '@/shared/flights/booking/booking';
import { TripCard } from './FlightCards';
import { paperFields, paperRows } from './papers';
import type { InternationalInfo } from './records';
import { requests } from './requests';
import { bookingBody } from './rules';

export const config: BookingConfig<InternationalInfo> = {
  reach: 'international',
  title: 'International Flight',
  routes: { landing: 'International', search: 'BookFlight', success: 'InternationalSuccess' },
  adultAges: [12, 0],
  Flights: TripCard,
  moreFields: paperFields,
  moreRows: paperRows,
  book: (allInfo, transpass, send) =>
    send(requests.ProceedFlight, { ...bookingBody(allInfo), transpass }),
};
