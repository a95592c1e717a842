export function onAppBackground(callback: () => void) {
  addEventListener('pagehide', callback);
  document.addEventListener('visibilitychange', () => {
    if (document.hidden) callback();
  });
}

export function onAppForeground(callback: () => void) {
  const listener = () => document.hidden || callback();
  document.addEventListener('visibilitychange', listener);
  return () => document.removeEventListener('visibilitychange', listener);
}

export const isAppActive = () => !document.hidden;
