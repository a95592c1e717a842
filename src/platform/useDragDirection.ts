import { useRef } from 'react';
import type { GestureResponderEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

/**
 * Properties for a scroll view: it tells whether a dragging finger moves the content up (`isDown`)
 * or back down, again with each step. Momentum tells nothing.
 */
export function useDragDirection(report: (isDown: boolean) => void) {
  const drag = useRef({ held: false, offset: 0 });
  const hold = (held: boolean) => {
    drag.current.held = held;
  };
  const touch = ({ nativeEvent }: GestureResponderEvent) => hold(nativeEvent.touches.length > 0);
  return {
    scrollEventThrottle: 16,
    // Browsers tell of fingers; the phone tells of drags, and of no finger once it scrolls.
    onTouchStart: touch,
    onTouchEnd: touch,
    onTouchCancel: touch,
    onScrollBeginDrag: () => hold(true),
    onScrollEndDrag: () => hold(false),
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      const { held, offset } = drag.current;
      const { y } = nativeEvent.contentOffset;
      drag.current.offset = y;
      if (held && y !== offset) report(y > offset);
    },
  };
}
