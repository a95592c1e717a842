/*
 * Shows the wait for a driver and then the driver found, as two screens with a common frame and a
 * common stack of animated circles. The frame slides its content up from below, while the circles
 * run an animation of their own, which repeats only during the wait. Stopping the wait goes
 * through the cancellation hook, whose busy flag switches the texts. With reduced motion on, the
 * circles start at full size and do not move.
 */
import { type PropsWithChildren, useEffect, useState } from 'react';
import { Animated, Platform, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '@/components/basics/Button';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { Colors } from '@/core/colors';
import { useStackNavigation } from '@/core/navigation/hooks';
import { MotionView } from '@/platform/MotionView';
import { isReducedMotion } from '@/platform/reducedMotion';
import type { OrderId } from '../gateway';
import { useCancellation } from '../useCancellation';
import { Stars } from './Layout';

/**
 * "Cancel Searching" cancels the order in the route's parameters; without one, it only goes back.
 */
export function TestFind({ courier, orderid }: { courier?: string; orderid?: OrderId }) {
  const stack = useStackNavigation();
  const { busy, cancel } = useCancellation();

  // Needs both the courier and the order id to cancel. After calling `cancel` it does not navigate
  // itself, so whatever follows a cancellation is up to the hook.
  function stop() {
    if (courier && orderid) cancel(courier, orderid);
    else stack.goBack();
  }

  return (
    <Stage heading="Assigning Driver" duration={1000}>
      <Circles sizes={[250, 180, 140]} pulses>
        <Picture name="searchrider" size={110} />
      </Circles>
      <Txt size="lead" color="text12" center aria-live="polite">
        {busy ? 'Cancelling searching...' : 'Finding nearby driver...'}
      </Txt>
      <Button
        backgroundColor={Colors.white}
        label={busy ? 'Cancelling searching . . .' : 'Cancel Searching'}
        onPress={stop}
      />
    </Stage>
  );
}

export function TestFound({
  courier,
}: {
  /**
   * Both fields and the courier itself may be missing. The name and number are then blank, and the
   * button can still be used.
   */
  courier?: { courierName?: string; courierMobile?: string };
}) {
  const { navigate } = useStackNavigation<'RiderServicesNavigator'>();
  return (
    <Stage heading="We found you a driver!" duration={500}>
      <Circles sizes={[210, 180, 130]}>
        <Picture name="test_profile" size={115} />
      </Circles>
      <View style={styles.driver}>
        <Stars full="black_star" empty="white_star" size={24} />
        <Txt size="heading" weight="semibold" color="text12" center>
          {courier?.courierName}
        </Txt>
        <Txt center>{courier?.courierMobile}</Txt>
      </View>
      <Button
        backgroundColor={Colors.white}
        label="Track Rider"
        onPress={() => navigate('RiderTracking')}
      />
    </Stage>
  );
}

function Stage({
  heading,
  duration,
  children,
}: PropsWithChildren<{ heading: string; duration: number }>) {
  // The insets pad the outer view, so its background colour reaches the screen edges while the
  // content stays clear of the system bars. That view also hides overflow, which cuts off the
  // content while it is still on its way up from 500 below.
  const { top, bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.screen, { paddingTop: top, paddingBottom: bottom }]}>
      <MotionView
        from={{ translateY: 500 }}
        animate={{ translateY: 0 }}
        duration={duration}
        style={styles.stage}
      >
        <Txt role="heading" size="title" weight="semibold" color="text12" center>
          {heading}
        </Txt>
        {children}
      </MotionView>
    </View>
  );
}

/**
 * With `pulses`, the circles grow again and again, and the picture keeps its size; otherwise they
 * grow once, and the picture with them.
 */
function Circles({
  sizes,
  pulses,
  children,
}: PropsWithChildren<{ sizes: number[]; pulses?: boolean }>) {
  // The initializer function makes the animated value once, so a render caused by a change of text
  // does not restart the growth. 0 stands for the smallest size and 1 for the full size, where
  // reduced motion begins and stays.
  const [progress] = useState(() => new Animated.Value(isReducedMotion() ? 1 : 0));
  useEffect(() => {
    if (isReducedMotion()) return;
    // Only a transform depends on this value, so the native driver can run it. The web has no
    // native driver, hence the platform check.
    const growth = Animated.timing(progress, {
      toValue: 1,
      duration: pulses ? 1000 : 1200,
      useNativeDriver: Platform.OS !== 'web',
    });
    // The loop sets the value back to its start before each round, so the circles jump back to
    // small instead of shrinking.
    const motion = pulses ? Animated.loop(growth) : growth;
    motion.start();
    // Without this the endless loop would go on after the screen has closed.
    return () => motion.stop();
  }, [progress, pulses]);
  // Divides a starting width by the full size, so that all pulsing circles begin 50 wide and
  // spread apart as they grow. For size 250 the scale runs from 50 / 250 = 0.2 to 1; for 140 it
  // starts at about 0.36. Without `pulses` they begin 10 wide.
  const scaleStyle = (size: number) => ({
    transform: [
      {
        scale: progress.interpolate({
          inputRange: [0, 1],
          outputRange: [(pulses ? 50 : 10) / size, 1],
        }),
      },
    ],
  });
  // The circles are positioned absolutely and drawn in array order, so sizes must go from large to
  // small for the inner ones to stay visible. Each size is also a key and must not repeat. The
  // picture comes last to lie on top; when it grows too, its scale assumes a width of 115, the
  // size the found screen gives it.
  return (
    <View style={styles.circles}>
      {sizes.map((size, index) => (
        <Animated.View
          key={size}
          style={[
            styles.circle,
            !pulses && index === 0 && styles.dashed,
            { width: size, height: size },
            scaleStyle(size),
          ]}
        />
      ))}
      <Animated.View style={pulses ? undefined : scaleStyle(115)}>{children}</Animated.View>
    </View>
  );
}

/**
 * The radius of 125 is half of the largest circle, 250. A larger size would need a larger radius
 * to stay round, while smaller ones are round already.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: Colors.colorPrimary },
  stage: { flex: 1, gap: 20, padding: 20, paddingTop: 64 },
  circles: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  circle: { position: 'absolute', borderRadius: 125, backgroundColor: Colors.white1 },
  dashed: {
    borderWidth: 2,
    borderStyle: 'dashed',
    borderColor: Colors.white,
    backgroundColor: Colors.transparent,
  },
  driver: { alignItems: 'center', gap: 6 },
});
