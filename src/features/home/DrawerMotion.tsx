import { useDrawerProgress } from '@react-navigation/drawer';
import type { PropsWithChildren } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { interpolate, useAnimatedStyle } from 'react-native-reanimated';

type Look = 'opacity' | 'borderRadius' | 'borderTopLeftRadius' | 'borderTopRightRadius';
type Shift = 'translateX' | 'translateY' | 'scale' | 'scaleY';

export type DrawerMotionProps = PropsWithChildren<{
  /** What changes, each from its value with the drawer closed to the one with it open. */
  moves: Partial<Record<Look | Shift, readonly [closed: number, open: number]>>;
  style?: StyleProp<ViewStyle>;
}>;

const shifts = ['translateX', 'translateY', 'scale', 'scaleY'];

/** Something that moves with the side drawer, wherever the finger holds it. */
export function DrawerMotion({ moves, style, children }: DrawerMotionProps) {
  const progress = useDrawerProgress();
  const moved = useAnimatedStyle(() => {
    const look: Record<string, number> = {};
    const transform: object[] = [];
    for (const [name, range] of Object.entries(moves)) {
      const value = interpolate(progress.get(), [0, 1], [...range], 'clamp');
      if (shifts.includes(name)) transform.push({ [name]: value });
      else look[name] = value;
    }
    return { ...look, transform } as ViewStyle;
  });
  return <Animated.View style={[style, moved]}>{children}</Animated.View>;
}
