import type { ComponentType } from 'react';
import { StyleSheet } from 'react-native';
import { MovingView } from '@/platform/MovingView';

/** The same screen or step, fading in when it is first shown. */
export function OpacityAnimated<Props extends object>(Step: ComponentType<Props>, duration = 500) {
  return function Fading(props: Props) {
    return (
      <MovingView
        from={{ opacity: 0 }}
        look={{ opacity: 1 }}
        duration={duration}
        style={styles.fill}
      >
        <Step {...props} />
      </MovingView>
    );
  };
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
