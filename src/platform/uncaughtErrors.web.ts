export function onUncaughtError(report: (error: unknown, isFatal: boolean) => void) {
  addEventListener('error', ({ error, message }) => {
    // This error is harmless: a list has measured itself more often than fits into one frame.
    if (!message.startsWith('ResizeObserver loop')) report(error ?? message, true);
  });
  addEventListener('unhandledrejection', (event) => report(event.reason, false));
}
