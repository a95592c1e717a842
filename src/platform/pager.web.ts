import { useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ViewStyle } from 'react-native';

type Event = NativeSyntheticEvent<NativeScrollEvent>;

/** A scroll view without a throttle tells the beginning of each movement and its end. */
export function useScrollEnd(handler: (event: Event) => void) {
  const moving = useRef(false);
  return {
    onScroll(event: Event) {
      moving.current = !moving.current;
      if (!moving.current) handler(event);
    },
  };
}

export const pageStop = { scrollSnapAlign: 'start', scrollSnapStop: 'always' } as ViewStyle;
