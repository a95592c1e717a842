import { useRef, useState } from 'react';
import { Animated, type GestureResponderEvent } from 'react-native';
import { glide } from '@/platform/glide';

/** A sheet that rests high or `range` points lower, where it starts, and follows the finger between the two. */
export function useSheetDrag(range: number) {
  const [isHigh, setHigh] = useState(range <= 0);
  const [down] = useState(() => new Animated.Value(range > 0 ? 1 : 0));
  const from = useRef(0);
  const dragging = useRef(false);
  const settle = (high: boolean) => {
    setHigh(high);
    glide(down, high ? 0 : 1);
  };
  const moved = (event: GestureResponderEvent) => event.nativeEvent.pageY - from.current;
  return {
    isHigh,
    /** Whether a press is only the end of a drag, which a mouse makes a click on the row under it. */
    isDragging: () => dragging.current,
    raise: () => isHigh || settle(true),
    transform: [{ translateY: down.interpolate({ inputRange: [0, 1], outputRange: [0, range] }) }],
    handlers: {
      onStartShouldSetResponderCapture: (event: GestureResponderEvent) => {
        from.current = event.nativeEvent.pageY;
        dragging.current = false;
        return false;
      },
      // At the high position the list scrolls, and only the head of the sheet pulls it down.
      onMoveShouldSetResponderCapture: (event: GestureResponderEvent) =>
        range > 0 && Math.abs(moved(event)) > 5 && (!isHigh || from.current < 175),
      onResponderMove: (event: GestureResponderEvent) =>
        down.setValue(Math.min(Math.max((isHigh ? 0 : 1) + moved(event) / range, 0), 1)),
      onResponderGrant: () => {
        dragging.current = true;
      },
      onResponderRelease: (event: GestureResponderEvent) => {
        const way = moved(event);
        setTimeout(() => {
          dragging.current = false;
        });
        settle(Math.abs(way) > 40 ? way < 0 : isHigh);
      },
      onResponderTerminate: () => settle(isHigh),
    },
  };
}
