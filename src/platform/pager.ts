import type { ScrollViewProps, ViewStyle } from 'react-native';

type Pager = {
  props: ScrollViewProps;
  pageStyle: (page: number) => ViewStyle | undefined;
  /** Call it before scrolling to a page that may be further away. */
  prepareJump: () => void;
};

/**
 * Makes a horizontal scroll view turn its pages, one by each swipe. `onTurn` gets the page where a
 * movement has ended.
 */
export const usePager = (width: number, onTurn: (page: number) => void): Pager => ({
  props: {
    pagingEnabled: true,
    onMomentumScrollEnd: ({ nativeEvent }) =>
      onTurn(Math.round(nativeEvent.contentOffset.x / width)),
  },
  pageStyle: () => undefined,
  prepareJump() {},
});
