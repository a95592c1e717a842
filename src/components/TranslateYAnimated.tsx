import type { PropsWithChildren } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useEntrance } from './useEntrance';

type Props = PropsWithChildren<{ y?: number; style?: StyleProp<ViewStyle> }>;

/** Slides its content up into place, from `y` below, when it is first shown. */
export function TranslateYAnimated({ y, style = styles.fill, children }: Props) {
  const shown = useEntrance(500);
  const slide = useAnimatedStyle(() => ({
    transform: [{ translateY: (y || 150) * (1 - shown.get()) }],
  }));
  return <Animated.View style={[style, slide]}>{children}</Animated.View>;
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
