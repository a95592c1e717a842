import { useDrawerProgress } from '@react-navigation/drawer';
import type { PropsWithChildren } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { interpolate, useAnimatedStyle } from 'react-native-reanimated';
import { isTransform, type Movement, type Shape } from './motionStyle';

export type DrawerMotionProps = PropsWithChildren<{
  /** What changes, each from its value with the drawer closed to the one with it open. */
  moves: Partial<Record<Movement | Shape, readonly [closed: number, open: number]>>;
  style?: StyleProp<ViewStyle>;
}>;

/** Something that moves with the side drawer, wherever the finger holds it. */
export function DrawerMotion({ moves, style, children }: DrawerMotionProps) {
  const progress = useDrawerProgress();
  const animated = Object.entries(moves).map(
    ([name, range]) => [name, [...range], isTransform(name)] as const,
  );
  const moved = useAnimatedStyle(() => {
    const shape: Record<string, number> = {};
    const transform: object[] = [];
    for (const [name, range, isMovement] of animated) {
      const value = interpolate(progress.get(), [0, 1], range, 'clamp');
      if (isMovement) transform.push({ [name]: value });
      else shape[name] = value;
    }
    return { ...shape, transform } as ViewStyle;
  });
  return <Animated.View style={[style, moved]}>{children}</Animated.View>;
}
