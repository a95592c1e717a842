/*
 * Shows the chosen flights with their current price and hands them on to the passenger form. The
 * price is requested on mount, and the screen stays busy until that attempt ends. The repricing
 * kept in state feeds both the displayed total and the next screen, and "Book" asks again if there
 * is none yet. Each journey also gets a button that fetches its fare rules on demand and opens
 * them in a dialog.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { Button, buttonVariants } from '@/components/basics/Button';
import { useOnePress } from '@/components/basics/useOnePress';
import { Dialog } from '@/components/dialogs/Dialog';
import { InputField } from '@/components/form/InputField';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { WebPage } from '@/components/page/WebPage';
import { formatPhp, sumAmounts } from '@/core/money';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { alert } from '@/platform/alert';
import { Journeys } from './Itinerary';
import type { FlightJourney, Repricing, SelectedFlights } from './records';
import { requests } from './requests';
import { chosenFare, passengerBreakdown, priceNotice, repricedFare, serviceFee } from './rules';
import { useRepricing } from './useRepricing';

export function BookingSummary(chosen: SelectedFlights) {
  const { onwardFlight, returnFlight, searchDetails, rates } = chosen;
  const { navigate } = useStackNavigation<'FlightsNavigator'>();
  // A missing journey, or one without a key, adds nothing here. A lone onward flight gives one
  // key, and a separately chosen return adds a second after it.
  const flightKeys = [onwardFlight, returnFlight].flatMap((journey) => journey?.key ?? []);
  const { reprice } = useRepricing(flightKeys);
  const [repricing, setRepricing] = useState<Repricing>();
  const [isLoading, setLoading] = useState(true);
  const { busy, press } = useOnePress();
  // The fare chosen in the results stands in until a repriced one exists. With a chosen fare of
  // 5000, a repriced fare of 5400 and a fee of 100, the total moves from 5100 to 5500.
  const total = sumAmounts(repricedFare(repricing) ?? chosenFare(chosen), serviceFee(rates));

  // Returns the price as well as storing it, because a caller awaiting this function can't see the
  // new state in its own render. Loading ends even when no price came back, so the screen then
  // opens with the chosen fare.
  async function loadPrice() {
    const fresh = await reprice();
    const notice = fresh && priceNotice(fresh, chosenFare(chosen));
    if (notice) alert('Notice', notice);
    setRepricing(fresh);
    setLoading(false);
    return fresh;
  }

  // The effect runs on mount only, and `void` drops the promise, since an effect may return
  // nothing but a cleanup function.
  const onMount = useEffectEvent(loadPrice);
  useEffect(() => void onMount(), []);

  const book = () =>
    press('book', async () => {
      // A price already held is reused without a second request. If the retry brings none either,
      // the member stays on this screen, as the next one needs the repricing.
      const repricingResponse = repricing ?? (await loadPrice());
      if (repricingResponse)
        navigate('PassengerInfo', { ...chosen, repricingResponse, flightKeys });
    });

  if (isLoading) return <ScreenLayout busy />;
  return (
    <ScreenLayout
      title="Flight Details"
      footer={<Button label="Book" isLoad={!!busy} onPress={book} />}
    >
      <Journeys {...chosen} isTitled={chosen.type !== '1'} below={FareRules} />
      <InputField
        label="Passenger"
        value={searchDetails.totalPassenger}
        side={passengerBreakdown(searchDetails)}
      />
      <InputField label="Total Fee" value={formatPhp(total)} />
    </ScreenLayout>
  );
}

function FareRules({ journey: { key } }: { journey: FlightJourney }) {
  const { send, busy } = useRequest(requests.FareRules);
  // Doubles as the open state of the dialog: closing it clears the text, so the next press fetches
  // the rules again.
  const [rules, setRules] = useState<string>();
  const { height } = useWindowDimensions();

  async function show() {
    const reply = await send({ data: { key } });
    // `||` also replaces an empty text, which would otherwise leave the dialog closed without a
    // word. With no reply the state is untouched and no dialog opens.
    if (reply) setRules(reply.data.fareRules?.[0]?.rules || 'No fare rules available.');
  }

  return (
    <>
      <Button
        {...buttonVariants.light}
        label="View Fare Rules"
        height={44}
        fontSize={14}
        isLoad={busy}
        onPress={show}
      />
      {rules ? (
        <Dialog title="Fare Rules" onClose={() => setRules(undefined)}>
          <View style={{ height: height / 2 }}>
            {/* The fare rules are shown without scripts, so unfold what a script would unfold. */}
            <WebPage html={rules.replaceAll('display:none', 'display:block')} scale={0.6} />
          </View>
        </Dialog>
      ) : null}
    </>
  );
}
