import { useEffect, useState } from 'react';

const secondsTo = (end: number) => Math.max(0, Math.ceil((end - Date.now()) / 1000));

/** Counts down whole seconds, and stays correct after the app was in the background. */
export function useCountdown(until = 0) {
  const [end, setEnd] = useState(until);
  const [left, setLeft] = useState(() => secondsTo(until));

  useEffect(() => {
    if (end === 0) return;
    const timer = setInterval(() => {
      setLeft(secondsTo(end));
      if (secondsTo(end) === 0) clearInterval(timer);
    }, 1000);
    return () => clearInterval(timer);
  }, [end]);

  function start(seconds: number) {
    setEnd(Date.now() + seconds * 1000);
    setLeft(seconds);
  }
  return { left, start };
}
