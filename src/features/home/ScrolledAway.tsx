import { type PropsWithChildren, useEffect } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSelector } from 'react-redux';
import { selectHome } from './requests';

type Props = PropsWithChildren<{
  /** How far away it goes. */
  by: number;
  style?: StyleProp<ViewStyle>;
}>;

/** Makes room while the member reads down the list of services, and comes back on the way up. */
export function ScrolledAway({ by, style, children }: Props) {
  const isAway = useSelector(selectHome).isScrollDown;
  const away = useSharedValue(0);
  useEffect(() => {
    away.set(withTiming(isAway ? 1 : 0, { duration: 500 }));
  }, [away, isAway]);
  const moved = useAnimatedStyle(() => ({ transform: [{ translateY: by * away.get() }] }));
  return <Animated.View style={[style, moved]}>{children}</Animated.View>;
}
