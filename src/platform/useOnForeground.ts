import { useEffect, useEffectEvent } from 'react';
import { onAppForeground } from './appState';

/**
 * Calls back whenever the member returns from another app, even if another screen covers this one.
 */
export function useOnForeground(callback: () => void) {
  const onReturn = useEffectEvent(callback);
  useEffect(() => onAppForeground(() => onReturn()), []);
}
