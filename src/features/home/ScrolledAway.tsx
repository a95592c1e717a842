import type { PropsWithChildren } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';
import { useSelector } from 'react-redux';
import { useMotion } from '@/components/useMotion';
import { selectHome } from './requests';

type Props = PropsWithChildren<{
  /** How far away it goes. */
  by: number;
  style?: StyleProp<ViewStyle>;
}>;

/** Makes room while the member reads down the list of services, and comes back on the way up. */
export function ScrolledAway({ by, style, children }: Props) {
  const isAway = useSelector(selectHome).isScrollDown;
  const away = useMotion(isAway ? 1 : 0, { duration: 500 });
  const moved = { transform: [{ translateY: away(0, by) }] };
  return <Animated.View style={[style, moved]}>{children}</Animated.View>;
}
