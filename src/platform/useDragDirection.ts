import { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

/**
 * Properties for an animated scroll view: it tells when a dragging finger begins to move the
 * content up (`isDown`) or back down. Momentum tells nothing.
 */
export function useDragDirection(report: (isDown: boolean) => void) {
  const dragging = useSharedValue(false);
  const offset = useSharedValue(0);
  const last = useSharedValue<boolean | undefined>(undefined);
  const onScroll = useAnimatedScrollHandler({
    onBeginDrag: () => dragging.set(true),
    onEndDrag: () => dragging.set(false),
    onScroll({ contentOffset: { y } }) {
      const isDown = y > offset.get();
      const moved = y !== offset.get();
      offset.set(y);
      if (!dragging.get() || !moved || isDown === last.get()) return;
      last.set(isDown);
      scheduleOnRN(report, isDown);
    },
  });
  return { onScroll };
}
