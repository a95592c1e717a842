import { useEffect, useState } from 'react';

/** True once a state has lasted: a short wait needs no sign, which would only flicker. */
export function useSpinDelay(state: boolean, time = 300) {
  const [lasts, setLasts] = useState(false);
  useEffect(() => {
    if (!state) return;
    const timer = setTimeout(() => setLasts(true), time);
    return () => {
      clearTimeout(timer);
      setLasts(false);
    };
  }, [state, time]);
  return state && lasts;
}
