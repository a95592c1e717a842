import type { PropsWithChildren } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { useEntrance } from './useMotion';

/** Slides its content up into place, from `y` below, when it is first shown. */
export function TranslateYAnimated({ y, children }: PropsWithChildren<{ y?: number }>) {
  const shown = useEntrance(500);
  const slide = { transform: [{ translateY: shown(y || 150, 0) }] };
  return <Animated.View style={[styles.fill, slide]}>{children}</Animated.View>;
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
