import { useRef, useState } from 'react';
import { Animated, type GestureResponderEvent } from 'react-native';
import { animateTo } from '@/platform/animateTo';

const headerHeight = 75;

/**
 * Lets a sheet be dragged between its high position, `top` points below the window's upper edge,
 * and its initial one, `range` points lower.
 */
export function useSheetDrag(range: number, top: number) {
  const [isHigh, setHigh] = useState(range <= 0);
  const [down] = useState(() => new Animated.Value(range > 0 ? 1 : 0));
  const startY = useRef(0);
  const [isDragging, setDragging] = useState(false);
  const settle = (high: boolean) => {
    setDragging(false);
    setHigh(high);
    animateTo(down, high ? 0 : 1);
  };
  const distanceOf = (event: GestureResponderEvent) => event.nativeEvent.pageY - startY.current;
  return {
    isHigh,
    isDragging,
    raise: () => isHigh || settle(true),
    transform: [{ translateY: down.interpolate({ inputRange: [0, 1], outputRange: [0, range] }) }],
    handlers: {
      onStartShouldSetResponderCapture: (event: GestureResponderEvent) => {
        startY.current = event.nativeEvent.pageY;
        return false;
      },
      // While the sheet is up, only a drag on its header moves it; any other scrolls the list.
      onMoveShouldSetResponderCapture: (event: GestureResponderEvent) =>
        range > 0 &&
        Math.abs(distanceOf(event)) > 5 &&
        (!isHigh || startY.current < top + headerHeight),
      onResponderMove: (event: GestureResponderEvent) =>
        down.setValue(Math.min(Math.max((isHigh ? 0 : 1) + distanceOf(event) / range, 0), 1)),
      onResponderGrant: () => setDragging(true),
      onResponderRelease: (event: GestureResponderEvent) => {
        const distance = distanceOf(event);
        settle(Math.abs(distance) > 40 ? distance < 0 : isHigh);
      },
      onResponderTerminate: () => settle(isHigh),
    },
  };
}
