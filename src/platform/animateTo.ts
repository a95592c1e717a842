import { Animated, Platform } from 'react-native';
import { isReducedMotion } from './reducedMotion';

const defaults = { duration: 200, useNativeDriver: Platform.OS !== 'web' };

export function animateTo(
  value: Animated.Value,
  toValue: number,
  options: Partial<typeof defaults> = {},
) {
  const { duration, useNativeDriver } = { ...defaults, ...options };
  Animated.timing(value, {
    toValue,
    duration: isReducedMotion() ? 0 : duration,
    useNativeDriver,
  }).start();
}
