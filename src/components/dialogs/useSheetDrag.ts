import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, type GestureResponderEvent, Keyboard } from 'react-native';
import { animateTo } from '@/platform/animateTo';
import { isScreenReaderOn } from '@/platform/screenReader';

/**
 * Lets a sheet be dragged between its high position and its initial one, `range` points lower. With
 * no `range`, the sheet stays high.
 */
export function useSheetDrag(range: number, startsHigh = false) {
  const [isRaised, setRaised] = useState(startsHigh);
  const isHigh = isRaised || range <= 0;
  const [down] = useState(() => new Animated.Value(startsHigh ? 0 : 1));
  const startY = useRef(0);
  const [isDragging, setDragging] = useState(false);
  const settle = (high: boolean) => {
    // Above the keyboard, a low sheet would show little more than its header.
    if (!high) Keyboard.dismiss();
    setDragging(false);
    setRaised(high);
    animateTo(down, high ? 0 : 1);
  };
  const raise = () => isHigh || settle(true);
  // Screen readers skip the options below the window, and can't drag the sheet.
  const raiseAtStart = useEffectEvent(raise);
  useEffect(() => {
    isScreenReaderOn().then((isOn) => isOn && raiseAtStart());
  }, []);
  const distanceOf = (event: GestureResponderEvent) => event.nativeEvent.pageY - startY.current;
  const hasMoved = (event: GestureResponderEvent) => range > 0 && Math.abs(distanceOf(event)) > 5;
  const drag = {
    onResponderGrant: () => setDragging(true),
    onResponderMove: (event: GestureResponderEvent) =>
      down.setValue(Math.min(Math.max((isHigh ? 0 : 1) + distanceOf(event) / range, 0), 1)),
    onResponderRelease: (event: GestureResponderEvent) => {
      const distance = distanceOf(event);
      settle(Math.abs(distance) > 40 ? distance < 0 : isHigh);
    },
    onResponderTerminate: () => settle(isHigh),
  };
  return {
    isHigh,
    isDragging,
    raise,
    transform: [
      {
        translateY: down.interpolate({ inputRange: [0, 1], outputRange: [0, Math.max(range, 0)] }),
      },
    ],
    handlers: {
      ...drag,
      onStartShouldSetResponderCapture: (event: GestureResponderEvent) => {
        startY.current = event.nativeEvent.pageY;
        return false;
      },
      // While the sheet is up, only a drag on its header moves it; any other scrolls the list.
      onMoveShouldSetResponderCapture: (event: GestureResponderEvent) => !isHigh && hasMoved(event),
    },
    headerHandlers: {
      ...drag,
      // On phones, `Modal` keeps each touch that nothing inside it takes at its start.
      onStartShouldSetResponder: () => range > 0,
      // Takes over a drag that starts on the header's button.
      onMoveShouldSetResponderCapture: hasMoved,
    },
  };
}
