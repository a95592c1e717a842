import { AccessibilityInfo } from 'react-native';

let reduced = false;

/** Asks the phone; ends before the first screen is drawn. */
export async function readMotion() {
  reduced = await AccessibilityInfo.isReduceMotionEnabled();
}

/** Whether the member asked the phone for less movement. */
export const reducedMotion = () => reduced;
