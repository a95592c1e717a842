import { createContext, type RefObject, useContext, useRef } from 'react';
import { ScrollView, type ScrollViewProps, type View } from 'react-native';
import { reducedMotion } from '@/platform/motion';

/** Its types leave the method out. */
type Scroller = ScrollView & { getInnerViewRef(): View | null };

const Area = createContext<RefObject<Scroller | null> | undefined>(undefined);

/** Scrolls a page or a dialog; its buttons work while the keyboard is open. */
export function ScrollArea(props: ScrollViewProps) {
  const view = useRef<Scroller>(null);
  return (
    <Area value={view}>
      <ScrollView ref={view} keyboardShouldPersistTaps="handled" {...props} />
    </Area>
  );
}

const spaceAbove = 80;

/** Brings a part of the area around into sight. The phone does so by itself only for typed fields. */
export function useReveal() {
  const area = useContext(Area);
  return (part: View) => {
    const view = area?.current;
    const content = view?.getInnerViewRef();
    if (!content) return;
    // At once: where several forms are checked, the last to ask has the say.
    const top = part.getBoundingClientRect().top - content.getBoundingClientRect().top;
    view?.scrollTo({ y: Math.max(top - spaceAbove, 0), animated: !reducedMotion() });
  };
}
