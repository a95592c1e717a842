import { useRef, useState } from 'react';
import { flushSync } from 'react-dom';
import type { GestureResponderEvent, ScrollViewProps, ViewStyle } from 'react-native';

const snapping = { scrollSnapType: 'x mandatory' } as ViewStyle;

export function usePager(width: number, onTurn: (page: number) => void) {
  const isTouched = useRef(false);
  const isMoving = useRef(false);
  const [swipedFrom, setSwipedFrom] = useState<number>();

  function endSwipe() {
    if (!isTouched.current && !isMoving.current) setSwipedFrom(undefined);
  }
  function release() {
    isTouched.current = false;
    endSwipe();
  }
  const props: ScrollViewProps = {
    style: snapping,
    onTouchStart({ currentTarget }: GestureResponderEvent) {
      isTouched.current = true;
      setSwipedFrom(Math.round((currentTarget as unknown as Element).scrollLeft / width));
    },
    onTouchEnd: release,
    onTouchCancel: release,
    // Without a throttle, a scroll view reports only the start and the end of each movement.
    onScroll({ nativeEvent }) {
      isMoving.current = !isMoving.current;
      if (isMoving.current) return;
      endSwipe();
      onTurn(Math.round(nativeEvent.contentOffset.x / width));
    },
  };
  // Chromium ignores `scrollSnapStop` if a fast swipe passes the next page within one frame. So a
  // swipe finds only the pages beside the one where it began.
  const isInReach = (page: number) => swipedFrom === undefined || Math.abs(page - swipedFrom) <= 1;
  const pageStyle = (page: number) =>
    ({
      scrollSnapAlign: isInReach(page) ? 'start' : 'none',
      scrollSnapStop: 'always',
    }) as ViewStyle;
  const prepareJump = () => flushSync(() => setSwipedFrom(undefined));
  return { props, pageStyle, prepareJump };
}
