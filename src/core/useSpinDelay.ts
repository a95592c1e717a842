import { useEffect, useState } from 'react';

/** True once `state` has lasted for a moment, so that no spinner flickers on a short wait. */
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
