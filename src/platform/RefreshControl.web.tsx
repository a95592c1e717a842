import { type PropsWithChildren, useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '@/core/colors';

type Props = PropsWithChildren<{
  refreshing: boolean;
  onRefresh: () => void;
  progressViewOffset?: number;
  /** The scroll view passes itself as the child, and its own style here. */
  style?: StyleProp<ViewStyle>;
}>;

const refreshDistance = 64;

/** Browsers have no pull to refresh inside a page, so this component follows the finger itself. */
export function RefreshControl({
  refreshing,
  onRefresh,
  progressViewOffset = 0,
  style,
  children,
}: Props) {
  const box = useRef<View>(null);
  const [pull, setPull] = useState(0);
  const reached = useRef(0);
  // A new render in the middle of a pull must not interrupt it.
  const refresh = useEffectEvent(() => onRefresh());

  useEffect(() => {
    const list = (box.current as unknown as HTMLElement).firstElementChild as HTMLElement;
    let start: number | undefined;
    const follow = (distance: number) => {
      reached.current = distance;
      setPull(distance);
    };
    const down = (event: TouchEvent) => {
      start = list.scrollTop <= 0 ? event.touches[0].clientY : undefined;
    };
    const move = (event: TouchEvent) => {
      if (start === undefined) return;
      const distance = Math.min((event.touches[0].clientY - start) / 2, refreshDistance * 1.25);
      if (distance <= 0 && reached.current === 0) start = undefined;
      // Keep the page from scrolling along, which would also slow down the touch events.
      else if (event.cancelable) event.preventDefault();
      if (start !== undefined) follow(Math.max(distance, 0));
    };
    const up = () => {
      if (reached.current >= refreshDistance) refresh();
      if (reached.current > 0) follow(0);
      start = undefined;
    };
    list.addEventListener('touchstart', down, { passive: true });
    list.addEventListener('touchmove', move, { passive: false });
    list.addEventListener('touchend', up);
    list.addEventListener('touchcancel', up);
    return () => {
      list.removeEventListener('touchstart', down);
      list.removeEventListener('touchmove', move);
      list.removeEventListener('touchend', up);
      list.removeEventListener('touchcancel', up);
    };
  }, []);

  const shown = refreshing ? refreshDistance : pull;
  return (
    <View ref={box} style={[style, styles.box]}>
      {children}
      <View
        style={[
          styles.spinner,
          { top: progressViewOffset - 48, transform: [{ translateY: shown }] },
          { opacity: Math.min(shown / refreshDistance, 1) },
          pull === 0 && styles.settling,
        ]}
      >
        {shown > 0 && (
          <ActivityIndicator
            animating={refreshing}
            hidesWhenStopped={false}
            color={Colors.colorPrimaryDark}
            accessibilityLabel="Refreshing"
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { overflow: 'hidden' },
  spinner: {
    position: 'absolute',
    alignSelf: 'center',
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: Colors.white,
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.2)',
    pointerEvents: 'none',
  },
  settling: { transition: 'transform 0.2s, opacity 0.2s' } as ViewStyle,
});
