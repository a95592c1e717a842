import { useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { Colors, Shadows } from '@/core/colors';
import { Txt } from '../basics/Txt';
import { moveThumb, type Scale, type Side, type Thumbs, valueAt } from './range';

type Props = Scale & {
  /** Called once, at the end of each drag. */
  onValueChange: (range: { min: number; max: number }) => void;
  circleColor?: string;
  sliderBackColor?: string;
  sliderFrontColor?: string;
  labelColor?: string;
  labelBgColor?: string;
};

const sides = { left: 'Lowest', right: 'Highest' } as const;

/** Selects a range of prices in pesos. */
export function RangeSlider(props: Props) {
  const { sliderWidth, onValueChange, circleColor = Colors.yellow1 } = props;
  const { sliderBackColor = Colors.bg7, sliderFrontColor = Colors.colorPrimary } = props;
  const { labelColor = Colors.white, labelBgColor = Colors.text12 } = props;
  const [thumbs, setThumbs] = useState<Thumbs>({ left: 0, right: sliderWidth, top: 'right' });
  const [drag, setDrag] = useState<{ side: Side; offset: number }>();
  const { left, right, top } = thumbs;

  function move({ nativeEvent: { pageX } }: GestureResponderEvent) {
    if (drag) setThumbs((now) => moveThumb(now, drag.side, pageX - drag.offset, sliderWidth));
  }
  function release() {
    setDrag(undefined);
    onValueChange({ min: valueAt(left, props), max: valueAt(right, props) });
  }

  return (
    <View style={[styles.slider, { width: sliderWidth }]}>
      <View style={[styles.bar, { width: sliderWidth, backgroundColor: sliderBackColor }]} />
      <View
        style={[styles.bar, { left, width: right - left, backgroundColor: sliderFrontColor }]}
      />
      {(Object.keys(sides) as Side[]).map((side) => (
        <View
          key={side}
          role="slider"
          aria-label={sides[side]}
          aria-valuenow={valueAt(thumbs[side], props)}
          hitSlop={12}
          onStartShouldSetResponder={() => true}
          onResponderTerminationRequest={() => false}
          onResponderGrant={({ nativeEvent }) =>
            setDrag({ side, offset: nativeEvent.pageX - thumbs[side] })
          }
          onResponderMove={move}
          onResponderRelease={release}
          onResponderTerminate={release}
          style={[
            styles.thumb,
            { left: thumbs[side] - 10, zIndex: side === top ? 2 : 1, backgroundColor: circleColor },
          ]}
        >
          {drag?.side === side ? (
            <View style={styles.label}>
              <View style={[styles.pointer, { backgroundColor: labelBgColor }]} />
              <Txt
                size="lead"
                weight="bold"
                style={[styles.bubble, { color: labelColor, backgroundColor: labelBgColor }]}
              >{`₱ ${valueAt(thumbs[side], props)}`}</Txt>
            </View>
          ) : null}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  slider: { alignSelf: 'center', justifyContent: 'center', height: 44 },
  bar: { position: 'absolute', height: 10, borderRadius: 20 },
  thumb: {
    position: 'absolute',
    alignItems: 'center',
    width: 20,
    height: 20,
    borderRadius: 10,
    borderWidth: 3,
    borderColor: Colors.white,
    boxShadow: Shadows.floating,
  },
  label: { position: 'absolute', bottom: 25, alignItems: 'center', width: 140 },
  bubble: { overflow: 'hidden', paddingHorizontal: 10, paddingVertical: 2, borderRadius: 20 },
  pointer: {
    position: 'absolute',
    bottom: -4,
    width: 10,
    height: 10,
    transform: [{ rotate: '45deg' }],
  },
});
