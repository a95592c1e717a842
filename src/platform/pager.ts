import type { NativeScrollEvent, NativeSyntheticEvent, ViewStyle } from 'react-native';

type Event = NativeSyntheticEvent<NativeScrollEvent>;
type Listeners = {
  onScroll?: (event: Event) => void;
  onMomentumScrollEnd?: (event: Event) => void;
};

/** Properties that let a scroll view tell when a swipe has come to rest. */
export const useScrollEnd = (handler: (event: Event) => void): Listeners => ({
  onMomentumScrollEnd: handler,
});

/** For each page of a scroll view with `pagingEnabled`: one swipe, one page. */
export const pageStop: ViewStyle = {};
