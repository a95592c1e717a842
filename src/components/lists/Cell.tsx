import { type Ref, useLayoutEffect, useRef } from 'react';
import { View, type ViewProps } from 'react-native';

type Props = ViewProps & { ref?: Ref<View> };

/**
 * One line of a list. Ignores layout events that arrive after the line was removed, because
 * `FlashList` would throw.
 */
export function Cell({ ref, onLayout, style, children }: Props) {
  const listener = useRef(onLayout);
  useLayoutEffect(() => {
    listener.current = onLayout;
    return () => {
      listener.current = undefined;
    };
  }, [onLayout]);
  return (
    <View ref={ref} style={style} onLayout={(event) => listener.current?.(event)}>
      {children}
    </View>
  );
}
