/*
 * Adapts the shared booking flow to international flights by supplying its route names, trip card,
 * document fields and booking call.
 */
import type { BookingConfig } from '@/shared/flights/booking/booking';
import { TripCard } from './FlightCards';
import type { InternationalInfo } from './records';
import { requests } from './requests';
import { bookingBody } from './rules';
import { documentFields, documentRows } from './travelDocuments';

export const config: BookingConfig<InternationalInfo> = {
  scope: 'international',
  title: 'International Flight',
  routes: { landing: 'International', search: 'BookFlight', success: 'InternationalSuccess' },
  adultAges: [12, 0],
  Flights: TripCard,
  moreFields: documentFields,
  moreRows: documentRows,
  // The transpass is added only at the moment of sending, so it never becomes part of allInfo.
  book: (allInfo, transpass, send) =>
    send(requests.ProceedFlight, { ...bookingBody(allInfo), transpass }),
};
