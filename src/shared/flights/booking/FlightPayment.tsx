import { StyleSheet, View } from 'react-native';
import { Txt } from '@/components/basics/Txt';
import { Rows } from '@/components/lists/Rows';
import { CheckoutWithCheckbox } from '@/components/payment/Checkout';
import { toScreen } from '@/components/payment/endings';
import { FeePanel } from '@/components/payment/FeePanel';
import { usePayment } from '@/components/payment/usePayment';
import { addMoney, priced } from '@/core/money';
import { useNavigator } from '@/core/navigation/byName';
import { hooray } from './BookingSuccess';
import { type BookingConfig, type Complete, pesos } from './booking';
import { partyRows } from './FareSummary';
import { baggageTotal } from './passengerRecords';
import { useReturn } from './useReturn';

const expired = 'BOOKING SESSION HAS EXPIRED. PLEASE SEARCH AGAIN.';

const reviews = {
  FinalPassengerDetails: 'View Passenger Details >',
  FinalContactDetails: 'View Contact & Delivery Details >',
};

export function FlightPayment({ config, allInfo }: { config: BookingConfig; allInfo: Complete }) {
  const { navigate } = useNavigator();
  const { toLanding, showOrSearch } = useReturn(config.routes);
  const baggage = baggageTotal(allInfo.passengerDetails);
  const payment = usePayment({
    description: priced('Flight booking', addMoney(allInfo.total, baggage)),
    pay: ({ transpass }, { send }) => config.book(allInfo, transpass, send),
    onSuccess: (response) =>
      toScreen(
        config.routes.success,
        { response },
        { title: hooray.join(' '), message: response.M },
      ),
    onError: (error) => showOrSearch(error, expired),
  });

  const above = (
    <>
      <config.Flights {...allInfo} />
      <View>
        <Rows rows={partyRows(allInfo)} />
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
      leave={{ question: 'Are you sure you want to cancel?', onPress: toLanding }}
      above={above}
    >
      <Rows
        title="Transaction Summary"
        rows={[
          ['Barefare', pesos(allInfo.barefare)],
          ['Total Baggage Price', pesos(baggage)],
        ]}
      />
      <FeePanel charge={allInfo.taxfee} total={addMoney(allInfo.total, baggage)} />
    </CheckoutWithCheckbox>
  );
}

const styles = StyleSheet.create({ link: { paddingVertical: 11 } });
