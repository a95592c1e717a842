import { useLayoutEffect, useState } from 'react';
import type { ViewProps } from 'react-native';
import { AnimatedView } from './AnimatedView';
import { cssTransition, type MotionStyle, toViewStyle } from './motionStyle';
import { isReducedMotion } from './reducedMotion';

type Props = ViewProps & {
  animate: MotionStyle;
  /** How it looks when it is first shown, before it moves to its look. */
  from?: MotionStyle;
  /** Milliseconds; 0 where it follows a finger. */
  duration: number;
};

/** A view that moves to its new look whenever that changes; it jumps where the member wants less motion. */
export function MotionView({ animate, from, duration, style, ...props }: Props) {
  const [isNew, setNew] = useState(from !== undefined && !isReducedMotion());
  useLayoutEffect(() => setNew(false), []);
  const time = isReducedMotion() ? 0 : duration;
  return (
    <AnimatedView
      {...props}
      style={[
        style,
        toViewStyle(isNew && from ? from : animate),
        { transition: cssTransition(animate, time) },
      ]}
    />
  );
}
