import { useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';

/** Hears the phone's back key while its component stands; true keeps the key from others. */
export function useBackHandler(handler: () => boolean) {
  const handle = useEffectEvent(handler);
  useEffect(() => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => handle());
    return () => subscription.remove();
  }, []);
}

/** The phone's navigation library takes the back step by itself. */
export function useBrowserBack(_goBack: () => boolean) {}
