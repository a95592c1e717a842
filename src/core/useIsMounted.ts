import { useEffect, useRef } from 'react';

/** For use after an `await`: returns a function that reports whether the screen is still open. */
export function useIsMounted(): () => boolean {
  const open = useRef(true);
  useEffect(() => {
    open.current = true;
    return () => {
      open.current = false;
    };
  }, []);
  return () => open.current;
}
