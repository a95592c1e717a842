/*
 * Draws a dashed line out of small views. The first render has no dashes, since the length is
 * unknown; onLayout then stores the size along the axis, and the next render fills it.
 */
import { useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Colors } from '@/core/colors';

type Props = {
  axis?: 'horizontal' | 'vertical';
  dashLength?: number;
  dashGap?: number;
  dashThickness?: number;
  dashColor?: string;
  style?: StyleProp<ViewStyle>;
};

export function DashedLine({
  axis = 'horizontal',
  dashLength = 4,
  dashGap = 2,
  dashThickness = 1,
  dashColor = Colors.border4,
  style,
}: Props) {
  const [length, setLength] = useState(0);
  const isRow = axis === 'horizontal';
  // Rounded up so that the dashes reach the end, where the hidden overflow cuts the last one: a
  // length of 99 with 4 + 2 gives 17 dashes, which take 100.
  const count = Math.ceil(length / (dashGap + dashLength));
  const dash = {
    width: isRow ? dashLength : dashThickness,
    height: isRow ? dashThickness : dashLength,
    backgroundColor: dashColor,
  };
  return (
    <View
      aria-hidden
      onLayout={({ nativeEvent: { layout } }) => setLength(isRow ? layout.width : layout.height)}
      style={[
        { overflow: 'hidden' },
        style,
        { flexDirection: isRow ? 'row' : 'column', gap: dashGap },
      ]}
    >
      {Array.from({ length: count }, (_, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: dashes are all alike
        <View key={place} style={dash} />
      ))}
    </View>
  );
}
