import { type ReactNode, useRef, useState } from 'react';
import {
  Animated,
  type GestureResponderEvent,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { DragCover } from '@/components/basics/DragCover';
import { Colors, Shadows } from '@/core/colors';
import { animateTo } from '@/platform/animateTo';

type Props = {
  /**
   * At rest, the panel shows 1/`heightDivisor` of the window's height; it rises by 1/`riseDivisor`.
   */
  heightDivisor: number;
  riseDivisor: number;
  onSettle?: (isRaised: boolean) => void;
  children: ReactNode;
};

/**
 * Follows the finger, and stays up if released 50 points or more above its rest position. The next
 * element on the screen covers the panel's lower part.
 */
export function DraggablePanel({ heightDivisor, riseDivisor, onSettle, children }: Props) {
  const { height } = useWindowDimensions();
  const [offset] = useState(() => new Animated.Value(0));
  const [isDragging, setDragging] = useState(false);
  const start = useRef({ finger: 0, offset: 0 });
  const travel = ({ nativeEvent }: GestureResponderEvent) =>
    nativeEvent.pageY - start.current.finger;

  function settle(isRaised: boolean) {
    const toValue = isRaised ? -height / riseDivisor : 0;
    start.current.offset = toValue;
    setDragging(false);
    animateTo(offset, toValue);
    onSettle?.(isRaised);
  }

  return (
    <View style={{ height: height / heightDivisor }}>
      <Animated.View
        onStartShouldSetResponderCapture={({ nativeEvent }) => {
          start.current.finger = nativeEvent.pageY;
          return false;
        }}
        onStartShouldSetResponder={() => true}
        onMoveShouldSetResponderCapture={(event) => Math.abs(travel(event)) > 5}
        onResponderGrant={() => setDragging(true)}
        onResponderMove={(event) => offset.setValue(start.current.offset + travel(event))}
        onResponderRelease={(event) => settle(start.current.offset + travel(event) <= -50)}
        onResponderTerminate={() => settle(start.current.offset < 0)}
        style={[styles.panel, { height, transform: [{ translateY: offset }] }]}
      >
        <Handle />
        {children}
        <DragCover isDragging={isDragging} />
      </Animated.View>
    </View>
  );
}

export const Handle = () => <View style={styles.handle} />;

const styles = StyleSheet.create({
  panel: {
    paddingHorizontal: 20,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: Colors.white,
    boxShadow: Shadows.floating,
    userSelect: 'none',
  },
  handle: {
    alignSelf: 'center',
    width: 44,
    height: 4,
    marginVertical: 8,
    borderRadius: 2,
    backgroundColor: Colors.bg15,
  },
});
