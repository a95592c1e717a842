import { Animated, Platform } from 'react-native';
import { isReducedMotion } from './reducedMotion';

const how = { duration: 200, useNativeDriver: Platform.OS !== 'web' };

/** Animates a value, or sets it at once if the member prefers reduced motion. */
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
