import { useRef, useState } from 'react';
import {
  Animated,
  type GestureResponderEvent,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Colors } from '@/core/colors';
import { browserProps } from '@/platform/browserProps';
import { IconButton } from '../basics/IconButton';
import { Picture, type PictureProps } from '../basics/Picture';
import { Txt } from '../basics/Txt';
import { touchCentre } from '../basics/touchCentre';
import { Overlay } from './Overlay';

type Props = {
  visible: boolean;
  images: readonly PictureProps['source'][];
  onClose: () => void;
};

/**
 * Full-screen pictures: pinch, wheel or double tap zooms. Unless the picture is enlarged, swiping
 * sideways shows the next or previous one, and swiping down closes.
 */
export function ImageViewer({ visible, ...props }: Props) {
  return visible ? <Viewer {...props} /> : null;
}

const maxScale = 5;
const closeDistance = 100;
const swipeDistance = 60;
const initialView = { scale: 1, x: 0, y: 0 };

const clamp = (value: number, limit: number) => Math.min(Math.max(value, -limit), limit);

function useZoom(onSwipeDown: () => void, onChangePage?: (by: number) => void) {
  const window = useWindowDimensions();
  const [scale] = useState(() => new Animated.Value(1));
  const [offset] = useState(() => new Animated.ValueXY());
  const view = useRef(initialView);
  const start = useRef({ x: 0, y: 0, width: 0, at: initialView });
  const lastTap = useRef(0);

  function show(wanted: typeof initialView) {
    const size = Math.min(Math.max(wanted.scale, 1), maxScale);
    const x =
      size === 1 && onChangePage ? wanted.x : clamp(wanted.x, (window.width * (size - 1)) / 2);
    const y = size > 1 ? clamp(wanted.y, (window.height * (size - 1)) / 2) : Math.max(wanted.y, 0);
    view.current = { scale: size, x, y };
    scale.setValue(size);
    offset.setValue({ x, y });
  }
  function zoom(factor: number) {
    const size = view.current.scale * factor;
    show(size > 1 ? { ...view.current, scale: size } : initialView);
  }

  function startDrag({ nativeEvent }: GestureResponderEvent) {
    start.current = { ...touchCentre(nativeEvent.touches), at: view.current };
  }

  function move(event: GestureResponderEvent) {
    const from = start.current;
    const touch = touchCentre(event.nativeEvent.touches);
    // When a finger is added or lifted, the drag starts again: otherwise the picture would jump.
    if (touch.width > 0 !== from.width > 0) return startDrag(event);
    show({
      scale: from.at.scale * (from.width ? touch.width / from.width : 1),
      x: from.at.x + touch.x - from.x,
      y: from.at.y + touch.y - from.y,
    });
  }

  function release({ nativeEvent }: GestureResponderEvent) {
    const { scale: size, x, y } = view.current;
    const isTap =
      Math.hypot(nativeEvent.pageX - start.current.x, nativeEvent.pageY - start.current.y) < 10;
    const isSecond = isTap && nativeEvent.timestamp - lastTap.current < 300;
    lastTap.current = isTap ? nativeEvent.timestamp : 0;
    if (isSecond) zoom(size > 1 ? 0 : 2.5);
    if (isSecond || size > 1) return;
    show(initialView);
    // Zooming out must not also show another picture or close the viewer.
    if (start.current.at.scale > 1 || start.current.width > 0) return;
    if (Math.abs(x) > Math.max(y, swipeDistance)) onChangePage?.(-Math.sign(x));
    else if (y > closeDistance) onSwipeDown();
  }

  return {
    zoom,
    reset: () => show(initialView),
    transform: [...offset.getTranslateTransform(), { scale }],
    handlers: {
      onStartShouldSetResponder: () => true,
      onResponderGrant: startDrag,
      onResponderMove: move,
      onResponderRelease: release,
      onResponderTerminate: () => zoom(1),
    },
  };
}

function Viewer({ images, onClose }: Omit<Props, 'visible'>) {
  const { width, height } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const [requestedPage, setRequestedPage] = useState(0);
  const last = images.length - 1;
  const page = Math.max(Math.min(requestedPage, last), 0);
  const changePage = (by: number) => setRequestedPage(page + by);
  const { transform, handlers, zoom, reset } = useZoom(onClose, last > 0 ? changePage : undefined);
  function resetAndChangePage(by: number) {
    reset();
    changePage(by);
  }
  return (
    <Overlay label="Picture" onClose={onClose} position="full">
      <View
        style={styles.page}
        {...handlers}
        {...browserProps({ onWheel: ({ deltaY }) => zoom(Math.exp(-deltaY / 300)) })}
      >
        <Animated.View style={{ transform }}>
          <Picture key={page} source={images[page]} width={width} height={height} label="Picture" />
        </Animated.View>
      </View>
      <View style={[styles.disc, styles.right, { top: 16 + top }]}>
        <IconButton icon="close" label="Close" size={30} tint={Colors.white} onPress={onClose} />
      </View>
      {last > 0 ? (
        <View style={[styles.disc, styles.count, { top: 24 + top }]}>
          <Txt
            aria-live="polite"
            weight="medium"
            color="white"
          >{`${page + 1}/${images.length}`}</Txt>
        </View>
      ) : null}
      {page > 0 ? (
        <View style={[styles.disc, styles.left, styles.middle]}>
          <IconButton
            icon="chevron-left"
            label="Previous picture"
            tint={Colors.white}
            onPress={() => resetAndChangePage(-1)}
          />
        </View>
      ) : null}
      {page < last ? (
        <View style={[styles.disc, styles.right, styles.middle]}>
          <IconButton
            icon="chevron-right"
            label="Next picture"
            tint={Colors.white}
            onPress={() => resetAndChangePage(1)}
          />
        </View>
      ) : null}
    </Overlay>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: Colors.black },
  /** A dark disc keeps the white icons visible on a white picture. */
  disc: { position: 'absolute', borderRadius: 23, backgroundColor: Colors.black01 },
  left: { left: 12 },
  right: { right: 12 },
  middle: { top: '50%', marginTop: -20 },
  count: { left: 12, paddingVertical: 5, paddingHorizontal: 14 },
});
