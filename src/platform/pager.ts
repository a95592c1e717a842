import { type RefObject, useRef } from 'react';
import type { ScrollView, ScrollViewProps, ViewStyle } from 'react-native';
import { isReducedMotion } from './reducedMotion';

type Pager = {
  ref: RefObject<ScrollView | null>;
  props: ScrollViewProps;
  pageStyle: (page: number) => ViewStyle | undefined;
  goToPage: (page: number) => void;
};

/**
 * Makes a horizontal scroll view turn its pages, one by each swipe. `onPageChange` gets the page
 * where a movement has ended.
 */
export function usePager(width: number, onPageChange: (page: number) => void): Pager {
  const ref = useRef<ScrollView>(null);
  return {
    ref,
    props: {
      pagingEnabled: true,
      onMomentumScrollEnd: ({ nativeEvent }) =>
        onPageChange(Math.round(nativeEvent.contentOffset.x / width)),
    },
    pageStyle: () => undefined,
    goToPage: (page) => ref.current?.scrollTo({ x: page * width, animated: !isReducedMotion() }),
  };
}
