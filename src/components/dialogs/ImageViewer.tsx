import { useRef, useState } from 'react';
import {
  Animated,
  type GestureResponderEvent,
  type NativeTouchEvent,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Colors } from '@/core/colors';
import { browserProps } from '@/platform/browserProps';
import { IconPress } from '../basics/IconPress';
import { Picture, type PictureProps } from '../basics/Picture';
import { Overlay } from './Overlay';

type Props = {
  visible: boolean;
  /** The picture's address, or one of the registry. */
  image: PictureProps['source'];
  onClose: () => void;
};

/** One picture over the whole window: pinch, wheel or double tap zooms, a swipe down closes. */
export function ImageViewer({ visible, ...props }: Props) {
  return visible ? <Viewer {...props} /> : null;
}

const largest = 5;
const farEnough = 100;
const atRest = { scale: 1, x: 0, y: 0 };

/** Where the fingers are, and how far apart. */
function gripOf([one, two = one]: NativeTouchEvent[]) {
  return {
    x: (one.pageX + two.pageX) / 2,
    y: (one.pageY + two.pageY) / 2,
    width: Math.hypot(one.pageX - two.pageX, one.pageY - two.pageY),
  };
}

const within = (value: number, limit: number) => Math.min(Math.max(value, -limit), limit);

/** The picture's size and place, moved by fingers, wheel and taps. */
function useZoom(onSwipeDown: () => void) {
  const window = useWindowDimensions();
  const [scale] = useState(() => new Animated.Value(1));
  const [offset] = useState(() => new Animated.ValueXY());
  const now = useRef(atRest);
  const start = useRef({ x: 0, y: 0, width: 0, at: atRest });
  const lastTap = useRef(0);

  function show(wanted: typeof atRest) {
    const size = Math.min(Math.max(wanted.scale, 1), largest);
    const x = within(wanted.x, (window.width * (size - 1)) / 2);
    const y = size > 1 ? within(wanted.y, (window.height * (size - 1)) / 2) : Math.max(wanted.y, 0);
    now.current = { scale: size, x, y };
    scale.setValue(size);
    offset.setValue({ x, y });
  }
  const zoom = (factor: number) => show({ ...now.current, scale: now.current.scale * factor });

  function take({ nativeEvent }: GestureResponderEvent) {
    start.current = { ...gripOf(nativeEvent.touches), at: now.current };
  }

  function move(event: GestureResponderEvent) {
    const from = start.current;
    const grip = gripOf(event.nativeEvent.touches);
    // A finger came or went: the picture stays, and follows the new grip from here on.
    if (grip.width > 0 !== from.width > 0) return take(event);
    show({
      scale: from.at.scale * (from.width ? grip.width / from.width : 1),
      x: from.at.x + grip.x - from.x,
      y: from.at.y + grip.y - from.y,
    });
  }

  function release({ nativeEvent }: GestureResponderEvent) {
    const { scale: size, y } = now.current;
    const isTap =
      Math.hypot(nativeEvent.pageX - start.current.x, nativeEvent.pageY - start.current.y) < 10;
    const isSecond = isTap && nativeEvent.timestamp - lastTap.current < 300;
    lastTap.current = isTap ? nativeEvent.timestamp : 0;
    if (isSecond) zoom(size > 1 ? 0 : 2.5);
    else if (size === 1 && y > farEnough) onSwipeDown();
    else if (size === 1) show(atRest);
  }

  return {
    transform: [...offset.getTranslateTransform(), { scale }],
    handlers: {
      onStartShouldSetResponder: () => true,
      onResponderGrant: take,
      onResponderMove: move,
      onResponderRelease: release,
      ...browserProps({ onWheel: ({ deltaY }) => zoom(Math.exp(-deltaY / 300)) }),
    },
  };
}

function Viewer({ image, onClose }: Omit<Props, 'visible'>) {
  const { width, height } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const { transform, handlers } = useZoom(onClose);
  return (
    <Overlay label="Picture" onClose={onClose} place="whole">
      <View style={styles.page} {...handlers}>
        <Animated.View style={{ transform }}>
          <Picture source={image} width={width} height={height} label="Picture" />
        </Animated.View>
      </View>
      <View style={[styles.close, { top: 16 + top }]}>
        <IconPress icon="close" label="Close" size={30} tint={Colors.white} onPress={onClose} />
      </View>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: Colors.black },
  /** On a disc of its own: a picture can be as white as the cross. */
  close: { position: 'absolute', right: 12, borderRadius: 23, backgroundColor: Colors.black01 },
});
