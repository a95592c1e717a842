import { useRef } from 'react';
import type { GestureResponderEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

/** Browsers tell of fingers, not of drags. */
export function useDragDirection(report: (isDown: boolean) => void) {
  const drag = useRef({ fingers: 0, offset: 0, isDown: undefined as boolean | undefined });
  const count = (event: GestureResponderEvent) => {
    drag.current.fingers = event.nativeEvent.touches.length;
  };
  return {
    onTouchStart: count,
    onTouchEnd: count,
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      const { fingers, offset, isDown } = drag.current;
      const { y } = nativeEvent.contentOffset;
      drag.current.offset = y;
      if (fingers === 0 || y === offset || y > offset === isDown) return;
      drag.current.isDown = y > offset;
      report(y > offset);
    },
  };
}
