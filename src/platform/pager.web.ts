import { useRef, useState } from 'react';
import type { GestureResponderEvent, ScrollView, ScrollViewProps, ViewStyle } from 'react-native';
import { isReducedMotion } from './reducedMotion';

const snapping = { scrollSnapType: 'x mandatory' } as ViewStyle;

export function usePager(width: number, onPageChange: (page: number) => void) {
  const ref = useRef<ScrollView>(null);
  const isTouched = useRef(false);
  const isMoving = useRef(false);
  const lastPage = useRef(0);
  /**
   * The page of a pressed tab. If an earlier swipe ends on another page, the view scrolls on to
   * this one.
   */
  const target = useRef<number>(undefined);
  const [swipedFrom, setSwipedFrom] = useState<number>();

  const scrollTo = (page: number) =>
    ref.current?.scrollTo({ x: page * width, animated: !isReducedMotion() });

  function goToPage(page: number) {
    if (isMoving.current || page !== lastPage.current) target.current = page;
    setSwipedFrom(undefined);
    scrollTo(page);
  }
  function endMovement(page: number) {
    if (!isTouched.current) setSwipedFrom(undefined);
    lastPage.current = page;
    const finalPage = target.current ?? page;
    target.current = undefined;
    if (finalPage === page) onPageChange(page);
    else scrollTo(finalPage);
  }
  const release = () => {
    isTouched.current = false;
  };
  const props: ScrollViewProps = {
    style: snapping,
    onTouchStart({ currentTarget }: GestureResponderEvent) {
      isTouched.current = true;
      target.current = undefined;
      setSwipedFrom(Math.round((currentTarget as unknown as Element).scrollLeft / width));
    },
    onTouchEnd: release,
    onTouchCancel: release,
    // Don't set `scrollEventThrottle`: this must be called only at the start and the end of each
    // movement.
    onScroll({ nativeEvent }) {
      isMoving.current = !isMoving.current;
      if (!isMoving.current) endMovement(Math.round(nativeEvent.contentOffset.x / width));
    },
  };
  // Chromium ignores `scrollSnapStop` if a fast swipe passes the next page within one frame. So a
  // swipe can stop only at the page where it began or one beside it.
  const isInReach = (page: number) => swipedFrom === undefined || Math.abs(page - swipedFrom) <= 1;
  const pageStyle = (page: number) =>
    ({
      scrollSnapAlign: isInReach(page) ? 'start' : 'none',
      scrollSnapStop: 'always',
    }) as ViewStyle;
  return { ref, props, pageStyle, goToPage };
}
