import { useRef, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Colors } from '@/core/colors';
import { browserProps } from '@/platform/browserProps';
import { MovingView } from '@/platform/MovingView';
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
  return visible ? <Viewer {...props} /> : null;
}

type Place = { scale: number; x: number; y: number };

const middle: Place = { scale: 1, x: 0, y: 0 };
const largest = 5;
const farEnough = 100;
const within = (value: number, least: number, most: number) =>
  Math.min(Math.max(value, least), most);

/** Where the first two fingers hold the picture: their middle, and how far they are apart. */
function gripOf({ nativeEvent: { touches } }: GestureResponderEvent) {
  const [a, b = a] = touches;
  const spread = Math.hypot(a.pageX - b.pageX, a.pageY - b.pageY) || 1;
  return {
    fingers: touches.length,
    x: (a.pageX + b.pageX) / 2,
    y: (a.pageY + b.pageY) / 2,
    spread,
  };
}

function Viewer({ image, onClose }: Omit<Props, 'visible'>) {
  const { width, height } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const [place, setPlace] = useState(middle);
  const [isHeld, setHeld] = useState(false);
  const grip = useRef({ fingers: 0, x: 0, y: 0, spread: 1, place });
  const lastTap = useRef(0);

  /** A zoomed picture always covers the window; else it can only be pulled down. */
  function moveTo({ scale, x, y }: Place) {
    const zoom = within(scale, 1, largest);
    const [side, length] = [(width * (zoom - 1)) / 2, (height * (zoom - 1)) / 2];
    const down = zoom > 1 ? within(y, -length, length) : Math.max(0, y);
    setPlace({ scale: zoom, x: within(x, -side, side), y: down });
  }

  function drag(event: GestureResponderEvent) {
    const now = gripOf(event);
    const from = grip.current;
    if (now.fingers !== from.fingers) {
      grip.current = { ...now, place };
      return;
    }
    if (Math.hypot(now.x - from.x, now.y - from.y) > 5 || now.fingers > 1) setHeld(true);
    moveTo({
      scale: (from.place.scale * now.spread) / from.spread,
      x: from.place.x + now.x - from.x,
      y: from.place.y + now.y - from.y,
    });
  }

  function release({ nativeEvent: { timestamp } }: GestureResponderEvent) {
    grip.current.fingers = 0;
    setHeld(false);
    if (place.scale === 1 && place.y > farEnough) return onClose();
    if (place.scale === 1) setPlace(middle);
    if (isHeld) return;
    const isSecond = timestamp - lastTap.current < 300;
    lastTap.current = isSecond ? 0 : timestamp;
    if (isSecond) moveTo({ ...place, scale: place.scale > 1 ? 1 : 2.5 });
  }

  return (
    <Overlay label="Picture" onClose={onClose} place="whole">
      <View style={styles.page}>
        <View
          style={styles.page}
          onStartShouldSetResponder={() => true}
          onResponderMove={drag}
          onResponderRelease={release}
          onResponderTerminate={release}
          {...browserProps({
            onWheel: ({ deltaY }) =>
              moveTo({ ...place, scale: place.scale * Math.exp(-deltaY / 300) }),
          })}
        >
          <MovingView
            look={{ translateX: place.x, translateY: place.y, scale: place.scale }}
            duration={isHeld ? 0 : 200}
          >
            <Picture source={image} width={width} height={height} fit="contain" label="Picture" />
          </MovingView>
        </View>
        <View style={[styles.close, { top: 16 + top }]}>
          <IconPress icon="close" label="Close" size={30} tint={Colors.white} onPress={onClose} />
        </View>
      </View>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: Colors.black },
  close: { position: 'absolute', right: 12 },
});
