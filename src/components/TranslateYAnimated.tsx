import type { PropsWithChildren } from 'react';
import { Animated, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useEntrance } from './useMotion';

type Props = PropsWithChildren<{ y?: number; style?: StyleProp<ViewStyle> }>;

/** Slides its content up into place, from `y` below, when it is first shown. */
export function TranslateYAnimated({ y, style = styles.fill, children }: Props) {
  const shown = useEntrance(500);
  const slide = { transform: [{ translateY: shown(y || 150, 0) }] };
  return <Animated.View style={[style, slide]}>{children}</Animated.View>;
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
