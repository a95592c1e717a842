import type { PropsWithChildren } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSelector } from 'react-redux';
import { selectHome } from './requests';

type Props = PropsWithChildren<{
  /** How far away it goes. */
  by: number;
  style?: StyleProp<ViewStyle>;
}>;

/** Makes room while the member reads down the list of services, and comes back on the way up. */
export function ScrolledAway({ by, style, children }: Props) {
  const translateY = useSelector(selectHome).isScrollDown ? by : 0;
  return (
    <Animated.View
      style={[
        style,
        {
          transform: [{ translateY }],
          transitionProperty: 'transform',
          transitionDuration: 500,
        },
      ]}
    >
      {children}
    </Animated.View>
  );
}
