import { AppState } from 'react-native';

/** Calls back whenever the app goes to the background or its page is left. */
export function whenLeft(callback: () => void) {
  AppState.addEventListener('change', (state) => {
    if (state !== 'active') callback();
  });
}
