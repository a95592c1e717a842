import { useEffect, useRef } from 'react';

/** For a step that awaits something: asks whether its screen is still there. */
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
