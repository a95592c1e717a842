import type { PropsWithChildren } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useSelector } from 'react-redux';
import { MotionView } from '@/platform/MotionView';
import { selectHome } from './requests';

type Props = PropsWithChildren<{
  /** A negative distance moves the content up. */
  distance: number;
  style?: StyleProp<ViewStyle>;
}>;

/**
 * Hides its content while the member scrolls down the services, and shows it when they scroll up.
 */
export function HideOnScroll({ distance, style, children }: Props) {
  const isHidden = useSelector(selectHome).isScrollDown;
  return (
    <MotionView animate={{ translateY: isHidden ? distance : 0 }} duration={500} style={style}>
      {children}
    </MotionView>
  );
}
