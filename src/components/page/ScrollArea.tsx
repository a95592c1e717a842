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

/** React Native's types lack this method. */
type Scroller = ScrollView & { getInnerViewRef(): View | null };

type Place = { view: RefObject<Scroller | null>; onMove: Set<() => void> };

const Area = createContext<Place | undefined>(undefined);

/** Scrolls a page or a dialog; its buttons work while the keyboard is open. */
export function ScrollArea(props: ScrollViewProps) {
  const view = useRef<Scroller>(null);
  const [onMove] = useState(() => new Set<() => void>());
  return (
    <Area value={{ view, onMove }}>
      <ScrollView
        ref={view}
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={100}
        onScroll={() => {
          for (const tell of onMove) tell();
        }}
        {...props}
      />
    </Area>
  );
}

const spaceAbove = 80;

/** Scrolls to a view within the surrounding `ScrollArea`. Phones do this only for text fields. */
export function useReveal() {
  const area = useContext(Area);
  return (part: View) => {
    const view = area?.view.current;
    const content = view?.getInnerViewRef();
    if (!content) return;
    // Measures at once: if several forms are validated, the last call must win.
    const top = part.getBoundingClientRect().top - content.getBoundingClientRect().top;
    view?.scrollTo({ y: Math.max(top - spaceAbove, 0), animated: !isReducedMotion() });
  };
}

const step = 20;

/**
 * Draws a long list within a page bit by bit: `count` rows, and more when their end comes near.
 * `ref` and `onLayout` belong to the view around the rows.
 */
export function useIncrementalRows(all: readonly unknown[] = []) {
  const area = useContext(Area);
  const { height } = useWindowDimensions();
  const ref = useRef<View>(null);
  const [drawn, setDrawn] = useState({ all, count: step });
  const count = drawn.all === all ? drawn.count : step;

  function reach() {
    const end = ref.current?.getBoundingClientRect().bottom ?? 0;
    if (count < all.length && end < 2 * height) setDrawn({ all, count: count + step });
  }
  const whenMoved = useEffectEvent(reach);
  useEffect(() => {
    const tell = () => whenMoved();
    area?.onMove.add(tell);
    return () => void area?.onMove.delete(tell);
  }, [area?.onMove]);

  return { count, ref, onLayout: reach };
}
