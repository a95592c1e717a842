import { useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

/**
 * Properties for a scroll view: it tells when a dragging finger begins to move the content up
 * (`isDown`) or back down. Momentum tells nothing.
 */
export function useDragDirection(report: (isDown: boolean) => void) {
  const drag = useRef<{ isOn: boolean; offset: number; last?: boolean }>({
    isOn: false,
    offset: 0,
  });
  return {
    scrollEventThrottle: 16,
    onScrollBeginDrag: () => {
      drag.current.isOn = true;
    },
    onScrollEndDrag: () => {
      drag.current.isOn = false;
    },
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      const { y } = nativeEvent.contentOffset;
      const { isOn, offset, last } = drag.current;
      const isDown = y > offset;
      drag.current.offset = y;
      if (!isOn || y === offset || isDown === last) return;
      drag.current.last = isDown;
      report(isDown);
    },
  };
}
