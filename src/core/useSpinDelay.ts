import { useEffect, useState } from 'react';

/** True once `state` has lasted for a moment, so that no spinner flickers on a short wait. */
export function useSpinDelay(state: boolean, time = 300) {
  const [hasLasted, setHasLasted] = useState(false);
  useEffect(() => {
    if (!state) return;
    const timer = setTimeout(() => setHasLasted(true), time);
    return () => {
      clearTimeout(timer);
      setHasLasted(false);
    };
  }, [state, time]);
  return state && hasLasted;
}
