import { Animated, Platform } from 'react-native';
import { isReducedMotion } from './reducedMotion';

const how = { duration: 200, useNativeDriver: Platform.OS !== 'web' };

/** Moves a value over a moment; it jumps where the member wants less motion. */
export function animateTo(
  value: Animated.Value,
  toValue: number,
  special: Partial<typeof how> = {},
) {
  const { duration, useNativeDriver } = { ...how, ...special };
  Animated.timing(value, {
    toValue,
    duration: isReducedMotion() ? 0 : duration,
    useNativeDriver,
  }).start();
}
