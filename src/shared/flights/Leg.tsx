/*
 * Draws one leg of a flight as a row: the start on the left, an airplane or the caller's own
 * content in the middle, and the destination on the right. Both ends use the same `Side`, mirrored
 * for the destination.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { Colors } from '@/core/colors';

/** `code` is the airport's code, such as "MNL". */
type End = { above?: ReactNode; code?: string; below?: string };

type Props = {
  from: End;
  to: End;
  /** Replaces the airplane between the two ends. */
  between?: ReactNode;
};

/**
 * The start alone decides the height of the middle part: with something above its code, the middle
 * moves down to stay level with the codes. Give both ends an `above` or neither, so that their
 * codes line up too.
 */
export function Leg({ from, to, between }: Props) {
  return (
    <View style={styles.leg}>
      <Side {...from} />
      <View style={[styles.between, from.above ? styles.lower : null]}>
        {between ?? <AirplaneLine />}
      </View>
      <Side {...to} isRight />
    </View>
  );
}

/**
 * A plain string above the code gets the standard text style; any other node is shown as it is and
 * must bring its own style.
 */
function Side({ above, code, below, isRight }: End & { isRight?: boolean }) {
  return (
    <View style={[styles.side, isRight && styles.right]}>
      {typeof above === 'string' ? (
        <Txt size={13} weight="medium">
          {above}
        </Txt>
      ) : (
        above
      )}
      <Txt size={20} weight="semibold" color="text12">
        {code}
      </Txt>
      {below ? (
        <Txt size={11} color="text13" style={isRight && styles.rightText}>
          {below}
        </Txt>
      ) : null}
    </View>
  );
}

export const Airplane = () => <Picture name="airplane" size={22} tint={Colors.yellow1} />;

const AirplaneLine = () => (
  <>
    <View style={styles.dot} />
    <Picture name="connecting_lines_left" width={13} height={8} />
    <Airplane />
    <Picture name="connecting_lines_left" width={13} height={8} />
    <View style={styles.dot} />
  </>
);

/**
 * `leg` gives both sides the same flexible width, so the middle stays centred however long the
 * texts are.
 */
const styles = StyleSheet.create({
  leg: { flexDirection: 'row', gap: 8 },
  side: { flex: 1, minWidth: 0, alignItems: 'flex-start' },
  right: { alignItems: 'flex-end' },
  rightText: { textAlign: 'right' },
  between: { flexDirection: 'row', alignItems: 'center', gap: 2, height: 29 },
  lower: { marginTop: 19 },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: Colors.yellow1 },
});
