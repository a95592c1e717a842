import { useDrawerProgress } from '@react-navigation/drawer';
import type { PropsWithChildren } from 'react';
import { Platform, type StyleProp, type ViewStyle } from 'react-native';
import Animated, {
  Easing,
  interpolate,
  useAnimatedStyle,
  useDerivedValue,
  withTiming,
} from 'react-native-reanimated';

type Movement = 'translateX' | 'translateY' | 'scale' | 'scaleY';
type Look = 'opacity' | 'borderRadius' | 'borderTopLeftRadius' | 'borderTopRightRadius';

type Props = PropsWithChildren<{
  /** What changes, each from its value with the drawer closed to the one with it open. */
  moves: Partial<Record<Movement | Look, readonly [closed: number, open: number]>>;
  style?: StyleProp<ViewStyle>;
}>;

const looks = ['opacity', 'borderRadius', 'borderTopLeftRadius', 'borderTopRightRadius'];

/** The browser's drawer slides for so long, and tells only whether it is open. */
const slide = { duration: 300, easing: Easing.bezier(0.25, 0.1, 0.25, 1) };
const jumps = Platform.OS === 'web';

/** Something that moves with the side drawer, wherever the finger holds it. */
export function DrawerMotion({ moves, style, children }: Props) {
  const progress = useDrawerProgress();
  const open = useDerivedValue(() => (jumps ? withTiming(progress.get(), slide) : progress.get()));
  const moved = useAnimatedStyle(() => {
    const look: Record<string, number> = {};
    const transform: object[] = [];
    for (const [name, range] of Object.entries(moves)) {
      const value = interpolate(open.get(), [0, 1], [...range], 'clamp');
      if (looks.includes(name)) look[name] = value;
      else transform.push({ [name]: value });
    }
    return { ...look, transform } as ViewStyle;
  });
  return <Animated.View style={[style, moved]}>{children}</Animated.View>;
}
