import { Children, type PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

type Props = PropsWithChildren<{
  gap?: number;
  /** Equal widths, as for two buttons side by side. */
  even?: boolean;
  /** The first at the left edge, the last at the right. */
  spread?: boolean;
}>;

/** Things side by side. */
export function Row({ gap = 12, even, spread, children }: Props) {
  return (
    <View style={[styles.row, { gap }, spread && styles.spread]}>
      {even
        ? Children.map(children, (child) => child && <View style={styles.equal}>{child}</View>)
        : children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  spread: { justifyContent: 'space-between' },
  equal: { flex: 1 },
});
