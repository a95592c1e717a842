import { useLayoutEffect, useState } from 'react';
import type { ViewProps } from 'react-native';
import { AnimatedView } from './AnimatedView';
import { cssTransition, type MotionStyle, toViewStyle } from './motionStyle';
import { isReducedMotion } from './reducedMotion';

type Props = ViewProps & {
  animate: MotionStyle;
  /** The style when the view is first shown, before it moves to `animate`. */
  from?: MotionStyle;
  /** Milliseconds; 0 if the view follows a finger. */
  duration: number;
};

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
