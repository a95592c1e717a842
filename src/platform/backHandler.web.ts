import { useEffect, useEffectEvent } from 'react';

const handlers: (() => boolean)[] = [];

export function onBackKey(handler: () => boolean) {
  handlers.push(handler);
  return () => {
    handlers.splice(handlers.lastIndexOf(handler), 1);
  };
}

export function useBackHandler(handler: () => boolean) {
  const handle = useEffectEvent(handler);
  useEffect(() => onBackKey(() => handle()), []);
}

/**
 * Makes the browser's back button go back inside the app. Each press uses up one spare history
 * entry, which is added again until there is nothing left to go back to.
 */
export function useBrowserBack() {
  useEffect(() => {
    const addSpareEntry = () => history.pushState('spare', '');
    const onPopState = () => {
      const handled = handlers.toReversed().some((handler) => handler());
      if (handled) addSpareEntry();
      else history.back();
    };
    if (history.state !== 'spare') addSpareEntry();
    addEventListener('popstate', onPopState);
    return () => removeEventListener('popstate', onPopState);
  }, []);
}
