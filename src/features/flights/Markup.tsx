import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Button, buttons } from '@/components/basics/Button';
import { Txt } from '@/components/basics/Txt';
import { useOnePress } from '@/components/basics/useOnePress';
import { Sheet } from '@/components/page/Sheet';
import { Colors } from '@/core/colors';
import { formatPhp } from '@/core/money';
import { useStack } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { MarkupEditor, MarkupNote } from '@/shared/flights/MarkupEditor';
import { flightRequests, markupTypes, type Reach, selectMarkup } from '@/shared/flights/requests';

/** Both markups; they show once both are known. */
export function FlightMarkup() {
  const { send } = useRequest(flightRequests.FetchMarkup);
  const { busy, press } = useOnePress();
  const [isKnown, setKnown] = useState(false);

  const refresh = () =>
    press('refresh', async () => {
      setKnown(false);
      const domestic = await send({ markup_type: markupTypes.domestic });
      if (domestic && (await send({ markup_type: markupTypes.international }))) setKnown(true);
    });

  const open = useEffectEvent(refresh);
  useEffect(() => void open(), []);

  return (
    <Sheet
      title="Markup"
      busy={!!busy}
      footer={<Button label="Refresh" isLoad={!!busy} onPress={refresh} />}
    >
      {isKnown ? (
        <>
          <Card reach="domestic" label="Domestic Flight" />
          <Card reach="international" label="International Flight" />
        </>
      ) : null}
    </Sheet>
  );
}

function Card({ reach, label }: { reach: Reach; label: string }) {
  const { navigate } = useStack<'FlightsNavigator'>();
  const amount = useSelector(selectMarkup(reach));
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
          {...buttons.light}
          label="Edit"
          height={44}
          fontSize={14}
          onPress={() => navigate('EditMarkup', { type: reach === 'domestic' })}
        />
      </View>
      <MarkupNote reach={reach} />
    </View>
  );
}

export const EditMarkup = ({ type: isDomestic = true }: { type?: boolean }) =>
  isDomestic ? (
    <MarkupEditor reach="domestic" noteEnd="." />
  ) : (
    <MarkupEditor reach="international" />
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
