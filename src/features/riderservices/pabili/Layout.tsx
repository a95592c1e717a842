/*
 * Supplies the layout pieces that the screens of this folder share. None of them keeps state: what
 * they show follows from their props, the fixed styles and the safe area. Some build on others, so
 * the sheet gets its lower spacing from the bottom bar, and the total line uses the stretching
 * wrapper to push the amount to the right. Several offsets in the styles only make sense together
 * with the neighbour they reach into.
 */
import type { PropsWithChildren } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Picture } from '@/components/basics/Picture';
import { SideBySide } from '@/components/basics/SideBySide';
import { Txt } from '@/components/basics/Txt';
import { Overlay } from '@/components/dialogs/Overlay';
import { Colors, Shadows } from '@/core/colors';
import type { PictureName } from '@/core/images';
import { orZero } from './rules';

/**
 * Draws one row of a vertical timeline, with the picture and line at the left and the content
 * beside them. The line stretches with the height of the content, so rows may differ in height.
 * The caller must set `isLast` on the final row, or its line would run on below it.
 */
export function StopTimeline({
  picture,
  isLast,
  children,
}: PropsWithChildren<{ picture: PictureName; isLast?: boolean }>) {
  return (
    <View style={styles.stop}>
      <View style={styles.rail}>
        <Picture name={picture} />
        {isLast ? null : <View style={styles.line} />}
      </View>
      <View style={styles.beside}>{children}</View>
    </View>
  );
}

export const Heading = ({ picture, text }: { picture: PictureName; text: string }) => (
  <View style={styles.heading}>
    <Picture name={picture} size={28} />
    <Txt role="heading" size="heading" weight="semibold" color="text12">
      {text}
    </Txt>
  </View>
);

/**
 * Takes the space its siblings leave over: width inside a row, height inside a column.
 */
export const FillSpace = ({ children }: PropsWithChildren) => (
  <View style={styles.wide}>{children}</View>
);

/**
 * The button shows only a picture, so `label` is what a screen reader has to go by. It is drawn 14
 * + 2 × 5 = 24 wide, and the hit slop of 10 on each side makes 44 touchable. The corner radius of
 * 12 is half the drawn width, which makes it round.
 */
export const RemoveButton = (props: { label: string; onPress: () => void }) => (
  <Pressable
    role="button"
    aria-label={props.label}
    hitSlop={10}
    onPress={props.onPress}
    style={styles.remover}
  >
    <Picture name="close" size={14} tint={Colors.white} />
  </Pressable>
);

/**
 * The rating is fixed: stars 1 to 4 use `full` and star 5 uses `empty`. The spoken label repeats
 * that number by hand, so the two have to be changed together.
 */
export const Stars = ({
  full,
  empty,
  size,
}: {
  full: PictureName;
  empty: PictureName;
  size: number;
}) => (
  <View role="img" aria-label="4 of 5 stars" style={styles.stars}>
    {[1, 2, 3, 4, 5].map((star) => (
      <Picture key={star} name={star < 5 ? full : empty} size={size} />
    ))}
  </View>
);

/**
 * The negative bottom margin lets the map run 24 under whatever follows it, so that the map, and
 * not the screen's background, shows behind rounded top corners.
 */
export const StaticMap = () => (
  <View style={styles.map}>
    <Picture
      name="test_map"
      width="100%"
      height="100%"
      fit="cover"
      style={StyleSheet.absoluteFill}
    />
  </View>
);

/**
 * Adds the lower safe area to its own padding of 16: an inset of 34 gives 50, and a screen without
 * an inset keeps 16.
 */
export function BottomBar({ children }: PropsWithChildren) {
  const { bottom } = useSafeAreaInsets();
  return <View style={[styles.bar, { paddingBottom: 16 + bottom }]}>{children}</View>;
}

/**
 * Has no prop for being open. The caller renders it while it should show and removes it in
 * `onClose`.
 */
export function BottomSheet({
  title,
  onClose,
  children,
}: PropsWithChildren<{ title: string; onClose: () => void }>) {
  return (
    <Overlay label={title} position="bottom" onClose={onClose}>
      <View style={styles.sheet}>
        <BottomBar>
          <Txt role="heading" size="heading" weight="medium" color="text12" center>
            {title}
          </Txt>
          {children}
        </BottomBar>
      </View>
    </Overlay>
  );
}

/**
 * While `busy`, the spinner appears next to the amount and the previous total stays readable.
 * `children` follow the amount, which leaves room for a button.
 */
export const TotalLine = ({
  total,
  busy,
  children,
}: PropsWithChildren<{ total: string; busy?: boolean }>) => (
  <SideBySide gap={8}>
    <FillSpace>
      <Txt weight="semibold" color="text12">
        Total Shipping Fee
      </Txt>
    </FillSpace>
    {busy ? <ActivityIndicator color={Colors.black} /> : null}
    <Txt size="lead" weight="bold" color="text12">{`PHP ${orZero(total)}`}</Txt>
    {children}
  </SideBySide>
);

/**
 * The `line` reaches 12 past the bottom of its row into the next one, whose rail starts with a
 * padding of 16. That leaves a gap of 4 above the next picture, equal to the line's top margin.
 * Change these three numbers together.
 */
const styles = StyleSheet.create({
  stop: { flexDirection: 'row', gap: 10 },
  rail: { alignItems: 'center', paddingTop: 16 },
  line: { flex: 1, width: 1, marginTop: 4, marginBottom: -12, backgroundColor: Colors.bg15 },
  beside: { flex: 1, gap: 12, paddingBottom: 12 },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6 },
  wide: { flex: 1 },
  remover: { padding: 5, borderRadius: 12, backgroundColor: Colors.red },
  stars: { flexDirection: 'row', gap: 3 },
  map: { flex: 1, marginBottom: -24 },
  bar: { gap: 12, paddingHorizontal: 20, paddingTop: 8, backgroundColor: Colors.white },
  sheet: {
    paddingTop: 16,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: Colors.white,
    boxShadow: Shadows.dialog,
  },
});
