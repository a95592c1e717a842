export function whenLeft(callback: () => void) {
  addEventListener('pagehide', callback);
  document.addEventListener('visibilitychange', () => {
    if (document.hidden) callback();
  });
}

export function whenBack(callback: () => void) {
  const listener = () => document.hidden || callback();
  document.addEventListener('visibilitychange', listener);
  return () => document.removeEventListener('visibilitychange', listener);
}

export const isInSight = () => !document.hidden;
