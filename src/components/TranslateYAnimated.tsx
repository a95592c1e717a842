import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useEntrance } from './useEntrance';

/** Slides its content up into place, from `y` below, when it is first shown. */
export function TranslateYAnimated({ y, children }: PropsWithChildren<{ y?: number }>) {
  const shown = useEntrance(500);
  const slide = useAnimatedStyle(() => ({
    transform: [{ translateY: (y || 150) * (1 - shown.get()) }],
  }));
  return <Animated.View style={[styles.fill, slide]}>{children}</Animated.View>;
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
