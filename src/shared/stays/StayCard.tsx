/*
 * Supplies the bordered frame of a list entry and the caption that goes inside it. `StayCard`
 * wraps whatever children it gets and adds the shared selection style when `selected` is set.
 * `Caption` is pressable only if it gets a handler, so a press on the rest of the card does
 * nothing by itself.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { Txt } from '@/components/basics/Txt';
import { PressableItem, selectedStyle } from '@/components/lists/PressableItem';
import { Colors } from '@/core/colors';

/** The frame of a home, a hotel, a room, a guest or a booking in a list. */
export const StayCard = ({ selected, children }: PropsWithChildren<{ selected?: boolean }>) => (
  <View style={[styles.card, selected && selectedStyle]}>{children}</View>
);

type Props = { name?: string; detail?: string; price?: string; onPress?: () => void };

/** The texts below a `PictureBlock`. */
export function Caption({ name, detail, price, onPress }: Props) {
  // Built once so that the plain and the pressable caption cannot drift apart.
  const texts = (
    <>
      <Txt size="lead" weight="semibold" color="text12">
        {name}
      </Txt>
      <View style={styles.line}>
        {detail ? (
          <Txt size="small" color="text9" style={styles.detail}>
            {detail}
          </Txt>
        ) : null}
        {price ? (
          <Txt weight="semibold" color="text12">
            {price}
          </Txt>
        ) : null}
      </View>
    </>
  );
  if (!onPress) return <View style={styles.caption}>{texts}</View>;
  return (
    <PressableItem onPress={onPress} style={styles.caption}>
      {texts}
    </PressableItem>
  );
}

/**
 * `detail` takes all the spare width and so pushes the price to the right edge; without a detail
 * the price starts at the left.
 */
const styles = StyleSheet.create({
  card: {
    gap: 10,
    marginBottom: 16,
    padding: 10,
    borderWidth: 1.5,
    borderColor: Colors.border1,
    borderRadius: 24,
  },
  caption: { gap: 2, paddingHorizontal: 4, paddingBottom: 4 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  detail: { flex: 1 },
});
