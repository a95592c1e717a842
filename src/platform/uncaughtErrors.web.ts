export function onUncaughtError(report: (error: unknown, isFatal: boolean) => void) {
  addEventListener('error', ({ error, message }) => {
    // Only says that a list measured itself once more than fits into one frame.
    if (!message.startsWith('ResizeObserver loop')) report(error ?? message, true);
  });
  addEventListener('unhandledrejection', (event) => report(event.reason, false));
}
