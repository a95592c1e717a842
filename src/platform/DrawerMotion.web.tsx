import { useDrawerStatus } from '@react-navigation/drawer';
import type { DrawerMotionProps } from './DrawerMotion';
import { MotionView } from './MotionView';

/** Matches the drawer's own animation, whose progress is unknown in browsers. */
const duration = 300;

export function DrawerMotion({ moves, ...props }: DrawerMotionProps) {
  const end = useDrawerStatus() === 'open' ? 1 : 0;
  const animate = Object.fromEntries(
    Object.entries(moves).map(([name, range]) => [name, range[end]]),
  );
  return <MotionView animate={animate} duration={duration} {...props} />;
}
