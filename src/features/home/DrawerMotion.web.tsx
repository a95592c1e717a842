import { useDrawerStatus } from '@react-navigation/drawer';
import { View } from 'react-native';
import type { DrawerMotionProps } from './DrawerMotion';

/** The browser's drawer is open or closed, with nothing to hold in between: its style sheet slides. */
export function DrawerMotion({ moves, style, children }: DrawerMotionProps) {
  const end = useDrawerStatus() === 'open' ? 1 : 0;
  const { translateX, translateY, scale, scaleY, ...looks } = moves;
  const shifts = Object.entries({ translateX, translateY, scale, scaleY });
  const moved: object = {
    ...Object.fromEntries(Object.entries(looks).map(([name, range]) => [name, range[end]])),
    transform: shifts.flatMap(([name, range]) => (range ? [{ [name]: range[end] }] : [])),
    transition: 'transform 0.3s, opacity 0.3s, border-radius 0.3s',
  };
  return <View style={[style, moved]}>{children}</View>;
}
