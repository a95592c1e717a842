import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { MovingView } from '@/platform/MovingView';

/** Slides its content up into place, from `y` below, when it is first shown. */
export function TranslateYAnimated({ y, children }: PropsWithChildren<{ y?: number }>) {
  return (
    <MovingView
      from={{ translateY: y || 150 }}
      look={{ translateY: 0 }}
      duration={500}
      style={styles.fill}
    >
      {children}
    </MovingView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
