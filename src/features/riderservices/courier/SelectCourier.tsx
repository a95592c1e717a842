/*
 * Offers the courier from the quotation and passes the member's choice on to "RiderSummary". The
 * card appears only if the quotation has a positive price; otherwise a message takes its place.
 * The route isn't used here, but is handed on unchanged because the summary shows it and books
 * with it.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Button } from '@/components/basics/Button';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { Colors } from '@/core/colors';
import { isPositiveAmount, toFixedAmount } from '@/core/money';
import { useStackNavigation } from '@/core/navigation/hooks';
import { alert } from '@/platform/alert';
import type { CourierQuotationReply, Stops } from '../gateway';

type Props = Stops & { orderdetails: CourierQuotationReply };

export function SelectCourier({ orderdetails, pickupLocation, dropoffData }: Props) {
  const { navigate } = useStackNavigation<'RiderServicesNavigator'>();
  // Nothing is chosen at first, even though there is only one card, and a second press clears the
  // choice. The member therefore has to pick the courier deliberately before continuing.
  const [isChosen, setChosen] = useState(false);
  // Only this one entry of the reply is read. Each step down to the price is optional, so a reply
  // without a body, entry or order gives an undefined price and ends in the "No courier is
  // available" message.
  const item = orderdetails.body?.Lalamove;
  const price = item?.order?.payment_amount;

  function proceed() {
    // This also covers a route without a courier: no card is shown, so `isChosen` stays false and
    // "Continue" brings up the notice. Past this line `item` is known to exist, as "RiderSummary"
    // requires.
    if (!item || !isChosen) return alert('Notice', 'Please select couriers!');
    navigate('RiderSummary', { courier: 'Lalamove', item, pickupLocation, dropoffData });
  }

  return (
    <ScreenLayout title="Available couriers" footer={<Button label="Continue" onPress={proceed} />}>
      {isPositiveAmount(price) ? (
        <Pressable
          role="checkbox"
          aria-checked={isChosen}
          onPress={() => setChosen(!isChosen)}
          style={[styles.card, isChosen && styles.chosen]}
        >
          <Picture name="lalamove" width={80} height={44} />
          <Txt weight="medium" color="text12" style={styles.name}>
            Lalamove
          </Txt>
          <View style={[styles.price, isChosen && styles.chosenPrice]}>
            <Txt weight="semibold" color="text12">
              PHP {toFixedAmount(price)}
            </Txt>
          </View>
        </Pressable>
      ) : (
        <Txt color="text13" center>
          No courier is available for this route.
        </Txt>
      )}
    </ScreenLayout>
  );
}

/**
 * The chosen card's border is 1 wider and its padding 1 smaller: 2 + 13 equals 1 + 14. The content
 * thus stays in place when the card is pressed, and changing one of these numbers means changing
 * its partner.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 14,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: Colors.bg8,
  },
  chosen: {
    padding: 13,
    borderWidth: 2,
    borderColor: Colors.colorPrimary,
    backgroundColor: Colors.colorPrimary2,
  },
  name: { flex: 1 },
  price: {
    paddingVertical: 6,
    paddingHorizontal: 12,
    borderRadius: 16,
    backgroundColor: Colors.bg9,
  },
  chosenPrice: { backgroundColor: Colors.colorPrimary },
});
