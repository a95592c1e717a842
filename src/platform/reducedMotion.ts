import { AccessibilityInfo } from 'react-native';

let reduced = false;

/** Asks the phone; ends before the first screen is drawn. */
export async function loadReducedMotion() {
  reduced = await AccessibilityInfo.isReduceMotionEnabled();
}

/** Whether the member asked the phone for less movement. */
export const isReducedMotion = () => reduced;
