export function whenLeft(callback: () => void) {
  addEventListener('pagehide', callback);
  document.addEventListener('visibilitychange', () => {
    if (document.hidden) callback();
  });
}
