/*
 * Takes the user from the list of offers to the summary of the chosen one. Booking an offer in the
 * picker opens a confirmation dialog, whose Proceed button requests pricing and then navigates
 * with one allInfo object. That object gathers the search, the reply's lists, the totals and the
 * journey, and the summary passes it on unchanged to the passenger details.
 */
import { useState } from 'react';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { Dialog } from '@/components/dialogs/Dialog';
import { recordsIn } from '@/core/api/recordsIn';
import { Colors } from '@/core/colors';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { priceTotals } from '@/shared/flights/booking/booking';
import { legEnd } from '@/shared/flights/booking/Direction';
import { FarePicker } from '@/shared/flights/booking/FarePicker';
import { FareSummary } from '@/shared/flights/booking/FareSummary';
import type { Flight } from '@/shared/flights/booking/fares';
import { Leg } from '@/shared/flights/Leg';
import { InternationalFlightItem, TripCard } from './FlightCards';
import type { InternationalInfo, Journey, TripSearch } from './records';
import { requests } from './requests';
import { pricingBody } from './rules';

export function FlightResults({ allInfo, journeys }: { allInfo: TripSearch; journeys: Journey[] }) {
  // Doubles as the dialog's open state: a journey means open, undefined means closed. Closing
  // unmounts the dialog, so each opening starts with a fresh request state.
  const [shown, setShown] = useState<Journey>();
  return (
    <>
      <FarePicker
        trip={allInfo}
        fares={journeys}
        pricingOf={({ pricing }) => pricing}
        card={(journey, choice) => <InternationalFlightItem journey={journey} {...choice} />}
        empty="No flight available"
        onBook={setShown}
      />
      {shown ? (
        <FlightConfirmation
          searched={allInfo}
          journey={shown}
          onClose={() => setShown(undefined)}
        />
      ) : null}
    </>
  );
}

type Props = { searched: TripSearch; journey: Journey; onClose: () => void };

/** This dialog fetches the price itself, so that a late reply opens nothing once it is closed. */
function FlightConfirmation({ searched, journey, onClose }: Props) {
  const { navigate } = useStackNavigation<'InternationalNavigator'>();
  const { send } = useRequest(requests.ChooseFlight);

  async function onProceed() {
    const reply = await send(pricingBody(searched, journey));
    // Without a reply the dialog stays open, so the user can press Proceed again or cancel.
    if (!reply) return;
    // Closes before navigating, so that the dialog is not still open over the results when the
    // user comes back.
    onClose();
    // Renames the reply's country to allCountry, the name InternationalInfo uses, and picks out OB
    // and RB instead of spreading the whole reply into allInfo.
    const offered = { allCountry: recordsIn(reply.country), OB: reply.OB, RB: reply.RB };
    // In a spread the later parts win, so the offered lists and totals replace fields of the same
    // name from the search. The totals are computed from the pricing of the chosen journey.
    navigate('FlightSummary', {
      allInfo: {
        ...searched,
        ...offered,
        ...priceTotals([journey.pricing]),
        selectedData: journey,
      },
    });
  }

  return (
    <Dialog
      title="Flight Details"
      onClose={onClose}
      buttons={[
        { label: 'Cancel', onPress: onClose },
        { label: 'Proceed', onPress: onProceed },
      ]}
    >
      <Flights leg={journey.onward} />
      {journey.back ? (
        <>
          <Txt weight="bold" color="text12" center>
            RETURN
          </Txt>
          <Flights leg={journey.back} />
        </>
      ) : null}
    </Dialog>
  );
}

/**
 * Draws one Leg for each flight, so an onward trip with one stop shows two. The index can serve as
 * key because the list is never reordered while the dialog is open.
 */
const Flights = ({ leg }: { leg: Flight[] }) =>
  leg.map((flight, index) => (
    <Leg
      key={String(index)}
      from={legEnd(flight.Source, flight.DepartureTimeStamp)}
      to={legEnd(flight.Destination, flight.ArrivalTimeStamp)}
      between={<Picture name="oneway" tint={Colors.yellow1} />}
    />
  ));

/**
 * The whole allInfo goes on to the next screen, since booking needs the tokens and the journey as
 * well as what is shown here.
 */
export function FlightSummary({ allInfo }: { allInfo: InternationalInfo }) {
  const { navigate } = useStackNavigation<'InternationalNavigator'>();
  return (
    <FareSummary allInfo={allInfo} onProceed={() => navigate('PassengerDetails', { allInfo })}>
      <TripCard {...allInfo} />
    </FareSummary>
  );
}
