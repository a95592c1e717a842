import { AccessibilityInfo } from 'react-native';

let reduced = false;

/** Must finish before the first screen is shown. */
export async function loadReducedMotion() {
  reduced = await AccessibilityInfo.isReduceMotionEnabled();
}

export const isReducedMotion = () => reduced;
