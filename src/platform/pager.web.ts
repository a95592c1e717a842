import { useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ViewStyle } from 'react-native';

type Event = NativeSyntheticEvent<NativeScrollEvent>;

/** Without a throttle, a scroll view reports only the start and the end of each movement. */
export function useScrollEnd(handler: (event: Event) => void) {
  const moving = useRef(false);
  return {
    onScroll(event: Event) {
      moving.current = !moving.current;
      if (!moving.current) handler(event);
    },
  };
}

export const pageSnapStyle = { scrollSnapAlign: 'start', scrollSnapStop: 'always' } as ViewStyle;
