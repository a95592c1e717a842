/*
 * Shows one picture over the whole window and lets gestures scale and move it. Pinch, wheel and
 * double tap go through `zoomTo`, dragging through `moveTo`; they write the shared values `scale`,
 * `x` and `y`, which the animated style turns into a transform. `begin` notes these values when a
 * pinch or drag starts, because gesture events report the change since their start.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Gesture, GestureDetector, GestureHandlerRootView } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Colors } from '@/core/colors';
import { browserProps } from '@/platform/browserProps';
import { IconPress } from './IconPress';
import { Overlay } from './Overlay';
import { Picture, type PictureProps } from './Picture';

type Props = {
  visible: boolean;
  /** The picture's address, or one of the registry. */
  image: PictureProps['source'];
  onClose: () => void;
};

/** One picture over the whole window: pinch, wheel or double tap zooms, a swipe down closes. */
export function ImageViewer({ visible, ...props }: Props) {
  // Closing unmounts the viewer, so its zoom and position are dropped and the next opening starts
  // at scale 1.
  return visible ? <Viewer {...props} /> : null;
}

const largest = 5;
const farEnough = 100;

function Viewer({ image, onClose }: Omit<Props, 'visible'>) {
  const { width, height } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const scale = useSharedValue(1);
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  const start = useSharedValue({ scale: 1, x: 0, y: 0 });

  const begin = () => start.set({ scale: scale.get(), x: x.get(), y: y.get() });
  // Keeps the picture's edges from coming inside the window. Scaled about its centre, it overhangs
  // each edge by half of side * `room`: 400 wide at scale 2.5, `room` is 1.5 and x may run from
  // -300 to 300.
  function moveTo(left: number, down: number) {
    const room = scale.get() - 1;
    const within = (value: number, side: number) =>
      Math.min(Math.max(value, (-side * room) / 2), (side * room) / 2);
    x.set(within(left, width));
    // At scale 1 there is no overhang, yet the picture may follow the finger down for the closing
    // swipe; upwards it stays at 0.
    y.set(room > 0 ? within(down, height) : Math.max(0, down));
  }
  // The offset goes through `moveTo` again because a smaller scale allows less of it.
  function zoomTo(value: number) {
    scale.set(Math.min(Math.max(value, 1), largest));
    moveTo(x.get(), y.get());
  }

  const pinch = Gesture.Pinch()
    .runOnJS(true)
    .onStart(begin)
    .onUpdate((event) => zoomTo(start.get().scale * event.scale));
  const pan = Gesture.Pan()
    .runOnJS(true)
    .onStart(begin)
    .onUpdate((event) =>
      moveTo(start.get().x + event.translationX, start.get().y + event.translationY),
    )
    .onEnd(() => {
      // A zoomed picture is only moved, never closed, by a drag. At scale 1, letting go at 100 or
      // less slides it back.
      if (scale.get() > 1) return;
      if (y.get() > farEnough) onClose();
      else y.set(withTiming(0));
    });
  const doubleTap = Gesture.Tap()
    .runOnJS(true)
    .numberOfTaps(2)
    .onEnd(() => zoomTo(scale.get() > 1 ? 1 : 2.5));

  const place = useAnimatedStyle(() => ({
    transform: [{ translateX: x.get() }, { translateY: y.get() }, { scale: scale.get() }],
  }));

  return (
    <Overlay label="Picture" onClose={onClose} place="whole">
      <GestureHandlerRootView style={styles.page}>
        <GestureDetector gesture={Gesture.Simultaneous(pinch, pan, doubleTap)}>
          <View
            style={styles.page}
            {...browserProps({
              // The exponential makes wheel steps multiply: a deltaY of -300 enlarges about 2.72
              // times, and 300 undoes that within the limits.
              onWheel: ({ deltaY }) => zoomTo(scale.get() * Math.exp(-deltaY / 300)),
            })}
          >
            <Animated.View style={place}>
              <Picture source={image} width={width} height={height} fit="contain" label="Picture" />
            </Animated.View>
          </View>
        </GestureDetector>
        <View style={[styles.close, { top: 16 + top }]}>
          <IconPress icon="close" label="Close" size={30} tint={Colors.white} onPress={onClose} />
        </View>
      </GestureHandlerRootView>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: Colors.black },
  close: { position: 'absolute', right: 12 },
});
