import { type RefObject, useRef } from 'react';
import type { ScrollView, ScrollViewProps, ViewStyle } from 'react-native';
import { isReducedMotion } from './reducedMotion';

type Pager = {
  ref: RefObject<ScrollView | null>;
  props: ScrollViewProps;
  pageStyle: (page: number) => ViewStyle | undefined;
  turnTo: (page: number) => void;
};

/**
 * Makes a horizontal scroll view turn its pages, one by each swipe. `onTurn` gets the page where a
 * movement has ended.
 */
export function usePager(width: number, onTurn: (page: number) => void): Pager {
  const ref = useRef<ScrollView>(null);
  return {
    ref,
    props: {
      pagingEnabled: true,
      onMomentumScrollEnd: ({ nativeEvent }) =>
        onTurn(Math.round(nativeEvent.contentOffset.x / width)),
    },
    pageStyle: () => undefined,
    turnTo: (page) => ref.current?.scrollTo({ x: page * width, animated: !isReducedMotion() }),
  };
}
