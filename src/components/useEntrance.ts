import { useEffect } from 'react';
import { useSharedValue, withTiming } from 'react-native-reanimated';

/** Runs from 0 to 1 once, when the component is first shown; at once where the member wants less motion. */
export function useEntrance(duration: number) {
  const progress = useSharedValue(0);
  useEffect(() => {
    progress.set(withTiming(1, { duration }));
  }, [progress, duration]);
  return progress;
}
