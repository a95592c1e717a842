import { useLayoutEffect, useState } from 'react';
import type { ViewProps } from 'react-native';
import { AnimatedView } from './AnimatedView';
import { type Look, lookStyle, lookTransition } from './look';
import { reducedMotion } from './motion';

type Props = ViewProps & {
  look: Look;
  /** How it looks when it is first shown, before it moves to its look. */
  from?: Look;
  /** Milliseconds; 0 where it follows a finger. */
  duration: number;
};

/** A view that moves to its new look whenever that changes; it jumps where the member wants less motion. */
export function MovingView({ look, from, duration, style, ...props }: Props) {
  const [isNew, setNew] = useState(from !== undefined && !reducedMotion());
  useLayoutEffect(() => setNew(false), []);
  const time = reducedMotion() ? 0 : duration;
  return (
    <AnimatedView
      {...props}
      style={[
        style,
        lookStyle(isNew && from ? from : look),
        { transition: lookTransition(look, time) },
      ]}
    />
  );
}
