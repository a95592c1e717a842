import type { NativeScrollEvent, NativeSyntheticEvent, ViewStyle } from 'react-native';

type Event = NativeSyntheticEvent<NativeScrollEvent>;
type Listeners = {
  onScroll?: (event: Event) => void;
  onMomentumScrollEnd?: (event: Event) => void;
};

/** Props for a scroll view, to be notified when a swipe has ended. */
export const useScrollEnd = (handler: (event: Event) => void): Listeners => ({
  onMomentumScrollEnd: handler,
});

/** For each page of a scroll view with `pagingEnabled`: a swipe moves by one page. */
export const pageSnapStyle: ViewStyle = {};
