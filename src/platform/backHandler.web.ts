import { useEffect, useEffectEvent } from 'react';

const handlers: (() => boolean)[] = [];

/** Hears the back key until the function that it gives is called. */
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
 * Makes the browser's back key a step inside the app: one spare history entry takes the key,
 * and is laid anew until nothing is left to go back to.
 */
export function useBrowserBack(goBack: () => boolean) {
  useEffect(() => {
    const lay = () => history.pushState('spare', '');
    const step = () => {
      const handled = handlers.toReversed().some((handler) => handler()) || goBack();
      if (handled) lay();
      else history.back();
    };
    if (history.state !== 'spare') lay();
    addEventListener('popstate', step);
    return () => removeEventListener('popstate', step);
  }, [goBack]);
}
