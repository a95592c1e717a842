import { useDrawerProgress } from '@react-navigation/drawer';
import type { PropsWithChildren } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { interpolate, useAnimatedStyle } from 'react-native-reanimated';

type Movement = 'translateX' | 'translateY' | 'scale' | 'scaleY';
type Look = 'opacity' | 'borderRadius' | 'borderTopLeftRadius' | 'borderTopRightRadius';

export type DrawerMotionProps = PropsWithChildren<{
  /** What changes, each from its value with the drawer closed to the one with it open. */
  moves: Partial<Record<Movement | Look, readonly [closed: number, open: number]>>;
  style?: StyleProp<ViewStyle>;
}>;

const looks = ['opacity', 'borderRadius', 'borderTopLeftRadius', 'borderTopRightRadius'];

/** Something that moves with the side drawer, wherever the finger holds it. */
export function DrawerMotion({ moves, style, children }: DrawerMotionProps) {
  const progress = useDrawerProgress();
  const moved = useAnimatedStyle(() => {
    const look: Record<string, number> = {};
    const transform: object[] = [];
    for (const [name, range] of Object.entries(moves)) {
      const value = interpolate(progress.get(), [0, 1], [...range], 'clamp');
      if (looks.includes(name)) look[name] = value;
      else transform.push({ [name]: value });
    }
    return { ...look, transform } as ViewStyle;
  });
  return <Animated.View style={[style, moved]}>{children}</Animated.View>;
}
