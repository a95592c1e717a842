import { AccessibilityInfo } from 'react-native';

let reduced = false;
AccessibilityInfo.isReduceMotionEnabled().then((value) => {
  reduced = value;
});

/** Whether the member asked the phone for less movement. */
export const reducedMotion = () => reduced;
