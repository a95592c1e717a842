import { AccessibilityInfo } from 'react-native';

let reduced = false;

/** Reads the phone's setting before the first screen is shown. */
export async function loadReducedMotion() {
  reduced = await AccessibilityInfo.isReduceMotionEnabled();
}

export const isReducedMotion = () => reduced;
