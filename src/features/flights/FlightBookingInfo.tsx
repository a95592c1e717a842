/*
 * Shows one booking, combining the record handed over by navigation with details fetched on mount.
 * The record supplies the contact, the travellers and a first status; the details add the
 * itinerary, the PNR, each traveller's extras and the scope needed for the receipt. Both the mount
 * effect and the receipt button go through the same load function, which stores the details and
 * also returns them. An error code in the reply sends the member back to the previous screen.
 */
import { Fragment, useEffect, useEffectEvent, useState } from 'react';
import { Button } from '@/components/basics/Button';
import { DashedLine } from '@/components/basics/DashedLine';
import { useOnePress } from '@/components/basics/useOnePress';
import { DetailRows } from '@/components/lists/DetailRows';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { showError } from '@/core/errors';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { joinWords } from '@/core/text';
import { openLink } from '@/platform/links';
import { receiptAddress } from '@/shared/flights/requests';
import { Itinerary } from './Itinerary';
import type { BookedDetails, FlightBookingRecord } from './records';
import { requests } from './requests';
import { hasReceipt, readBooking } from './rules';

export function FlightBookingInfo({ booking }: { booking: FlightBookingRecord }) {
  const { itinKey, trackingno = '' } = booking;
  const { contact, travellers } = readBooking(booking);
  const { goBack, isFocused } = useStackNavigation();
  const { send, busy } = useRequest(requests.BookingDetails);
  const { press } = useOnePress();
  const [details, setDetails] = useState<BookedDetails>();
  // Matches fetched travellers to the booking's travellers by position, so both lists must keep
  // the same order. Only the first segment is read, and the result is undefined until the details
  // have loaded.
  const bookedFor = (index: number) =>
    details?.items?.travellerDataList?.[index]?.segmentBookingDetails?.[0];

  // Returns the details on success, and undefined if the request failed, the member left or the
  // reply carried an error code. Callers can therefore test the result alone.
  async function load() {
    const reply = await send({ data: { fmn: itinKey }, trackingNo: trackingno });
    // Leaving during the request must end it here: goBack() below would otherwise act on a screen
    // the member has since opened.
    if (!reply || !isFocused()) return undefined;
    const { err } = reply.data;
    // A reply can arrive and still report a failure inside its data. An `err` without a code
    // counts as success.
    if (!err?.code) {
      setDetails(reply.data);
      return reply.data;
    }
    showError(err.detail ?? err);
    goBack();
  }

  const onMount = useEffectEvent(load);
  useEffect(() => void onMount(), []);

  // Load the details first: only they say whether the receipt is at the domestic or the
  // international address.
  const showReceipt = () =>
    press('receipt', async () => {
      // Uses load's return value, since the `details` captured by this press stays undefined even
      // after load stores new ones.
      const known = details ?? (await load());
      // Anything but a truthy domestic flag selects the international address. That includes
      // having no details at all, which is why the next line checks `known` before opening the
      // link.
      const scope = known?.srchQry?.domestic ? 'domestic' : 'international';
      if (known) await openLink(receiptAddress(scope, trackingno));
    });

  return (
    <ScreenLayout
      title="Flight Details"
      busy={busy}
      footer={
        hasReceipt(booking) && (
          <Button label="Booking Receipt" isLoad={busy} onPress={showReceipt} />
        )
      }
    >
      <Itinerary flights={details?.items?.flights} />
      <DetailRows
        title="Ticket Information"
        rows={[
          ['Status', details?.status ?? booking.status],
          details && ['Airline PNR', bookedFor(0)?.pnr],
          ['Itinerary Number', itinKey],
          ['Tracking Number', trackingno],
        ]}
      />
      <DetailRows
        title="Contact Information"
        rows={[
          ['Email', contact.email],
          [
            'Mobile Number',
            contact.isdCode && contact.mobile && `+${contact.isdCode}${contact.mobile}`,
          ],
        ]}
      />
      {travellers.map(({ pType, title, firstName, middleName, lastName, dob, nat }, index) => {
        // These two come from the fetched details, while the other rows come from the booking
        // record. The baggage and meal rows therefore appear only after loading, and only for a
        // traveller with a description for them.
        const { baggage, meal } = bookedFor(index)?.ssr ?? {};
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: travellers have no id
          <Fragment key={index}>
            <DetailRows
              title={index === 0 ? 'Passenger Information' : undefined}
              rows={[
                ['Passenger Type', pType],
                ['Title', title],
                ['Full Name', joinWords(firstName, middleName, lastName)],
                ['Data of Birth', dob],
                ['Nationality', nat],
                !!baggage?.desc && ['Baggage', baggage.desc],
                !!meal?.desc && ['Meal', meal.desc],
              ]}
            />
            <DashedLine />
          </Fragment>
        );
      })}
    </ScreenLayout>
  );
}
