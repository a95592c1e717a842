import type { NativeTouchEvent } from 'react-native';

/** The centre between one or two fingers on the screen, and the distance between them. */
export function touchCentre([one, two = one]: NativeTouchEvent[]) {
  return {
    x: (one.pageX + two.pageX) / 2,
    y: (one.pageY + two.pageY) / 2,
    width: Math.hypot(one.pageX - two.pageX, one.pageY - two.pageY),
  };
}
