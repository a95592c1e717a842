import { useDrawerStatus } from '@react-navigation/drawer';
import { Animated } from 'react-native';
import { useMotion } from '@/components/useMotion';
import type { DrawerMotionProps } from './DrawerMotion';

/** The browser's drawer tells only whether it is open, and takes this long to slide. */
export function DrawerMotion({ moves, style, children }: DrawerMotionProps) {
  const open = useMotion(useDrawerStatus() === 'open' ? 1 : 0, { duration: 300 });
  const look: Record<string, unknown> = {};
  const transform: object[] = [];
  for (const [name, [closed, opened]] of Object.entries(moves)) {
    if (/translate|scale/.test(name)) transform.push({ [name]: open(closed, opened) });
    else look[name] = open(closed, opened);
  }
  return <Animated.View style={[style, look, { transform } as object]}>{children}</Animated.View>;
}
