import { useEffect, useState } from 'react';
import { Animated, Platform } from 'react-native';
import { reducedMotion } from '@/platform/motion';

type Options = {
  duration?: number;
  /** Where it starts when the component is first shown. */
  from?: number;
  /** Set where a size moves, which the phone cannot do beside its other work. */
  layout?: boolean;
};

/**
 * Follows `to`, which lies between 0 and 1, and gives a function that lays the way between two
 * values of a style: `opacity: shown(0, 1)`. Who wants less motion sees the end at once.
 */
export function useMotion(to: number, { duration = 300, from = to, layout }: Options = {}) {
  const [value] = useState(() => new Animated.Value(reducedMotion() ? to : from));
  useEffect(() => {
    Animated.timing(value, {
      toValue: to,
      duration: reducedMotion() ? 0 : duration,
      useNativeDriver: Platform.OS !== 'web' && !layout,
    }).start();
  }, [value, to, duration, layout]);

  return <Value extends number | string>(start: Value, end: Value) =>
    value.interpolate<Value>({ inputRange: [0, 1], outputRange: [start, end] as number[] });
}

/** Runs once, when the component is first shown. */
export const useEntrance = (duration: number) => useMotion(1, { duration, from: 0 });
