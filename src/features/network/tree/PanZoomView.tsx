/*
 * Lets its content be dragged with one finger, pinched with two and zoomed with a mouse wheel. The
 * start of a touch is recorded, each move is turned into a target position relative to that start,
 * and `show` limits the target and writes it to animated values. Positions and sizes live in refs,
 * so that a moving finger does not cause a render each time. Only `isMoving` renders anew, to
 * switch the `DragCover`.
 */
import { type ReactNode, useRef, useState } from 'react';
import {
  Animated,
  type GestureResponderEvent,
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { DragCover } from '@/components/basics/DragCover';
import { touchCentre } from '@/components/basics/touchCentre';
import { browserProps, dragAreaStyle } from '@/platform/browserProps';

/**
 * The offsets are counted from the resting place, where the content is centred at the top of the
 * viewport.
 */
type Position = { scale: number; x: number; y: number };

const clamp = (min: number, value: number, max: number) => Math.min(Math.max(value, min), max);

function usePanZoom() {
  // The initialisers run once, so every render uses the same animated values.
  const [scale] = useState(() => new Animated.Value(1));
  const [offset] = useState(() => new Animated.ValueXY());
  const [isMoving, setMoving] = useState(false);
  // The same numbers as in the animated values, kept here because they can be read at once.
  const position = useRef<Position>({ scale: 1, x: 0, y: 0 });
  // The touch at the start of the gesture, with the content's position `at` that moment. A `width`
  // above 0 counts as a pinch.
  const start = useRef({ x: 0, y: 0, width: 0, at: { scale: 1, x: 0, y: 0 } });
  // Layout sizes ignore transforms, so the content's size is the one at scale 1.
  const sizes = useRef({ viewport: { width: 0, height: 0 }, content: { width: 0, height: 0 } });

  /** Moves and scales the content, within limits that keep it in view. */
  function show(target: Position) {
    const { viewport, content } = sizes.current;
    const size = clamp(0.4, target.scale, 2);
    // The middle of the viewport never leaves the content sideways: 600 wide at scale 0.5 allows
    // -150 to 150.
    const side = (content.width * size) / 2;
    const x = clamp(-side, target.x, side);
    // The lower edge can rise to the middle of the viewport, but no further. A viewport 600 high
    // with content 1000 high at scale 1 allows -700 to 80. Short content cannot move above its
    // resting place.
    const y = clamp(Math.min(viewport.height / 2 - content.height * size, 0), target.y, 80);
    position.current = { scale: size, x, y };
    scale.setValue(size);
    offset.setValue({ x, y });
  }

  // Nothing is fitted until both widths are known. A viewport of 376 with content of 400 gives 360
  // / 400 = 0.9; content of 1200 would give 0.3 and is raised to 0.8.
  function measure(element: 'viewport' | 'content', { nativeEvent }: LayoutChangeEvent) {
    const before = sizes.current[element].width;
    sizes.current[element] = nativeEvent.layout;
    const { viewport, content } = sizes.current;
    // Fit the content to the width, but keep it readable. A new height alone changes nothing,
    // because it may only come from the keyboard.
    if (before !== nativeEvent.layout.width && viewport.width && content.width)
      show({ scale: clamp(0.8, (viewport.width - 16) / content.width, 1), x: 0, y: 0 });
  }

  function startGesture({ nativeEvent }: GestureResponderEvent) {
    start.current = { ...touchCentre(nativeEvent.touches), at: position.current };
    // This runs before the children are asked. Refusing the touch here leaves presses to them.
    return false;
  }

  /** Ignores small movements, so that a press with an unsteady finger does not drag the content. */
  function hasMoved({ nativeEvent }: GestureResponderEvent) {
    if (nativeEvent.touches.length === 0) return false;
    const { x, y, width } = touchCentre(nativeEvent.touches);
    // A second finger counts at once. One finger must travel more than 8: a shift of 5 and 6
    // (about 7.8) is still a press, 6 and 6 (about 8.5) is a drag.
    return width > 0 || Math.hypot(x - start.current.x, y - start.current.y) > 8;
  }

  function move(event: GestureResponderEvent) {
    const from = start.current;
    const touch = touchCentre(event.nativeEvent.touches);
    // If a finger was added or lifted, continue from the content's current position.
    if (touch.width > 0 !== from.width > 0) return void startGesture(event);
    // Uses the same limits as `show`, because the offsets grow by the scale really reached. From
    // scale 1, a width going from 100 to 150 gives 1.5, and an `x` of 20 becomes 30 plus the
    // movement of the centre.
    const factor = clamp(0.4, from.at.scale * (from.width ? touch.width / from.width : 1), 2);
    const growth = factor / from.at.scale;
    setMoving(true);
    show({
      scale: factor,
      x: from.at.x * growth + touch.x - from.x,
      y: from.at.y * growth + touch.y - from.y,
    });
  }

  return {
    isMoving,
    measure,
    // The offsets stay, so the content grows from its top centre.
    zoom: (factor: number) => show({ ...position.current, scale: position.current.scale * factor }),
    transform: [...offset.getTranslateTransform(), { scale }],
    handlers: {
      onStartShouldSetResponderCapture: startGesture,
      // Accepts touches that no child has taken, so that the empty space can be dragged too.
      onStartShouldSetResponder: () => true,
      onMoveShouldSetResponderCapture: hasMoved,
      onResponderMove: move,
      onResponderRelease: () => setMoving(false),
      // Another responder can take over the touch, and then no release follows.
      onResponderTerminate: () => setMoving(false),
    },
  };
}

export function PanZoomView({
  style,
  children,
}: {
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}) {
  // The exponential makes equal turns of the wheel cancel out within the limits: 60 down gives
  // about 0.905, 60 up about 1.105, and their product is 1.
  const { isMoving, measure, zoom, transform, handlers } = usePanZoom();
  return (
    <View
      onLayout={(event) => measure('viewport', event)}
      {...handlers}
      {...browserProps({ onWheel: ({ deltaY }) => zoom(Math.exp(-deltaY / 600)) })}
      style={[styles.viewport, dragAreaStyle, style]}
    >
      <Animated.View
        onLayout={(event) => measure('content', event)}
        style={[styles.content, { transform }]}
      >
        {children}
      </Animated.View>
      <DragCover isDragging={isMoving} />
    </View>
  );
}

/**
 * The limits in `show` rely on these styles: the content rests centred at the top, and scales from
 * there.
 */
const styles = StyleSheet.create({
  viewport: {
    overflow: 'hidden',
    flexDirection: 'row',
    alignItems: 'flex-start',
    justifyContent: 'center',
  },
  content: { alignItems: 'center', transformOrigin: 'top' },
});
