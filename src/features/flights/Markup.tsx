/*
 * Shows the member's markup for domestic and international flights and leads to the editor for
 * either. Refreshing sends one request per scope, on mount and again from the button. The cards
 * don't get their amounts from those replies but select them from the Redux store, so the screen
 * only tracks whether both requests succeeded.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Button, buttonVariants } from '@/components/basics/Button';
import { Txt } from '@/components/basics/Txt';
import { useOnePress } from '@/components/basics/useOnePress';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { Colors } from '@/core/colors';
import { formatPhp } from '@/core/money';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { MarkupEditor, MarkupNote } from '@/shared/flights/MarkupEditor';
import {
  type FlightScope,
  flightRequests,
  markupTypes,
  selectMarkup,
} from '@/shared/flights/requests';

export function FlightMarkup() {
  const { send } = useRequest(flightRequests.FetchMarkup);
  const { busy, press } = useOnePress();
  const [isLoaded, setLoaded] = useState(false);

  // Hides the cards first, so old amounts aren't shown during a refresh. The requests run in
  // sequence: if the domestic one brings no reply, the international one isn't sent, and the cards
  // stay hidden until a refresh gets both.
  const refresh = () =>
    press('refresh', async () => {
      setLoaded(false);
      const domestic = await send({ markup_type: markupTypes.domestic });
      if (domestic && (await send({ markup_type: markupTypes.international }))) setLoaded(true);
    });

  // Loads the amounts once on mount, through the same guarded press as the button, so the footer
  // shows the loading state too.
  const onMount = useEffectEvent(refresh);
  useEffect(() => void onMount(), []);

  return (
    <ScreenLayout
      title="Markup"
      busy={!!busy}
      footer={<Button label="Refresh" isLoad={!!busy} onPress={refresh} />}
    >
      {isLoaded ? (
        <>
          <Card scope="domestic" label="Domestic Flight" />
          <Card scope="international" label="International Flight" />
        </>
      ) : null}
    </ScreenLayout>
  );
}

function Card({ scope, label }: { scope: FlightScope; label: string }) {
  const { navigate } = useStackNavigation<'FlightsNavigator'>();
  // Subscribes to the store, so a changed amount shows up here without another refresh. Only
  // undefined becomes a dash below; a markup of 0 is a real amount and is formatted as money.
  const amount = useSelector(selectMarkup(scope));
  return (
    <View style={styles.block}>
      <View style={styles.card}>
        <View style={styles.amount}>
          <Txt size={13} color="text13">
            {label}
          </Txt>
          <Txt size={20} weight="semibold" color="text12">
            {amount === undefined ? '–' : formatPhp(amount)}
          </Txt>
        </View>
        <Button
          {...buttonVariants.light}
          label="Edit"
          height={44}
          fontSize={14}
          onPress={() => navigate('EditMarkup', { type: scope === 'domestic' })}
        />
      </View>
      <MarkupNote scope={scope} />
    </View>
  );
}

/**
 * The route parameter `type` is a boolean here, not a trip type: true means domestic and false
 * international. Opening the screen without it edits the domestic markup.
 */
export const EditMarkup = ({ type: isDomestic = true }: { type?: boolean }) =>
  isDomestic ? (
    <MarkupEditor scope="domestic" noteEnd="." />
  ) : (
    <MarkupEditor scope="international" />
  );

const styles = StyleSheet.create({
  block: { gap: 8 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: 16,
    borderWidth: 1.5,
    borderColor: Colors.border1,
    borderRadius: 16,
  },
  amount: { flex: 1 },
});
