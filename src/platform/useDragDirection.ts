import { useRef } from 'react';
import type { GestureResponderEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

/**
 * Props for a scroll view that report, at each step of a drag, whether the member scrolls down
 * (`isDown`) or up. Scrolling by momentum is not reported.
 */
export function useDragDirection(report: (isDown: boolean) => void) {
  const drag = useRef({ isDragging: false, offset: 0 });
  const setDragging = (isDragging: boolean) => {
    drag.current.isDragging = isDragging;
  };
  const touch = ({ nativeEvent }: GestureResponderEvent) =>
    setDragging(nativeEvent.touches.length > 0);
  return {
    scrollEventThrottle: 16,
    // Browsers report only touches. Phones report drags, but no touches once the view scrolls.
    onTouchStart: touch,
    onTouchEnd: touch,
    onTouchCancel: touch,
    onScrollBeginDrag: () => setDragging(true),
    onScrollEndDrag: () => setDragging(false),
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      const { isDragging, offset } = drag.current;
      const { y } = nativeEvent.contentOffset;
      drag.current.offset = y;
      if (isDragging && y !== offset) report(y > offset);
    },
  };
}
