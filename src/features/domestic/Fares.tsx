import { useStack } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { figuresOf, returnOf } from '@/shared/flights/booking/booking';
import { FarePicker } from '@/shared/flights/booking/FarePicker';
import { FareSummary } from '@/shared/flights/booking/FareSummary';
import { useReturn } from '@/shared/flights/booking/useReturn';
import { config } from './bookingConfig';
import { FlightItem, SelectedFlightsCard } from './FlightCards';
import type { Chosen, DomesticFare, Found } from './records';
import { requests } from './requests';
import { pricingBody, returnsAfter } from './rules';

const pricingOf = (fare: DomesticFare) => fare.Pricing;

export function FlightResults({ onward, back, ...trip }: Found) {
  const { navigate } = useStack<'DomesticNavigator'>();
  return (
    <FarePicker
      trip={trip}
      fares={onward}
      pricingOf={pricingOf}
      card={(fare, choice) => <FlightItem fare={fare} way="OUTBOUND" {...choice} />}
      empty="No onward flight available"
      onBook={(selected) =>
        trip.flight_type === '2'
          ? navigate('FlightReturn', { ...trip, selected, back })
          : navigate('FlightSummary', { ...trip, selected })
      }
    />
  );
}

export function FlightReturn({ back, ...chosen }: Chosen & Pick<Found, 'back'>) {
  const { navigate } = useStack<'DomesticNavigator'>();
  return (
    <FarePicker
      trip={returnOf(chosen)}
      fares={returnsAfter(chosen.selected, back)}
      pricingOf={pricingOf}
      card={(fare, choice) => <FlightItem fare={fare} way="RETURN" {...choice} />}
      empty="No return flight available"
      onBook={(selectedReturn) => navigate('FlightSummary', { ...chosen, selectedReturn })}
    />
  );
}

const gone = 'FLIGHT IS NO LONGER AVAILABLE PLEASE SEARCH ANOTHER FLIGHT';

export function FlightSummary(chosen: Chosen) {
  const { navigate, isFocused } = useStack<'DomesticNavigator'>();
  const { showOrSearch } = useReturn(config.routes);
  const { attempt } = useRequest(requests.ChooseFlight);
  const figures = figuresOf([chosen.selected.Pricing, chosen.selectedReturn?.Pricing ?? {}]);
  const allInfo = { ...chosen, ...figures };

  async function onProceed() {
    const body = pricingBody(chosen);
    const { reply, error } = await attempt(body);
    if (error) showOrSearch(error, gone);
    if (!reply || !isFocused()) return;
    const { requestid, provider: providerDomestic } = body;
    navigate('PassengerDetails', {
      allInfo: { ...allInfo, requestid, providerDomestic, OB: reply.OB, RB: reply.RB },
    });
  }

  return (
    <FareSummary allInfo={allInfo} onProceed={onProceed}>
      <SelectedFlightsCard {...chosen} />
    </FareSummary>
  );
}
