import { useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';

export function useBackHandler(handler: () => boolean) {
  const handle = useEffectEvent(handler);
  useEffect(() => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => handle());
    return () => subscription.remove();
  }, []);
}

/** Does nothing on a phone, which calls the handlers itself. */
export function useBrowserBack() {}
