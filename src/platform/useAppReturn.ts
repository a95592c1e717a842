import { useEffect, useEffectEvent } from 'react';
import { whenBack } from './appState';

/** While the screen is open, calls back each time the member comes back from another app. */
export function useAppReturn(callback: () => void) {
  const onReturn = useEffectEvent(callback);
  useEffect(() => whenBack(() => onReturn()), []);
}
