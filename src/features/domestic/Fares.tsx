import { useStackNavigation } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { priceTotals, returnTrip } from '@/shared/flights/booking/booking';
import { FarePicker } from '@/shared/flights/booking/FarePicker';
import { FareSummary } from '@/shared/flights/booking/FareSummary';
import { useLeaveBooking } from '@/shared/flights/booking/useLeaveBooking';
import { config } from './bookingConfig';
import { FlightItem, SelectedFlightsCard } from './FlightCards';
import type { DomesticFare, FareResults, SelectedFares } from './records';
import { requests } from './requests';
import { pricingBody, returnFaresAfter } from './rules';

const pricingOf = (fare: DomesticFare) => fare.Pricing;

export function FlightResults({ onward, back, ...trip }: FareResults) {
  const { navigate } = useStackNavigation<'DomesticNavigator'>();
  return (
    <FarePicker
      trip={trip}
      fares={onward}
      pricingOf={pricingOf}
      card={(fare, choice) => <FlightItem fare={fare} direction="OUTBOUND" {...choice} />}
      empty="No onward flight available"
      onBook={(selected) =>
        trip.flight_type === '2'
          ? navigate('FlightReturn', { ...trip, selected, back })
          : navigate('FlightSummary', { ...trip, selected })
      }
    />
  );
}

export function FlightReturn({ back, ...chosen }: SelectedFares & Pick<FareResults, 'back'>) {
  const { navigate } = useStackNavigation<'DomesticNavigator'>();
  return (
    <FarePicker
      trip={returnTrip(chosen)}
      fares={returnFaresAfter(chosen.selected, back)}
      pricingOf={pricingOf}
      card={(fare, choice) => <FlightItem fare={fare} direction="RETURN" {...choice} />}
      empty="No return flight available"
      onBook={(selectedReturn) => navigate('FlightSummary', { ...chosen, selectedReturn })}
    />
  );
}

const unavailable = 'FLIGHT IS NO LONGER AVAILABLE PLEASE SEARCH ANOTHER FLIGHT';

export function FlightSummary(chosen: SelectedFares) {
  const { navigate, isFocused } = useStackNavigation<'DomesticNavigator'>();
  const { handleBookingError } = useLeaveBooking(config.routes);
  const { attempt } = useRequest(requests.ChooseFlight);
  const totals = priceTotals([chosen.selected.Pricing, chosen.selectedReturn?.Pricing ?? {}]);
  const allInfo = { ...chosen, ...totals };

  async function onProceed() {
    const body = pricingBody(chosen);
    const { reply, error } = await attempt(body);
    if (error) handleBookingError(error, unavailable);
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
