import type { NativeTouchEvent } from 'react-native';

/** The point between two fingers and their distance; for one finger, its position and 0. */
export function touchCentre([one, two = one]: NativeTouchEvent[]) {
  return {
    x: (one.pageX + two.pageX) / 2,
    y: (one.pageY + two.pageY) / 2,
    width: Math.hypot(one.pageX - two.pageX, one.pageY - two.pageY),
  };
}
