import { useDrawerStatus } from '@react-navigation/drawer';
import type { DrawerMotionProps } from './DrawerMotion';
import { MotionView } from './MotionView';

/** How long the browser's drawer slides: it reports only whether it is open. */
const duration = 300;

export function DrawerMotion({ moves, ...props }: DrawerMotionProps) {
  const end = useDrawerStatus() === 'open' ? 1 : 0;
  const animate = Object.fromEntries(
    Object.entries(moves).map(([name, range]) => [name, range[end]]),
  );
  return <MotionView animate={animate} duration={duration} {...props} />;
}
