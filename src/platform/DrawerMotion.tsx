import { useDrawerProgress } from '@react-navigation/drawer';
import type { PropsWithChildren } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { interpolate, useAnimatedStyle } from 'react-native-reanimated';
import { isTransform, type StyleName, type TransformName } from './motionStyle';

export type DrawerMotionProps = PropsWithChildren<{
  moves: Partial<Record<TransformName | StyleName, readonly [closed: number, open: number]>>;
  style?: StyleProp<ViewStyle>;
}>;

/** A view that moves with the side drawer; on phones, even while a finger drags it. */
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
