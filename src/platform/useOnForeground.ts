import { useEffect, useEffectEvent } from 'react';
import { onAppForeground } from './appState';

/** Also calls back while another screen covers this one. */
export function useOnForeground(callback: () => void) {
  const onReturn = useEffectEvent(callback);
  useEffect(() => onAppForeground(() => onReturn()), []);
}
