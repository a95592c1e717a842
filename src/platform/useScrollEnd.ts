import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

type Handler = (event: NativeSyntheticEvent<NativeScrollEvent>) => void;

/** Properties that let a scroll view tell when a swipe has come to rest. */
export const useScrollEnd = (
  handler: Handler,
): { onScroll?: Handler; onMomentumScrollEnd?: Handler } => ({
  onMomentumScrollEnd: handler,
});
