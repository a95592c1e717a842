import { useEffect, useEffectEvent } from 'react';
import { onAppForeground } from './appState';

/** While the screen is open, calls back each time the member comes back from another app. */
export function useOnForeground(callback: () => void) {
  const onReturn = useEffectEvent(callback);
  useEffect(() => onAppForeground(() => onReturn()), []);
}
