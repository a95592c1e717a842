import { useEffect, useState } from 'react';

const secondsTo = (end: number) => Math.max(0, Math.ceil((end - Date.now()) / 1000));

/** Counts down whole seconds, and stays correct after the app was in the background. */
export function useCountdown(until = 0) {
  const [endTime, setEndTime] = useState(until);
  const [left, setLeft] = useState(() => secondsTo(until));

  useEffect(() => {
    if (endTime === 0) return;
    const timer = setInterval(() => {
      setLeft(secondsTo(endTime));
      if (secondsTo(endTime) === 0) clearInterval(timer);
    }, 1000);
    return () => clearInterval(timer);
  }, [endTime]);

  function start(seconds: number) {
    setEndTime(Date.now() + seconds * 1000);
    setLeft(seconds);
  }
  return { left, start };
}
