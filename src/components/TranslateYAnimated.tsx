import type { PropsWithChildren } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { MovingView } from '@/platform/MovingView';

type Props = PropsWithChildren<{ y?: number; style?: StyleProp<ViewStyle> }>;

/** Slides its content up into place, from `y` below, when it is first shown. */
export function TranslateYAnimated({ y, style = styles.fill, children }: Props) {
  return (
    <MovingView
      from={{ translateY: y || 150 }}
      look={{ translateY: 0 }}
      duration={500}
      style={style}
    >
      {children}
    </MovingView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
