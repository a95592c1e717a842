import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/core/colors';

type Props = { percent: number; children?: ReactNode };

const size = 60;
const stroke = 6;

/** A ring that fills clockwise from the top, made of two half rings that rotate. */
export function ProgressRing({ percent, children }: Props) {
  const ring = { width: size, height: size, borderRadius: size / 2, borderWidth: stroke };
  const half = (side: 'left' | 'right') => {
    const share = Math.min(Math.max(percent - (side === 'left' ? 50 : 0), 0), 50);
    const angle = (side === 'left' ? 45 : -135) + share * 3.6;
    return (
      <View style={[styles.window, { width: size / 2, height: size, [side]: 0 }]}>
        <View style={[ring, styles.half, { [side]: 0, transform: [{ rotate: `${angle}deg` }] }]} />
      </View>
    );
  };
  return (
    <View
      accessibilityRole="progressbar"
      accessibilityValue={{ min: 0, max: 100, now: percent }}
      style={[ring, styles.ring]}
    >
      <View style={[styles.halves, { top: -stroke, left: -stroke, width: size, height: size }]}>
        {half('right')}
        {half('left')}
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  ring: { alignItems: 'center', justifyContent: 'center', borderColor: Colors.white1 },
  halves: { position: 'absolute' },
  window: { position: 'absolute', overflow: 'hidden' },
  half: {
    position: 'absolute',
    borderColor: Colors.transparent,
    borderTopColor: Colors.colorPrimary,
    borderRightColor: Colors.colorPrimary,
  },
});
