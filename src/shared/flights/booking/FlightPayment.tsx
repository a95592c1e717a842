import { StyleSheet, View } from 'react-native';
import { Txt } from '@/components/basics/Txt';
import { DetailRows } from '@/components/lists/DetailRows';
import { toScreen } from '@/components/payment/afterPayment';
import { CheckoutWithCheckbox } from '@/components/payment/Checkout';
import { FeePanel } from '@/components/payment/FeePanel';
import { usePayment } from '@/components/payment/usePayment';
import { describePayment, sumAmounts } from '@/core/money';
import type { RouteName } from '@/core/navigation/routeTypes';
import { useUntypedNavigation } from '@/core/navigation/untypedNavigation';
import { successTitle } from './BookingSuccess';
import { type BookingConfig, type CompleteBooking, pesos } from './booking';
import { passengerAndCabinRows } from './FareSummary';
import { baggageTotal } from './passengerRecords';
import { useLeaveBooking } from './useLeaveBooking';

const expired = 'BOOKING SESSION HAS EXPIRED. PLEASE SEARCH AGAIN.';

const reviews = {
  FinalPassengerDetails: 'View Passenger Details >',
  FinalContactDetails: 'View Contact & Delivery Details >',
};

export function FlightPayment({
  config,
  allInfo,
}: {
  config: BookingConfig;
  allInfo: CompleteBooking;
}) {
  const { navigate } = useUntypedNavigation();
  const { goToLanding, handleBookingError } = useLeaveBooking(config.routes);
  const baggage = baggageTotal(allInfo.passengerDetails);
  const payment = usePayment({
    description: describePayment('Flight booking', sumAmounts(allInfo.total, baggage)),
    pay: ({ transpass }, { send }) => config.book(allInfo, transpass, send),
    onSuccess: (response) =>
      toScreen(
        // `config` has route names as plain strings, because their exact types would be circular.
        config.routes.success as RouteName,
        { response },
        { title: successTitle.join(' '), message: response.M },
      ),
    onError: (error) => handleBookingError(error, expired),
  });

  const above = (
    <>
      <config.Flights {...allInfo} />
      <View>
        <DetailRows rows={passengerAndCabinRows(allInfo)} />
        {Object.entries(reviews).map(([route, label]) => (
          <Txt
            key={route}
            role="link"
            weight="medium"
            color="blue1"
            style={styles.link}
            onPress={() => navigate(route, { allInfo })}
          >
            {label}
          </Txt>
        ))}
      </View>
    </>
  );

  return (
    <CheckoutWithCheckbox
      payment={payment}
      title="Booking Summary & Payment"
      label="Confirm Payment"
      leave={{ question: 'Are you sure you want to cancel?', onPress: goToLanding }}
      above={above}
    >
      <DetailRows
        title="Transaction Summary"
        rows={[
          ['Barefare', pesos(allInfo.barefare)],
          ['Total Baggage Price', pesos(baggage)],
        ]}
      />
      <FeePanel charge={allInfo.taxfee} total={sumAmounts(allInfo.total, baggage)} />
    </CheckoutWithCheckbox>
  );
}

const styles = StyleSheet.create({ link: { paddingVertical: 11 } });
