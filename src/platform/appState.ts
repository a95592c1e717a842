import { AppState } from 'react-native';

/**
 * Calls back whenever the app goes to the background; in a browser, when its tab is hidden or
 * closed.
 */
export function onAppBackground(callback: () => void) {
  AppState.addEventListener('change', (state) => {
    if (state !== 'active') callback();
  });
}

export function onAppForeground(callback: () => void) {
  const subscription = AppState.addEventListener('change', (state) => {
    if (state === 'active') callback();
  });
  return () => subscription.remove();
}

export const isAppActive = () => AppState.currentState === 'active';
