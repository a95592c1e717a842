import type { ComponentType } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useEntrance } from './useEntrance';

/** The same screen or step, fading in when it is first shown. */
export function OpacityAnimated<Props extends object>(Step: ComponentType<Props>, duration = 500) {
  return function Fading(props: Props) {
    const shown = useEntrance(duration);
    const fade = useAnimatedStyle(() => ({ opacity: shown.get() }));
    return (
      <Animated.View style={[styles.fill, fade]}>
        <Step {...props} />
      </Animated.View>
    );
  };
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
