import type { Amount } from '@/core/money';
import type { Outcome, SendInPayment } from '@/core/requests/run';
import { settings } from '@/core/settings.generated';
import type { Booking, PassengerRecord, Repricing } from './records';
import { requests } from './requests';
import { bookingBody } from './rules';

async function uploadProofs(
  passengers: PassengerRecord[],
  itinKey: string,
  send: SendInPayment,
): Promise<Outcome<string[]>> {
  const stored: string[] = [];
  for (const uri of passengers.flatMap(({ file }) => file ?? [])) {
    const { reply, error } = await send(requests.uploadFlightDocument, { uri, itinKey });
    if (error) return { error: { message: 'Document(s) upload failed. Please try again.' } };
    if (!reply) return {};
    stored.push(
      reply.data.urls[0].replace(`${settings.flightImageStore}/static/img/v1/newui/`, ''),
    );
  }
  return { reply: stored };
}

export type Booked = { itinKey: string; trackingno?: string };

type Order = { booking: Booking; fresh: Repricing; fare: Amount; transpass: string };

/** Books at the fare that was shown, with the latest key that a repricing returned. */
export async function bookFlight(
  { booking, fresh, fare, transpass }: Order,
  send: SendInPayment,
): Promise<Outcome<Booked>> {
  const itinKey = fresh.itinKey ?? booking.repricingResponse.itinKey ?? '';
  const { reply: docRef, error } = await uploadProofs(booking.passengerInput, itinKey, send);
  if (!docRef) return { error };

  const deskEmail = settings.ticketingEmail;
  const body = bookingBody(booking, { fresh, itinKey, fare, deskEmail, docRef });
  const { reply, ...failure } = await send(requests.BookingRequest, { ...body, transpass });
  return reply ? { reply: { itinKey, trackingno: reply.data?.trackingno } } : failure;
}
