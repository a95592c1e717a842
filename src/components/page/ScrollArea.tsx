import {
  createContext,
  type RefObject,
  useContext,
  useEffect,
  useEffectEvent,
  useRef,
  useState,
} from 'react';
import { ScrollView, type ScrollViewProps, useWindowDimensions, type View } from 'react-native';
import { isReducedMotion } from '@/platform/reducedMotion';

/** React Native's types lack `getInnerViewRef`. */
type Scroller = ScrollView & { getInnerViewRef(): View | null };

type ScrollAreaValue = { view: RefObject<Scroller | null>; scrollListeners: Set<() => void> };

const ScrollAreaContext = createContext<ScrollAreaValue | undefined>(undefined);

/** Its buttons work while the keyboard is open, and `useReveal` can scroll it. */
export function ScrollArea(props: ScrollViewProps) {
  const view = useRef<Scroller>(null);
  const [scrollListeners] = useState(() => new Set<() => void>());
  return (
    <ScrollAreaContext value={{ view, scrollListeners }}>
      <ScrollView
        ref={view}
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={100}
        onScroll={() => {
          for (const listener of scrollListeners) listener();
        }}
        {...props}
      />
    </ScrollAreaContext>
  );
}

const spaceAbove = 80;

/**
 * Scrolls to a view in the surrounding `ScrollArea`. On their own, phones only do this for text
 * fields.
 */
export function useReveal() {
  const area = useContext(ScrollAreaContext);
  return (target: View) => {
    const view = area?.view.current;
    const content = view?.getInnerViewRef();
    if (!content) return;
    // Measure synchronously: if several forms scroll to their errors, the last call must win.
    const top = target.getBoundingClientRect().top - content.getBoundingClientRect().top;
    view?.scrollTo({ y: Math.max(top - spaceAbove, 0), animated: !isReducedMotion() });
  };
}

const batchSize = 20;

/**
 * For a long list: draw only its first `count` rows. `count` grows when the member scrolls near
 * their end. Put `ref` and `onLayout` on the view around the rows.
 */
export function useIncrementalRows(all: readonly unknown[] = []) {
  const area = useContext(ScrollAreaContext);
  const { height } = useWindowDimensions();
  const ref = useRef<View>(null);
  const [drawn, setDrawn] = useState({ all, count: batchSize });
  const count = drawn.all === all ? drawn.count : batchSize;

  function addRowsIfNeeded() {
    const end = ref.current?.getBoundingClientRect().bottom ?? 0;
    if (count < all.length && end < 2 * height) setDrawn({ all, count: count + batchSize });
  }
  const onScroll = useEffectEvent(addRowsIfNeeded);
  useEffect(() => {
    const listener = () => onScroll();
    area?.scrollListeners.add(listener);
    return () => void area?.scrollListeners.delete(listener);
  }, [area?.scrollListeners]);

  return { count, ref, onLayout: addRowsIfNeeded };
}
