import type { ComponentType } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { useEntrance } from './useMotion';

/** The same screen or step, fading in when it is first shown. */
export function OpacityAnimated<Props extends object>(Step: ComponentType<Props>, duration = 500) {
  return function Fading(props: Props) {
    const shown = useEntrance(duration);
    return (
      <Animated.View style={[styles.fill, { opacity: shown(0, 1) }]}>
        <Step {...props} />
      </Animated.View>
    );
  };
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
