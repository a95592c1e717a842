import { type Ref, useLayoutEffect, useRef } from 'react';
import { View, type ViewProps } from 'react-native';

type Props = ViewProps & { ref?: Ref<View> };

/** Holds one line of a list. A size is told late, and the list throws if it has lost that line meanwhile. */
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
