/*
 * Draws a sideways scrolling row and adds items in steps as the user nears the end of those drawn.
 * Layout, content size and scroll events all report to one function, which decides whether more
 * are needed.
 */
import { type ReactNode, useRef, useState } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

type Props<Item> = Pick<ScrollViewProps, 'style' | 'contentContainerStyle'> & {
  items: readonly Item[];
  draw: (item: Item, place: number) => ReactNode;
};

/** Number of items drawn at first, and added whenever the last one comes near. */
const step = 8;

export function HorizontalList<Item>({ items, draw, ...scrollViewProps }: Props<Item>) {
  const [count, setCount] = useState(step);
  const width = useRef({ view: 0, passed: 0, drawn: 0 });

  // With a view of 400 scrolled by 300, items are added while the drawn width is below 300 + 600 =
  // 900. Added items change the content size, which calls this again until enough are drawn.
  function measure(changes: Partial<typeof width.current>) {
    const { view, passed, drawn } = Object.assign(width.current, changes);
    if (drawn < passed + 1.5 * view) setCount((now) => (now < items.length ? now + step : now));
  }

  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={50}
      onLayout={({ nativeEvent }) => measure({ view: nativeEvent.layout.width })}
      onContentSizeChange={(drawn) => measure({ drawn })}
      onScroll={({ nativeEvent }) => measure({ passed: nativeEvent.contentOffset.x })}
      {...scrollViewProps}
    >
      {items.slice(0, count).map(draw)}
    </ScrollView>
  );
}
